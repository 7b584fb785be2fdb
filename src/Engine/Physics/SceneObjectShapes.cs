namespace Ironwake.Engine.Physics;

/// <summary>What is done to all shapes of an object alike.</summary>
public static class SceneObjectShapes
{
    /// <summary>Gives the filter to the shapes on the object itself, not to those below it.</summary>
    public static void SetContactFilter(this SceneObject sceneObject, ContactFilter filter)
    {
        foreach (SceneComponent component in sceneObject.ComponentList)
        {
            if (component is Shape shape)
                shape.Filter = filter;
        }
    }
}

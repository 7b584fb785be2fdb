namespace Ironwake.Engine.Interface;

/// <summary>A component that needs a rectangle. Its object gets one with it, if it has none.</summary>
public abstract class Element : SceneComponent
{
    public RectTransform RectTransform => SceneObject.RectTransform!;

    internal override void OnAttached()
    {
        if (SceneObject.RectTransform is null)
            SceneObject.AddComponent<RectTransform>();
    }
}

using Ironwake.Engine.Drawing;

namespace Ironwake.Scenes.Test;

/// <summary>A scenario that is watched by the camera among its children.</summary>
internal class CameraScenario : SceneComponent, ITestScenario
{
    public Camera Camera => field ??= Find<Camera>();

    /// <summary>The first of its kind that belongs to this scenario.</summary>
    public T Find<T>() where T : class => SceneObject.GetRequiredComponentInChildren<T>();

    public List<T> All<T>() where T : class => SceneObject.GetComponentsInChildren<T>(includeInactive: true);
}

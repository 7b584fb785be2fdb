using Ironwake.Engine.Drawing;

namespace Ironwake.Scenes.Test;

/// <summary>One of several situations that a scene lays out side by side, each with a camera among its children.</summary>
internal class CameraScenario : SceneComponent
{
    public Camera Camera => field ??= Find<Camera>();

    /// <summary>The first of its kind that belongs to this scenario.</summary>
    public T Find<T>() where T : class => SceneObject.GetRequiredComponentInChildren<T>();

    public List<T> All<T>() where T : class => SceneObject.GetComponentsInChildren<T>(includeInactive: true);
}

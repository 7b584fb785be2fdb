using Ironwake.Engine;

namespace Ironwake.PvP.ApplicationLifecycle;

/// <summary>Lets its object outlive scenes.</summary>
public sealed class DontDestroy : SceneComponent
{
    protected override void OnCreated() => GameHost.Current.Scenes.Keep(SceneObject);
}

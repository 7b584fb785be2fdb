using Ironwake.Engine;
using Ironwake.Utils.Properties;

namespace Ironwake.Utils.BattleScene.Lifetime;

/// <summary>Tells the battle when the application is paused and when it goes on.</summary>
public sealed class LifetimeEventBroadcaster : SceneComponent
{
    private readonly SettableBroadcastingProperty<bool> _isPaused = new(false);

    public LifetimeEventBroadcaster() => IsPaused = new BroadcastingProperty<bool>(_isPaused);

    public IBroadcastingProperty<bool> IsPaused { get; }

    protected override void OnApplicationPause(bool isPaused) => _isPaused.Value = isPaused;
}

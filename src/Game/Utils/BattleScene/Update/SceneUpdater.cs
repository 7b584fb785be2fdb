using Ironwake.Engine;
using Ironwake.Utils.PlatformAbstractions.Time;

namespace Ironwake.Utils.BattleScene.Update;

/// <summary>The base of the ticks that the engine drives.</summary>
public abstract class SceneUpdater : SceneComponent, IUpdater
{
    public event EventHandler? Updated;

    public float DeltaTime => TimeIW.Instance.DeltaTime;

    protected void EmitUpdated() => Updated?.Invoke(this, EventArgs.Empty);
}

namespace Ironwake.Utils.BattleScene.Update;

/// <summary>Ticks each frame while it is switched on.</summary>
public sealed class SwitchableUpdater : SceneUpdater, ISwitchableUpdater
{
    public bool Enabled { get; set; } = true;

    protected override void OnFrame()
    {
        if (Enabled)
            EmitUpdated();
    }
}

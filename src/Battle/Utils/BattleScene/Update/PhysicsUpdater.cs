namespace Ironwake.Utils.BattleScene.Update;

/// <summary>Ticks each physics step.</summary>
public sealed class PhysicsUpdater : SceneUpdater
{
    protected override void OnStep() => EmitUpdated();
}

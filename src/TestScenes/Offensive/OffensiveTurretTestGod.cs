using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Buildables.Buildings.Turrets;

namespace Ironwake.Scenes.Test.Offensive;

/// <summary>A weapon that reaches across the sea is handed a building as its target.</summary>
internal class OffensiveTurretTestGod : CameraToggleTestGod
{
    public IBuilding Target => field ??= GetTarget();

    protected override void Setup(Helper helper)
    {
        base.Setup(helper);
        Begin(Target);
        Begin(Find<TurretController>(), new BuildableInitialisationArgs(
            helper, Faction.Reds, targetFactories: helper.CreateTargetFactories(Target.StageObject)));
    }

    protected virtual IBuilding GetTarget() => Find<AirFactory>();
}

/// <summary>The same with several barrels.</summary>
internal sealed class MultiTurretTestGod : OffensiveTurretTestGod;

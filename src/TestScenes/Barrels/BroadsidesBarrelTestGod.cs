using Ironwake.Buildables.Buildings.Turrets.Aiming;
using Ironwake.Buildables.Buildings.Turrets.BarrelControllers;
using Ironwake.Targets.TargetFinders;

namespace Ironwake.Scenes.Test.Barrels;

/// <summary>A double barrel shells a factory.</summary>
internal sealed class BroadsidesBarrelTestGod : TestGodBase
{
    public required BarrelController DoubleBarrel { get; init; }
    public required IBuilding Target { get; init; }

    protected override Task SetupAsync(Helper helper)
    {
        helper.InitialiseBuilding(Target);
        return AimAt(
            DoubleBarrel,
            Target,
            new ExactMatchTargetFilter { Target = Target },
            new GravityAffectedAngleCalculator(DoubleBarrel.ProjectileStats, useLargerAngle: false));
    }
}

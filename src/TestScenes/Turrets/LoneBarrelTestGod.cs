using Ironwake.Buildables.Buildings.Turrets.Aiming;
using Ironwake.Buildables.Buildings.Turrets.BarrelControllers;
using Ironwake.Movement;
using Ironwake.Targets.TargetFinders;

namespace Ironwake.Scenes.Test.Turrets;

/// <summary>A barrel that belongs to no turret, against an air factory.</summary>
internal abstract class LoneBarrelTestGod : TestGodBase
{
    public required BarrelController Barrel { get; init; }
    public required IBuilding AirFactory { get; init; }

    /// <summary>The beam hits whatever is on its line, and the barrel needn't turn.</summary>
    protected async Task AimBeamAsync(Helper helper)
    {
        helper.InitialiseBuilding(AirFactory);
        Barrel.StaticInitialise();
        await Barrel.InitialiseAsync(helper.CreateBarrelControllerArgs(
            Barrel,
            UpdaterProvider.PerFrameUpdater,
            new DummyTargetFilter(true),
            rotationMovementController: new DummyRotationMovementController(isOnTarget: true)));
        Barrel.Target = AirFactory;
    }
}

/// <summary>A laser burns the factory until it is gone.</summary>
internal sealed class LaserTurretTestGod : LoneBarrelTestGod
{
    protected override Task SetupAsync(Helper helper)
    {
        AirFactory.Destroyed += (_, _) => Barrel.Target = null;
        return AimBeamAsync(helper);
    }
}

/// <summary>Lightning strikes the factory.</summary>
internal sealed class LightningTurretTestGod : LoneBarrelTestGod
{
    protected override Task SetupAsync(Helper helper) => AimBeamAsync(helper);
}

/// <summary>Missiles leave straight up and find the factory.</summary>
internal sealed class MissileBarrelTestGod : LoneBarrelTestGod
{
    protected override Task SetupAsync(Helper helper)
    {
        Begin(AirFactory, Faction.Reds);
        return AimAt(Barrel, AirFactory, new FactionAndTargetTypeFilter(Faction.Reds, [TargetType.Buildings]), new StaticAngleCalculator(90));
    }
}

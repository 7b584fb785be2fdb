using Ironwake.Buildables.Buildings.Turrets.Aiming;
using Ironwake.Buildables.Buildings.Turrets.AngleCalculators;
using Ironwake.Buildables.Buildings.Turrets.BarrelControllers;
using Ironwake.Movement.Rotation;
using Ironwake.Utils.BattleScene.Update;

namespace Ironwake.Buildables.Buildings.Turrets.BarrelWrappers;

/// <summary>Fires from barrels that stay as the template has them.</summary>
public sealed class StationaryBarrelWrapper : BarrelWrapper
{
    protected override IAngleCalculator CreateAngleCalculator() =>
        new StaticAngleCalculator(Barrels[0].BarrelAngleInDegrees);

    protected override IRotationMovementController CreateRotationMovementController(
        BarrelController barrel, IUpdater updater) =>
        new DummyRotationMovementController(isOnTarget: true);

    protected override AngleLimiter CreateAngleLimiter() => new(-180, 180);
}

using Ironwake.Buildables.Buildings.Turrets.BarrelControllers;
using Ironwake.Movement.Rotation;
using Ironwake.Utils.BattleScene.Update;

namespace Ironwake.Buildables.Buildings.Turrets.BarrelWrappers;

/// <summary>Fires straight at the target from barrels that nobody sees and that therefore needn't turn.</summary>
public sealed class InvisibleDirectFireBarrelWrapper : DirectFireBarrelWrapper
{
    protected override IRotationMovementController CreateRotationMovementController(
        BarrelController barrel, IUpdater updater) =>
        new DummyRotationMovementController(isOnTarget: true);
}

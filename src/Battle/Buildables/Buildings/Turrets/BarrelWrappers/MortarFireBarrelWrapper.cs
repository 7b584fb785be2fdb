using Ironwake.Buildables.Buildings.Turrets.Aiming;
using Ironwake.Movement.Predictors;

namespace Ironwake.Buildables.Buildings.Turrets.BarrelWrappers;

/// <summary>Drops shells onto where a moving target will be, but not right beside itself.</summary>
public sealed class MortarFireBarrelWrapper : GravityAffectedBarrelWrapper
{
    protected override ITargetPositionPredictor CreateTargetPositionPredictor() => new MortarTargetPositionPredictor();

    protected override FacingMinRangePositionValidator CreatePositionValidator() => new(MinRangeInM, isDummy: false);
}

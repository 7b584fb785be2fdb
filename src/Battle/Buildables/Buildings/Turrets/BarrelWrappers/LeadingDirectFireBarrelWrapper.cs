using Ironwake.Movement.Predictors;

namespace Ironwake.Buildables.Buildings.Turrets.BarrelWrappers;

/// <summary>Aims straight at where a moving target will be: for guns whose shells hardly fall.</summary>
public sealed class LeadingDirectFireBarrelWrapper : DirectFireBarrelWrapper
{
    protected override ITargetPositionPredictor CreateTargetPositionPredictor() => new LinearTargetPositionPredictor();
}

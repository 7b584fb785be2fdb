using Ironwake.Buildables.Buildings.Turrets.AngleCalculators;

namespace Ironwake.Buildables.Buildings.Turrets.BarrelWrappers;

/// <summary>Raises its barrels to one angle, wherever the target is.</summary>
public abstract class StaticBarrelWrapper(float desiredAngleInDegrees) : BarrelWrapper
{
    protected override IAngleCalculator CreateAngleCalculator() => new StaticAngleCalculator(desiredAngleInDegrees);
}

using Ironwake.Buildables.Buildings.Turrets.AngleCalculators;

namespace Ironwake.Buildables.Buildings.Turrets.BarrelWrappers;

/// <summary>Aims straight at the target: for beams, and for missiles that find their way.</summary>
public class DirectFireBarrelWrapper : BarrelWrapper
{
    protected override IAngleCalculator CreateAngleCalculator() => new AngleCalculator();
}

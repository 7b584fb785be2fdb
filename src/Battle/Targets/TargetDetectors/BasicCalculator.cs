using System.Numerics;

namespace Ironwake.Targets.TargetDetectors;

/// <summary>Measures to the middle of the target.</summary>
public sealed class BasicCalculator : IRangeCalculator
{
    public bool IsInRange(Vector2 position, TargetExtent target, float rangeInM) =>
        Vector2.DistanceSquared(position, target.Position) <= rangeInM * rangeInM;
}

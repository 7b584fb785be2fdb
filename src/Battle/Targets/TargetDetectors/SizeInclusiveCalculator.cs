using System.Numerics;

namespace Ironwake.Targets.TargetDetectors;

/// <summary>Measures to the near end of the target, so that long ships count sooner.</summary>
public sealed class SizeInclusiveCalculator : IRangeCalculator
{
    public bool IsInRange(Vector2 position, TargetExtent target, float rangeInM) =>
        Vector2.Distance(position, target.Position) - target.WidthInM / 2 <= rangeInM;
}

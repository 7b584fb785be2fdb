using System.Numerics;

namespace Ironwake.Targets.TargetDetectors;

/// <summary>Tells whether a target is near enough. One whose near end is out of range never is.</summary>
public interface IRangeCalculator
{
    bool IsInRange(Vector2 position, TargetExtent target, float rangeInM);
}

/// <summary>Measures to the middle of the target.</summary>
public sealed class BasicCalculator : IRangeCalculator
{
    public bool IsInRange(Vector2 position, TargetExtent target, float rangeInM) =>
        Vector2.DistanceSquared(position, target.Position) <= rangeInM * rangeInM;
}

/// <summary>Measures to the near end of the target, so that long ships count sooner.</summary>
public sealed class SizeInclusiveCalculator : IRangeCalculator
{
    public bool IsInRange(Vector2 position, TargetExtent target, float rangeInM) =>
        Vector2.Distance(position, target.Position) - target.WidthInM / 2 <= rangeInM;
}

/// <summary>The ways to measure how far a target is.</summary>
public sealed class RangeCalculatorProvider
{
    public IRangeCalculator BasicCalculator { get; } = new BasicCalculator();

    public IRangeCalculator SizeInclusiveCalculator { get; } = new SizeInclusiveCalculator();
}

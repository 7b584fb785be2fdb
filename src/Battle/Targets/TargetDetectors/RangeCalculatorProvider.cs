namespace Ironwake.Targets.TargetDetectors;

/// <summary>The ways to measure how far a target is.</summary>
public sealed class RangeCalculatorProvider
{
    public IRangeCalculator BasicCalculator { get; } = new BasicCalculator();

    public IRangeCalculator SizeInclusiveCalculator { get; } = new SizeInclusiveCalculator();
}

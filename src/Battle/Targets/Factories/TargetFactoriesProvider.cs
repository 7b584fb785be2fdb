using Ironwake.Targets.TargetDetectors;
using Ironwake.Targets.TargetTrackers.Ranking;

namespace Ironwake.Targets.Factories;

/// <summary>What all weapons of a battle rank and measure targets with.</summary>
public class TargetFactoriesProvider
{
    public TargetRankerFactory RankerFactory { get; } = new();

    public RangeCalculatorProvider RangeCalculatorProvider { get; } = new();
}

using Ironwake.Cruisers;
using Ironwake.Targets.TargetDetectors;
using Ironwake.Targets.TargetProcessors;
using Ironwake.Targets.TargetTrackers;
using Ironwake.Utils.BattleScene;

namespace Ironwake.Targets;

/// <summary>What a cruiser's weapons and units find their targets with.</summary>
public sealed record CruiserTargetFactoriesProvider(
    ITargetProcessorFactory ProcessorFactory,
    TargetTrackerFactory TrackerFactory,
    TargetDetectorFactory DetectorFactory,
    TargetProviderFactory ProviderFactory)
{
    public CruiserTargetFactoriesProvider(
        ICruiser parentCruiser,
        ICruiser enemyCruiser,
        IRankedTargetTracker userChosenTargetTracker,
        TargetFactoriesProvider targetFactories,
        IUpdaterProvider updaterProvider)
        : this(
            new TargetProcessorFactory(enemyCruiser, userChosenTargetTracker),
            new TargetTrackerFactory(userChosenTargetTracker),
            new TargetDetectorFactory(enemyCruiser.UnitTargets, parentCruiser.UnitTargets, updaterProvider),
            new TargetProviderFactory(targetFactories))
    {
    }
}

/// <summary>What all weapons of a battle rank and measure targets with.</summary>
public sealed class TargetFactoriesProvider
{
    public TargetRankerFactory RankerFactory { get; } = new();

    public RangeCalculatorProvider RangeCalculatorProvider { get; } = new();
}

using Ironwake.Cruisers;
using Ironwake.Targets.TargetDetectors;
using Ironwake.Targets.TargetProcessors;
using Ironwake.Targets.TargetTrackers;
using Ironwake.Utils.BattleScene;

namespace Ironwake.Targets;

/// <summary>What a cruiser's weapons and units find their targets with.</summary>
public interface ICruiserTargetFactoriesProvider
{
    ITargetProcessorFactory ProcessorFactory { get; }

    TargetTrackerFactory TrackerFactory { get; }

    TargetDetectorFactory DetectorFactory { get; }

    TargetProviderFactory ProviderFactory { get; }
}

/// <summary>What a cruiser's weapons and units find their targets with.</summary>
public sealed class CruiserTargetFactoriesProvider : ICruiserTargetFactoriesProvider
{
    public CruiserTargetFactoriesProvider(
        ITargetProcessorFactory processorFactory,
        TargetTrackerFactory trackerFactory,
        TargetDetectorFactory detectorFactory,
        TargetProviderFactory providerFactory,
        IRankedTargetTracker userChosenTargetTracker)
    {
        ProcessorFactory = processorFactory;
        TrackerFactory = trackerFactory;
        DetectorFactory = detectorFactory;
        ProviderFactory = providerFactory;
        UserChosenTargetTracker = userChosenTargetTracker;
    }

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
            new TargetProviderFactory(targetFactories),
            userChosenTargetTracker)
    {
    }

    public ITargetProcessorFactory ProcessorFactory { get; }

    public TargetTrackerFactory TrackerFactory { get; }

    public TargetDetectorFactory DetectorFactory { get; }

    public TargetProviderFactory ProviderFactory { get; }

    /// <summary>The target that the whole cruiser is told to attack.</summary>
    public IRankedTargetTracker UserChosenTargetTracker { get; }
}

/// <summary>What all weapons of a battle rank and measure targets with.</summary>
public sealed class TargetFactoriesProvider
{
    public TargetRankerFactory RankerFactory { get; } = new();

    public RangeCalculatorProvider RangeCalculatorProvider { get; } = new();
}

using Ironwake.Targets.TargetDetectors;
using Ironwake.Targets.TargetProcessors;
using Ironwake.Targets.TargetProviders;
using Ironwake.Targets.TargetTrackers;

namespace Ironwake.Targets.Factories;

/// <summary>What a cruiser's weapons and units find their targets with.</summary>
public interface ICruiserTargetFactoriesProvider
{
    ITargetProcessorFactory ProcessorFactory { get; }

    TargetTrackerFactory TrackerFactory { get; }

    TargetDetectorFactory DetectorFactory { get; }

    TargetProviderFactory ProviderFactory { get; }
}

using Ironwake.Targets;
using Ironwake.Targets.TargetDetectors;
using Ironwake.Targets.TargetProcessors;
using Ironwake.Targets.TargetTrackers;

namespace Ironwake.Scenes.Test.Utilities;

/// <summary>The target factories that a scene wants to choose. For each one left out, a real one is made.</summary>
internal interface ITargetFactories
{
    TargetFactoriesProvider? TargetFactoriesProvider { get; }

    ITargetProcessorFactory? TargetProcessorFactory { get; }

    TargetTrackerFactory? TargetTrackerFactory { get; }

    TargetDetectorFactory? TargetDetectorFactory { get; }

    TargetProviderFactory? TargetProviderFactory { get; }
}

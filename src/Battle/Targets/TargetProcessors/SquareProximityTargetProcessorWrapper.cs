using Ironwake.Targets.TargetDetectors;
using Ironwake.Targets.TargetFinders;

namespace Ironwake.Targets.TargetProcessors;

/// <summary>For weapons whose reach is the shape that their template gives the detector.</summary>
public sealed class SquareProximityTargetProcessorWrapper : ProximityTargetProcessorWrapper
{
    protected override ITargetFinder CreateTargetFinder(TargetProcessorArgs args) =>
        Own(new RangedTargetFinder(FindDetector<TargetDetectorController>(), CreateFilter(args)));
}

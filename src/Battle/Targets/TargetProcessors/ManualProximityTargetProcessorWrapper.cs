using Ironwake.Targets.TargetDetectors;
using Ironwake.Targets.TargetFinders;

namespace Ironwake.Targets.TargetProcessors;

/// <summary>For weapons against ships that look around now and then instead of having a detector in their template.</summary>
public sealed class ManualProximityTargetProcessorWrapper : ProximityTargetProcessorWrapper
{
    protected override ITargetFinder CreateTargetFinder(TargetProcessorArgs args)
    {
        ManualDetectorProvider detectorProvider = Own(
            args.CruiserTargetFactories.DetectorFactory.CreateEnemyShipTargetDetector(
                args.ParentTarget.Transform,
                args.MaxRangeInM,
                args.TargetFactories.RangeCalculatorProvider.BasicCalculator));
        return Own(new RangedTargetFinder(detectorProvider.TargetDetector, CreateFilter(args)));
    }
}

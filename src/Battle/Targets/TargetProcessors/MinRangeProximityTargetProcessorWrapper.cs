using Ironwake.Targets.TargetDetectors;
using Ironwake.Targets.TargetFinders;

namespace Ironwake.Targets.TargetProcessors;

/// <summary>For weapons that can't hit what is too close.</summary>
public sealed class MinRangeProximityTargetProcessorWrapper : ProximityTargetProcessorWrapper
{
    /// <summary>The child object that detects what is near enough.</summary>
    public const string MAX_RANGE_DETECTOR_NAME = "MaxRangeDetector";

    /// <summary>The child object that detects what is too near.</summary>
    public const string MIN_RANGE_DETECTOR_NAME = "MinRangeDetector";

    protected override ITargetFinder CreateTargetFinder(TargetProcessorArgs args) =>
        Own(new MinRangeTargetFinder(
            PrepareDetector(MAX_RANGE_DETECTOR_NAME, args.MaxRangeInM),
            PrepareDetector(MIN_RANGE_DETECTOR_NAME, args.MinRangeInM),
            CreateFilter(args)));

    private CircleTargetDetectorController PrepareDetector(string name, float radiusInM)
    {
        CircleTargetDetectorController detector =
            SceneObject.GetChild(name).GetRequiredComponent<CircleTargetDetectorController>();
        detector.Initialise(radiusInM);
        return detector;
    }
}

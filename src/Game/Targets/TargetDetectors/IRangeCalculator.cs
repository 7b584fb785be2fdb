using Ironwake.Buildables;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.Targets.TargetDetectors;

/// <summary>Tells whether a target is near enough.</summary>
public interface IRangeCalculator
{
    bool IsInRange(ITransform parentTransform, ITarget target, float rangeInM);
}

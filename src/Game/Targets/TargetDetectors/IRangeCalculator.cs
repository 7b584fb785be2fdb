using System.Numerics;
using Ironwake.Buildables;

namespace Ironwake.Targets.TargetDetectors;

/// <summary>Tells whether a target is near enough.</summary>
public interface IRangeCalculator
{
    bool IsInRange(Vector2 position, ITarget target, float rangeInM);
}

using System.Numerics;

namespace Ironwake.Targets.TargetDetectors;

/// <summary>Tells whether a target is near enough.</summary>
public interface IRangeCalculator
{
    bool IsInRange(Vector2 position, TargetExtent target, float rangeInM);
}

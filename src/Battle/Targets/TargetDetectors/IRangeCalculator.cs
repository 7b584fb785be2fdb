using System.Numerics;

namespace Ironwake.Targets.TargetDetectors;

/// <summary>Tells whether a target is near enough. One whose near end is out of range never is.</summary>
public interface IRangeCalculator
{
    bool IsInRange(Vector2 position, TargetExtent target, float rangeInM);
}

using System.Numerics;
using Ironwake.Buildables;

namespace Ironwake.Targets.TargetDetectors;

/// <summary>Measures to the near end of the target, so that long ships count sooner.</summary>
public sealed class SizeInclusiveCalculator : IRangeCalculator
{
    public bool IsInRange(Vector2 position, ITarget target, float rangeInM) =>
        Vector2.Distance(position, target.Position) - target.Size.X / 2 <= rangeInM;
}

using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.Targets.TargetDetectors;

/// <summary>Measures to the near end of the target, so that long ships count sooner.</summary>
public sealed class SizeInclusiveCalculator : IRangeCalculator
{
    public bool IsInRange(ITransform parentTransform, ITarget target, float rangeInM)
    {
        Vector3 position = parentTransform.Position;
        float distance = Vector2.Distance(new Vector2(position.X, position.Y), target.Position);
        return distance - target.Size.X / 2 <= rangeInM;
    }
}

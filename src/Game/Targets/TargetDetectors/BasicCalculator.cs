using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.Targets.TargetDetectors;

/// <summary>Measures to the middle of the target.</summary>
public sealed class BasicCalculator : IRangeCalculator
{
    public bool IsInRange(ITransform parentTransform, ITarget target, float rangeInM)
    {
        Vector3 position = parentTransform.Position;
        return Vector2.DistanceSquared(new Vector2(position.X, position.Y), target.Position) <= rangeInM * rangeInM;
    }
}

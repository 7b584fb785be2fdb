using System.Numerics;
using Ironwake.Engine;

namespace Ironwake.Buildables.Buildings.Turrets.AngleCalculators;

/// <summary>Points straight at the target.</summary>
public sealed class AngleCalculator : IAngleCalculator
{
    public float? FindDesiredAngle(Vector2 sourcePosition, Vector2 targetPosition, bool isSourceMirrored)
    {
        Vector2 way = targetPosition - sourcePosition;
        float ahead = isSourceMirrored ? -way.X : way.X;
        return Rotation.Normalise(float.RadiansToDegrees(MathF.Atan2(way.Y, ahead)));
    }
}

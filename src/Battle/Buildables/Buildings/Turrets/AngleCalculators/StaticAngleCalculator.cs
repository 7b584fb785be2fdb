using System.Numerics;

namespace Ironwake.Buildables.Buildings.Turrets.AngleCalculators;

/// <summary>Always points the same way, like a launcher whose missiles find their own.</summary>
public sealed class StaticAngleCalculator(float desiredAngleInDegrees) : IAngleCalculator
{
    public float? FindDesiredAngle(Vector2 sourcePosition, Vector2 targetPosition, bool isSourceMirrored) =>
        desiredAngleInDegrees;
}

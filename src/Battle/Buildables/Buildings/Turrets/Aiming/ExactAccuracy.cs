using System.Numerics;

namespace Ironwake.Buildables.Buildings.Turrets.Aiming;

/// <summary>Lets every shot go where it is aimed.</summary>
public sealed class ExactAccuracy : IAccuracyAdjuster
{
    public static readonly ExactAccuracy Instance = new();

    public float FindAngleInDegrees(
        float idealFireAngle, Vector2 sourcePosition, Vector2 targetPosition, bool isSourceMirrored) => idealFireAngle;
}

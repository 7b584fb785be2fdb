using System.Numerics;

namespace Ironwake.Buildables.Buildings.Turrets.Aiming;

/// <summary>Says how a shot leaves that was aimed well.</summary>
public interface IAccuracyAdjuster
{
    /// <summary>The angle to fire at, in degrees.</summary>
    float FindAngleInDegrees(
        float idealFireAngle, Vector2 sourcePosition, Vector2 targetPosition, bool isSourceMirrored);
}

using System.Numerics;

namespace Ironwake.Buildables.Buildings.Turrets.AngleCalculators;

/// <summary>Finds how a barrel has to point so that its shot reaches a place.</summary>
public interface IAngleCalculator
{
    /// <summary>
    /// The barrel's angle in degrees, from 0 up to 360, or nothing if no shot gets there. A mirrored source has its 0
    /// on the left.
    /// </summary>
    float? FindDesiredAngle(Vector2 sourcePosition, Vector2 targetPosition, bool isSourceMirrored);
}

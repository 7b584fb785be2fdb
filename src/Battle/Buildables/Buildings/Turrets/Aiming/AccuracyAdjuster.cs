using System.Numerics;
using Ironwake.Buildables.Buildings.Turrets.BarrelControllers;
using Ironwake.Engine;
using Ironwake.Utils;

namespace Ironwake.Buildables.Buildings.Turrets.Aiming;

/// <summary>Says how a shot leaves that was aimed well.</summary>
public interface IAccuracyAdjuster
{
    /// <summary>The angle to fire at, in degrees.</summary>
    float FindAngleInDegrees(
        float idealFireAngle, Vector2 sourcePosition, Vector2 targetPosition, bool isSourceMirrored);
}

/// <summary>Lets every shot go where it is aimed.</summary>
public sealed class ExactAccuracy : IAccuracyAdjuster
{
    public static readonly ExactAccuracy Instance = new();

    public float FindAngleInDegrees(
        float idealFireAngle, Vector2 sourcePosition, Vector2 targetPosition, bool isSourceMirrored) => idealFireAngle;
}

/// <summary>
/// Scatters shots around their target. At an accuracy of 1 they still spread over an area of twice the margins; the
/// lower it is, the further they stray. The accuracy must be above 0.
/// </summary>
public sealed class AccuracyAdjuster(
    Vector2 targetMargins, IAngleCalculator angleCalculator, IBarrelController barrelController) : IAccuracyAdjuster
{
    public float FindAngleInDegrees(
        float idealFireAngle, Vector2 sourcePosition, Vector2 targetPosition, bool isSourceMirrored)
    {
        Vector2 outwards = new(MathF.Sign(targetPosition.X - sourcePosition.X), 1);
        Vector2 margin = targetMargins * outwards;
        if (angleCalculator.FindDesiredAngle(sourcePosition, targetPosition - margin, isSourceMirrored) is not { } near
            || angleCalculator.FindDesiredAngle(sourcePosition, targetPosition + margin, isSourceMirrored) is not { } far)
        {
            return idealFireAngle;
        }

        float width = Rotation.ShortestTurn(near, far);
        float spread = (width / barrelController.TurretStats.Accuracy - width) / 2;
        return Rotation.Normalise(RandomGenerator.Range(near - spread, near + width + spread));
    }
}

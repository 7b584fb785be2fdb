using System.Numerics;
using Ironwake.Buildables.Buildings.Turrets.AngleCalculators;
using Ironwake.Buildables.Buildings.Turrets.BarrelControllers;
using Ironwake.Engine;
using Ironwake.Utils;

namespace Ironwake.Buildables.Buildings.Turrets.Aiming;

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

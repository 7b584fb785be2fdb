using System.Numerics;
using Ironwake.Utils;

namespace Ironwake.Movement.Predictors;

/// <summary>Leads a target for a shell that comes down on it. The shell has to fall with a gravity scale of 1.</summary>
public sealed class MortarTargetPositionPredictor : TargetPositionPredictor
{
    protected override float EstimateTimeToTarget(
        Vector2 way, Vector2 targetVelocity, float projectileVelocityInMPerS, float currentAngleInRadians)
    {
        float climb = MathF.Sin(currentAngleInRadians) * projectileVelocityInMPerS;
        float discriminant = climb * climb - 2 * Constants.GRAVITY * way.Y;

        // A barrel that is still too low aims at where the target is; as it rises, it finds the right lead.
        return discriminant < 0 ? 0 : (climb + MathF.Sqrt(discriminant)) / Constants.GRAVITY;
    }
}

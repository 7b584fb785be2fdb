using System.Numerics;

namespace Ironwake.Movement.Predictors;

/// <summary>Leads a target for a projectile that flies straight.</summary>
public sealed class LinearTargetPositionPredictor : TargetPositionPredictor
{
    private const float LeastSpeedInMPerS = 0.000001f;

    protected override float EstimateTimeToTarget(
        Vector2 way, Vector2 targetVelocity, float projectileVelocityInMPerS, float currentAngleInRadians)
    {
        if (!float.IsFinite(projectileVelocityInMPerS) || MathF.Abs(projectileVelocityInMPerS) < LeastSpeedInMPerS)
            return 0;

        return FindInterceptionTime(way, targetVelocity, projectileVelocityInMPerS)
            ?? way.Length() / projectileVelocityInMPerS;
    }

    /// <summary>When |way + targetVelocity * t| = speed * t for the first time from now on.</summary>
    private static float? FindInterceptionTime(Vector2 way, Vector2 targetVelocity, float speed)
    {
        float a = targetVelocity.LengthSquared() - speed * speed;
        float b = 2 * Vector2.Dot(targetVelocity, way);
        float c = way.LengthSquared();
        float discriminant = b * b - 4 * a * c;
        if (a == 0 || discriminant < 0)
            return null;

        float root = MathF.Sqrt(discriminant);
        float first = (-b - root) / (2 * a);
        float second = (-b + root) / (2 * a);
        float earlier = MathF.Min(first, second);
        float later = MathF.Max(first, second);
        return earlier > 0 ? earlier : later > 0 ? later : null;
    }
}

using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Utils;

namespace Ironwake.Movement;

/// <summary>Finds where to aim so that shot and target meet.</summary>
public interface ITargetPositionPredictor
{
    Vector2 PredictTargetPosition(
        Vector2 sourcePosition,
        Vector2 currentTargetPosition,
        ITarget target,
        float projectileVelocityInMPerS,
        float currentAngleInRadians);
}

/// <summary>Aims at where the target will be when the shot arrives, if it keeps its velocity.</summary>
public abstract class TargetPositionPredictor : ITargetPositionPredictor
{
    public Vector2 PredictTargetPosition(
        Vector2 sourcePosition,
        Vector2 currentTargetPosition,
        ITarget target,
        float projectileVelocityInMPerS,
        float currentAngleInRadians)
    {
        if (!target.IsAlive())
            return currentTargetPosition;

        Vector2 velocity = target.Velocity;
        float timeToTargetInS = EstimateTimeToTarget(
            currentTargetPosition - sourcePosition, velocity, projectileVelocityInMPerS, currentAngleInRadians);
        return currentTargetPosition + timeToTargetInS * velocity;
    }

    /// <summary>The seconds until the shot arrives, or 0 if it never does as things are.</summary>
    /// <param name="way">From the muzzle to where the target is now.</param>
    protected abstract float EstimateTimeToTarget(
        Vector2 way, Vector2 targetVelocity, float projectileVelocityInMPerS, float currentAngleInRadians);
}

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

/// <summary>Leads a target for a shell that comes down on it.</summary>
public sealed class MortarTargetPositionPredictor(float gravityScale) : TargetPositionPredictor
{
    private readonly float _gravity = gravityScale * Constants.GRAVITY;

    protected override float EstimateTimeToTarget(
        Vector2 way, Vector2 targetVelocity, float projectileVelocityInMPerS, float currentAngleInRadians)
    {
        float climb = MathF.Sin(currentAngleInRadians) * projectileVelocityInMPerS;
        float discriminant = climb * climb - 2 * _gravity * way.Y;

        // A barrel that is still too low aims at where the target is; as it rises, it finds the right lead.
        return discriminant < 0 ? 0 : (climb + MathF.Sqrt(discriminant)) / _gravity;
    }
}

/// <summary>Aims at where the target is.</summary>
public sealed class DummyTargetPositionPredictor : ITargetPositionPredictor
{
    public Vector2 PredictTargetPosition(
        Vector2 sourcePosition,
        Vector2 currentTargetPosition,
        ITarget target,
        float projectileVelocityInMPerS,
        float currentAngleInRadians) => currentTargetPosition;
}

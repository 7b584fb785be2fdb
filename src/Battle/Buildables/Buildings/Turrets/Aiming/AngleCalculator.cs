using System.Numerics;
using Ironwake.Engine;
using Ironwake.Projectiles;
using Ironwake.Utils;

namespace Ironwake.Buildables.Buildings.Turrets.Aiming;

/// <summary>Finds how a barrel has to point so that its shot reaches a place.</summary>
public interface IAngleCalculator
{
    /// <summary>
    /// The barrel's angle in degrees, from 0 up to 360, or nothing if no shot gets there. A mirrored source has its 0
    /// on the left.
    /// </summary>
    float? FindDesiredAngle(Vector2 sourcePosition, Vector2 targetPosition, bool isSourceMirrored);
}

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

/// <summary>Always points the same way, like a launcher whose missiles find their own.</summary>
public sealed class StaticAngleCalculator(float desiredAngleInDegrees) : IAngleCalculator
{
    public float? FindDesiredAngle(Vector2 sourcePosition, Vector2 targetPosition, bool isSourceMirrored) =>
        desiredAngleInDegrees;
}

/// <summary>
/// Finds the elevation at which a falling shot still reaches a target ahead. Of the two that there are, the smaller
/// is the quicker way and the larger one leads over obstacles.
/// </summary>
public sealed class GravityAffectedAngleCalculator(ProjectileStats projectile, bool useLargerAngle)
    : IAngleCalculator
{
    public float? FindDesiredAngle(Vector2 sourcePosition, Vector2 targetPosition, bool isSourceMirrored)
    {
        if (!Helper.IsFacingTarget(targetPosition, sourcePosition, isSourceMirrored))
            return null;

        Ballistics shot = new(projectile, targetPosition - sourcePosition);
        if (!shot.IsInReach)
            return null;

        return Rotation.Normalise(useLargerAngle ? shot.HighAngleInDegrees : shot.LowAngleInDegrees);
    }
}

/// <summary>The elevations at which a shot reaches a target although it falls on the way.</summary>
internal readonly struct Ballistics
{
    private readonly Vector2 _way;
    private readonly float _speedSquared;
    private readonly float _gravity;
    private readonly float _discriminant;

    /// <param name="way">From the muzzle to the target, to either side.</param>
    public Ballistics(ProjectileStats projectile, Vector2 way)
    {
        _way = new Vector2(MathF.Abs(way.X), way.Y);
        _speedSquared = projectile.MaxVelocityInMPerS * projectile.MaxVelocityInMPerS;
        _gravity = projectile.GravityScale * Constants.GRAVITY;
        _discriminant = _speedSquared * _speedSquared
            - _gravity * (2 * _way.Y * _speedSquared + _gravity * _way.X * _way.X);
        IsInReach = projectile.MaxVelocityInMPerS > 0 && _discriminant >= 0;
    }

    /// <summary>Whether the shot can get there at any elevation.</summary>
    public bool IsInReach { get; }

    // Written so that it also holds without gravity.
    public float LowAngleInDegrees => float.RadiansToDegrees(MathF.Atan2(
        2 * _way.Y * _speedSquared + _gravity * _way.X * _way.X,
        _way.X * (_speedSquared + MathF.Sqrt(_discriminant))));

    public float HighAngleInDegrees =>
        float.RadiansToDegrees(MathF.Atan2(_speedSquared + MathF.Sqrt(_discriminant), _gravity * _way.X));
}

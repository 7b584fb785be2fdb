using System.Numerics;
using Ironwake.Projectiles.Stats;
using Ironwake.Utils;

namespace Ironwake.Buildables.Buildings.Turrets.AngleCalculators;

/// <summary>The elevations at which a shot reaches a target although it falls on the way.</summary>
internal readonly struct Ballistics
{
    private readonly Vector2 _way;
    private readonly float _speedSquared;
    private readonly float _gravity;
    private readonly float _discriminant;

    /// <param name="way">From the muzzle to the target, to either side.</param>
    public Ballistics(IProjectileFlightStats projectile, Vector2 way)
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

using System.Numerics;
using Ironwake.Utils;

namespace Ironwake.Projectiles.FlightPoints;

/// <summary>Scatters the way of rockets, so that a salvo covers a stretch of the enemy's deck.</summary>
public sealed class InaccurateRocketFlightPointsProvider(FlightPointStats stats) : RocketFlightPointsProvider
{
    // Aimed below the target, a rocket that misses comes down on what lies behind or before.
    private const float TARGET_Y_ADJUSTMENT = -5;

    protected override Vector2 CreateAscendPoint(Vector2 exactPoint) => Scatter(exactPoint, stats.AscendPointRadiusVariationM);

    protected override Vector2 CreateDescendPoint(Vector2 exactPoint) => Scatter(exactPoint, stats.DescendPointRadiusVariationM);

    protected override Vector2 CreateTargetPoint(Vector2 exactPoint) => new(
        RandomGenerator.RangeFromCenter(exactPoint.X, stats.TargetPointXRadiusVariationM), exactPoint.Y + TARGET_Y_ADJUSTMENT);

    private static Vector2 Scatter(Vector2 point, float radius) =>
        new(RandomGenerator.RangeFromCenter(point.X, radius), RandomGenerator.RangeFromCenter(point.Y, radius));
}

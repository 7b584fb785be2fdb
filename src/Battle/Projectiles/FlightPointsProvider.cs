using System.Numerics;
using Ironwake.Utils;

namespace Ironwake.Projectiles;

/// <summary>Plans the way of a rocket.</summary>
public interface IFlightPointsProvider
{
    /// <param name="cruisingAltitudeInM">A height in the world, not above the source.</param>
    /// <returns>The points in the order in which the rocket passes them, at least one.</returns>
    Queue<Vector2> FindFlightPoints(Vector2 sourcePosition, Vector2 targetPosition, float cruisingAltitudeInM);
}

/// <summary>The planners of all that flies a route.</summary>
public static class FlightPointsProviderFactory
{
    public static IFlightPointsProvider RocketFlightPointsProvider { get; } = new RocketFlightPointsProvider();

    public static IFlightPointsProvider InaccurateRocketFlightPointsProvider { get; } = new InaccurateRocketFlightPointsProvider(
        new FlightPointStats(AscendPointRadiusVariationM: 1, DescendPointRadiusVariationM: 4, TargetPointXRadiusVariationM: 10));

    public static IFlightPointsProvider NukeFlightPointsProvider { get; } = new NukeFlightPointsProvider();
}

/// <summary>Plans a rocket's way: up, across, and down onto the very place of the target.</summary>
public class RocketFlightPointsProvider : IFlightPointsProvider
{
    private const float ROCKET_CRUISING_POINTS_OFFSET_PROPORTION = 0.25f;
    private const float ROCKET_MIN_HORIZONTAL_DISTANCE_IN_M = 10;

    /// <summary>The rocket begins its dive at this share of the cruising altitude.</summary>
    private const float DescendPointRelativeAltitude = 0.65f;

    public Queue<Vector2> FindFlightPoints(Vector2 sourcePosition, Vector2 targetPosition, float cruisingAltitudeInM)
    {
        float way = targetPosition.X - sourcePosition.X;
        float descendAltitude = cruisingAltitudeInM * DescendPointRelativeAltitude;
        Queue<Vector2> points = new(3);
        if (MathF.Abs(way) < ROCKET_MIN_HORIZONTAL_DISTANCE_IN_M)
        {
            points.Enqueue(new Vector2(sourcePosition.X, cruisingAltitudeInM));
            points.Enqueue(new Vector2(targetPosition.X, descendAltitude));
        }
        else
        {
            float offset = way * ROCKET_CRUISING_POINTS_OFFSET_PROPORTION;
            points.Enqueue(CreateAscendPoint(new Vector2(sourcePosition.X + offset, cruisingAltitudeInM)));
            points.Enqueue(CreateDescendPoint(new Vector2(targetPosition.X - offset, descendAltitude)));
        }

        points.Enqueue(CreateTargetPoint(targetPosition));
        return points;
    }

    protected virtual Vector2 CreateAscendPoint(Vector2 exactPoint) => exactPoint;

    protected virtual Vector2 CreateDescendPoint(Vector2 exactPoint) => exactPoint;

    protected virtual Vector2 CreateTargetPoint(Vector2 exactPoint) => exactPoint;
}

/// <summary>How far, to each side, the points of an inaccurate route may lie from where they should.</summary>
public sealed record FlightPointStats(
    float AscendPointRadiusVariationM, float DescendPointRadiusVariationM, float TargetPointXRadiusVariationM);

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

/// <summary>Plans a nuke's way: up and down in two steps, with a long level flight between.</summary>
public sealed class NukeFlightPointsProvider : IFlightPointsProvider
{
    private const float X_INCREMENT_IN_M = 5;
    private const float Y_INCREMENT_IN_M = 5;

    public Queue<Vector2> FindFlightPoints(Vector2 sourcePosition, Vector2 targetPosition, float cruisingAltitudeInM)
    {
        float forward = sourcePosition.X < targetPosition.X ? X_INCREMENT_IN_M : -X_INCREMENT_IN_M;
        float low = cruisingAltitudeInM - 2 * Y_INCREMENT_IN_M;
        float middle = cruisingAltitudeInM - Y_INCREMENT_IN_M;
        return new Queue<Vector2>(
        [
            new Vector2(sourcePosition.X, low),
            new Vector2(sourcePosition.X + forward, middle),
            new Vector2(sourcePosition.X + 2 * forward, cruisingAltitudeInM),
            new Vector2(targetPosition.X - 3 * forward, cruisingAltitudeInM),
            new Vector2(targetPosition.X - 2 * forward, middle),
            new Vector2(targetPosition.X - forward, low),
            targetPosition,
        ]);
    }
}

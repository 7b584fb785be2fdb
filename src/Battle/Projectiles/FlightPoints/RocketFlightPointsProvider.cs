/*
 * Plans three points: ascent, start of the dive and target. FindFlightPoints computes the exact
 * places and passes them through virtual methods, which subclasses override to shift them.
 */
using System.Numerics;

namespace Ironwake.Projectiles.FlightPoints;

/// <summary>Plans a rocket's way: up, across, and down onto the very place of the target.</summary>
public class RocketFlightPointsProvider : IFlightPointsProvider
{
    private const float ROCKET_CRUISING_POINTS_OFFSET_PROPORTION = 0.25f;
    private const float ROCKET_MIN_HORIZONTAL_DISTANCE_IN_M = 10;

    /// <summary>The rocket begins its dive at this share of the cruising altitude.</summary>
    private const float DescendPointRelativeAltitude = 0.65f;

    public Queue<Vector2> FindFlightPoints(Vector2 sourcePosition, Vector2 targetPosition, float cruisingAltitudeInM)
    {
        // Negative when the target lies to the left, which also turns the offset below around.
        float way = targetPosition.X - sourcePosition.X;
        float descendAltitude = cruisingAltitudeInM * DescendPointRelativeAltitude;
        Queue<Vector2> points = new(3);
        // At close range the rocket climbs straight above its source. These two points skip the
        // virtual methods, so a subclass can shift only the target point here.
        if (MathF.Abs(way) < ROCKET_MIN_HORIZONTAL_DISTANCE_IN_M)
        {
            points.Enqueue(new Vector2(sourcePosition.X, cruisingAltitudeInM));
            points.Enqueue(new Vector2(targetPosition.X, descendAltitude));
        }
        else
        {
            // From X 0 to 40 at altitude 20 the offset is 10, which gives (10, 20) and (30, 13)
            // before the target.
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

/*
 * Builds a fixed route of seven points from the positions of source and target and the cruising
 * altitude, without any randomness or state.
 */
using System.Numerics;

namespace Ironwake.Projectiles.FlightPoints;

/// <summary>Plans a nuke's way: up and down in two steps, with a long level flight between.</summary>
public sealed class NukeFlightPointsProvider : IFlightPointsProvider
{
    private const float X_INCREMENT_IN_M = 5;
    private const float Y_INCREMENT_IN_M = 5;

    public Queue<Vector2> FindFlightPoints(Vector2 sourcePosition, Vector2 targetPosition, float cruisingAltitudeInM)
    {
        // Signed, so one set of formulas serves both directions; equal X counts as leftward. From
        // X 0 to 100 at altitude 50 the route is (0, 40), (5, 45), (10, 50), (85, 50), (90, 45),
        // (95, 40), then the target.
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

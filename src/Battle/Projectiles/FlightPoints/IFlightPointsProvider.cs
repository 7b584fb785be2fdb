using System.Numerics;

namespace Ironwake.Projectiles.FlightPoints;

/// <summary>Plans the way of a rocket.</summary>
public interface IFlightPointsProvider
{
    /// <param name="cruisingAltitudeInM">A height in the world, not above the source.</param>
    /// <returns>The points in the order in which the rocket passes them, at least one.</returns>
    Queue<Vector2> FindFlightPoints(Vector2 sourcePosition, Vector2 targetPosition, float cruisingAltitudeInM);
}

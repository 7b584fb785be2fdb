/*
 * Holds one shared planner for each kind of route, which callers can use repeatedly because the
 * planners keep no changing state between calls.
 */
namespace Ironwake.Projectiles.FlightPoints;

/// <summary>The planners of all that flies a route.</summary>
public static class FlightPointsProviderFactory
{
    public static IFlightPointsProvider RocketFlightPointsProvider { get; } = new RocketFlightPointsProvider();

    /// <summary>
    /// Only the target's X is scattered, not its height.
    /// </summary>
    public static IFlightPointsProvider InaccurateRocketFlightPointsProvider { get; } = new InaccurateRocketFlightPointsProvider(
        new FlightPointStats(AscendPointRadiusVariationM: 1, DescendPointRadiusVariationM: 4, TargetPointXRadiusVariationM: 10));

    public static IFlightPointsProvider NukeFlightPointsProvider { get; } = new NukeFlightPointsProvider();
}

namespace Ironwake.Projectiles.FlightPoints;

/// <summary>The planners of all that flies a route.</summary>
public static class FlightPointsProviders
{
    public static IFlightPointsProvider Rocket { get; } = new RocketFlightPointsProvider();

    public static IFlightPointsProvider InaccurateRocket { get; } = new InaccurateRocketFlightPointsProvider(
        new FlightPointStats(AscendPointRadiusVariationM: 1, DescendPointRadiusVariationM: 4, TargetPointXRadiusVariationM: 10));

    public static IFlightPointsProvider Nuke { get; } = new NukeFlightPointsProvider();
}

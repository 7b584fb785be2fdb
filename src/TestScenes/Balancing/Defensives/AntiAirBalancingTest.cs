using Ironwake.Buildables.Units.Aircraft;

namespace Ironwake.Scenes.Test.Balancing.Defensives;

internal sealed class AntiAirBalancingTest(Stage stage) : DefenceBuildingBalancingTest(stage, Buildings.AirFactory)
{
    protected override AircraftProvider CreateAircraftProvider(Vector2 factoryPosition, Vector2 defencePosition) =>
        new RaidRoutes(factoryPosition, defencePosition);
}

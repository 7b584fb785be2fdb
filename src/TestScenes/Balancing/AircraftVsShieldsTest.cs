using Ironwake.Buildables.Units.Aircraft;

namespace Ironwake.Scenes.Test.Balancing;

/// <summary>The left row are aircraft, which make for the right row.</summary>
internal class AircraftVsShieldsTest(Stage stage) : BuildableVsBuildableTest(stage)
{
    protected override AircraftProvider CreateLeftAircraftProvider(Vector2 leftPosition, Vector2 rightPosition) =>
        new RaidRoutes(leftPosition, rightPosition);
}

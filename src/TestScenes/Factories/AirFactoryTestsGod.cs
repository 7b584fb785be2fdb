using Ironwake.Buildables.Units.Aircraft;

namespace Ironwake.Scenes.Test.Factories;

/// <summary>The target drones of the left factory fly a route of the scene's own.</summary>
internal sealed class AirFactoryTestsGod : FactoryTestGod
{
    public required List<Vector2> PatrolPoints { get; init; }

    protected override void OnStart() => FactoryFacingRight.UnitStarted += (_, e) =>
    {
        if (e.StartedUnit is TestAircraftController aircraft)
            aircraft.PatrolPoints = PatrolPoints;
    };
}

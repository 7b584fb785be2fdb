using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Buildables.Buildings.Turrets;
using Ironwake.Buildables.Units.Aircraft;
using Ironwake.Utils.DataStructures;

namespace Ironwake.Scenes.Test.Performance;

/// <summary>Batteries of turrets shoot at a stream of aircraft. Each battery has a camera.</summary>
internal sealed class AntiAirTurretsPerformanceTestGod : MultiCameraTestGod<CameraScenario>
{
    private static readonly Rectangle SafeZone = new(-50, 50, -50, 50);

    public required UnitKey UnitPrefab { get; init; }

    public required List<Vector2> PatrolPoints { get; init; }

    protected override void Setup(Helper helper)
    {
        base.Setup(helper);
        AircraftProvider routes = helper.CreateAircraftProvider(fighterPatrolPoints: PatrolPoints, fighterSafeZone: SafeZone);
        Begin(Find<AirFactory>(), helper.CreateSide(Left.ParentCruiser, Right.ParentCruiser, routes)).ProduceWhenComplete(UnitPrefab);
    }

    protected override void InitialiseScenario(CameraScenario scenario)
    {
        foreach (TurretController turret in scenario.All<TurretController>())
            Begin(turret, Right);
    }
}

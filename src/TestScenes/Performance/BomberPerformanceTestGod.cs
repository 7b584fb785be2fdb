using Ironwake.Scenes.Test.Balancing.Groups;

namespace Ironwake.Scenes.Test.Performance;

/// <summary>A crowd of bombers over a factory whose construction is never started.</summary>
internal sealed class BomberPerformanceTestGod : TestGodBase
{
    public required IBuilding Factory { get; init; }

    public required BuildableGroupController Bombers { get; init; }

    public required List<Vector2> BomberPatrolPoints { get; init; }

    public required Vector2 SpawnPosition { get; init; }

    protected override void Setup(Helper helper)
    {
        helper.InitialiseBuilding(Factory, Faction.Reds);
        BuildableInitialisationArgs blues = new(
            helper,
            aircraftProvider: helper.CreateAircraftProvider(bomberPatrolPoints: BomberPatrolPoints),
            targetFactories: helper.CreateTargetFactories(Factory.StageObject),
            updaterProvider: UpdaterProvider);
        Bombers.Initialise(helper, blues, SpawnPosition);
    }
}

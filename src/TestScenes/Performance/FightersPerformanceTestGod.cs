using Ironwake.Buildables.Units.Aircraft;
using Ironwake.Scenes.Test.Balancing.Groups;

namespace Ironwake.Scenes.Test.Performance;

/// <summary>Two crowds of fighters against each other.</summary>
internal sealed class FightersPerformanceTestGod : TestGodBase
{
    public required List<Vector2> PatrolPoints { get; init; }

    public BuildableGroupController? LeftFighterGroup { get; init; }

    public BuildableGroupController? RightFighterGroup { get; init; }

    public Vector2 LeftSpawnPosition { get; init; }

    public Vector2 RightSpawnPosition { get; init; }

    protected override void Setup(Helper helper)
    {
        (ICruiser blues, ICruiser reds) = (Left.ParentCruiser, Right.ParentCruiser);
        AircraftProvider routes = helper.CreateAircraftProvider(fighterPatrolPoints: PatrolPoints);
        LeftFighterGroup?.Initialise(helper, helper.CreateSide(blues, reds, routes), LeftSpawnPosition);
        RightFighterGroup?.Initialise(helper, helper.CreateSide(reds, blues, routes), RightSpawnPosition);
    }
}

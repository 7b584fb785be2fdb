using Ironwake.Utils.DataStructures;

namespace Ironwake.Scenes.Test.Aircraft.Fighters;

/// <summary>A fighter that leaves its patrol when a target comes near.</summary>
internal class TargetingTestsGod : FighterTestGodBase
{
    public required List<Vector2> FighterPatrolPoints { get; init; }

    public required List<Vector2> TargetPatrolPoints { get; init; }

    protected virtual Rectangle? Zone => null;

    protected override void Setup(Helper helper)
    {
        Targets[0].PatrolPoints = TargetPatrolPoints;
        SetupHunt(Fighter, helper.CreateAircraftProvider(fighterPatrolPoints: FighterPatrolPoints, fighterSafeZone: Zone), Targets);
    }
}

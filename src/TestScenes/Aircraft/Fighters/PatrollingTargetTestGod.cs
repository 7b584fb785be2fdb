using Ironwake.Buildables.Units.Aircraft;

namespace Ironwake.Scenes.Test.Aircraft.Fighters;

/// <summary>Fighters that each chase a target of their own along its route.</summary>
internal class PatrollingTargetTestGod : FighterTestGodBase
{
    public required List<(FighterController Fighter, TestAircraftController Target)> Pairs { get; init; }

    protected override void Setup(Helper helper)
    {
        foreach ((FighterController fighter, TestAircraftController target) in Pairs)
            SetupHunt(fighter, helper.CreateAircraftProvider(), target);
    }
}

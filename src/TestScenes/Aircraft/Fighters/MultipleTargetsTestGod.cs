using Ironwake.Buildables.Units.Aircraft;

namespace Ironwake.Scenes.Test.Aircraft.Fighters;

/// <summary>One fighter against several targets on one route.</summary>
internal sealed class MultipleTargetsTestGod : FighterTestGodBase
{
    protected override void Setup(Helper helper)
    {
        foreach (TestAircraftController target in Targets)
            target.PatrolPoints = [new Vector2(-12, 5), new Vector2(12, 5)];

        SetupHunt(Fighter, helper.CreateAircraftProvider(), Targets);
    }
}

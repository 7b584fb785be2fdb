using Ironwake.Buildables.Units.Aircraft;

namespace Ironwake.Scenes.Test.Aircraft.Fighters;

/// <summary>Fighters, and target drones for them to hunt.</summary>
internal abstract class FighterTestGodBase : TestGodBase
{
    public FighterController Fighter => field ??= Find<FighterController>();

    public List<TestAircraftController> Targets => field ??= All<TestAircraftController>();

    /// <summary>Starts a red fighter and its blue targets, with cruisers that nothing else belongs to.</summary>
    protected void SetupHunt(FighterController fighter, AircraftProvider routes, params IEnumerable<TestAircraftController> targets)
    {
        (BuildableInitialisationArgs blues, BuildableInitialisationArgs reds) = Helper.CreateSides();
        Begin(fighter, Helper.CreateSide(reds.ParentCruiser, blues.ParentCruiser, routes));
        foreach (TestAircraftController target in targets)
            Begin(target, blues);
    }
}

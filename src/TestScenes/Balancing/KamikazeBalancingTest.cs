namespace Ironwake.Scenes.Test.Balancing;

/// <summary>Soon after their take-off, a signal makes the aircraft ram the last of the right row.</summary>
internal sealed class KamikazeBalancingTest(Stage stage) : AircraftVsShieldsTest(stage)
{
    private const float SignalDelayInS = 1;

    public required IBuilding KamikazeSignal { get; init; }

    protected override void OnInitialised(Helper helper)
    {
        IBuildable last = RightGroup.Buildables[^1];
        ICruiser victim = helper.CreateCruiser(last.StageObject).Answer(cruiser => cruiser.Faction, last.Faction);
        helper.InitialiseBuilding(KamikazeSignal, enemyCruiser: victim);
        CallAfter(SignalDelayInS, KamikazeSignal.StartConstruction);
    }
}

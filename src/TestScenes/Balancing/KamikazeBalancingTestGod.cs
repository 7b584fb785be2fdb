namespace Ironwake.Scenes.Test.Balancing;

/// <summary>Sets up one match-up after the other, because a signal reaches every aircraft in the sky.</summary>
internal sealed class KamikazeBalancingTestGod : BuildableVsBuildableTestGod
{
    private float _cumulativeDelayInS;

    public required float ScenarioDelayInS { get; init; }

    protected override void InitialiseScenario(BuildableVsBuildableTest scenario)
    {
        CallAfter(_cumulativeDelayInS, () => base.InitialiseScenario(scenario));
        _cumulativeDelayInS += ScenarioDelayInS;
    }
}

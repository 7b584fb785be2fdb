namespace Ironwake.Scenes.Test.Balancing;

/// <summary>Sets up every match-up of its scene at once.</summary>
internal class MatchUpTestGod<TMatchUp> : MultiCameraTestGod<TMatchUp> where TMatchUp : MatchUp
{
    protected override void InitialiseScenario(TMatchUp scenario) => scenario.Initialise(Helper);
}

namespace Ironwake.Scenes.Test.Turrets;

/// <summary>Turrets of several accuracies, from the top of the scene to the bottom.</summary>
internal sealed class AccuracyTestGod : MultiCameraTestGod<AccuracyTest>
{
    protected override void InitialiseScenario(AccuracyTest scenario) => scenario.Initialise(Helper);

    protected override float OrderBy(AccuracyTest scenario) => -scenario.Turret.Position.Y;
}

namespace Ironwake.Scenes.Test.Offensive;

/// <summary>A rail cannon against an air factory.</summary>
internal sealed class RailgunTestGod : TestGodBase
{
    public required IBuilding Railgun { get; init; }
    public required IBuilding Target { get; init; }

    protected override void Setup(Helper helper)
    {
        Begin(Target, Faction.Reds);
        Begin(Railgun, new BuildableInitialisationArgs(helper, targetFactories: helper.CreateTargetFactories(Target.StageObject)));
    }
}

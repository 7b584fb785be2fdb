namespace Ironwake.Scenes.Test.Offensive;

/// <summary>A shield doesn't save a cruiser from a nuke.</summary>
internal sealed class NukeVsCruiserTestGod : CameraToggleTestGod
{
    public required IBuilding Launcher { get; init; }

    public required Cruiser Cruiser { get; init; }

    public required IBuilding Shield { get; init; }

    protected override void Setup(Helper helper)
    {
        base.Setup(helper);
        helper.SetupCruiser(Cruiser);
        Begin(Shield, Faction.Reds);
        helper.InitialiseBuilding(Launcher, enemyCruiser: Cruiser);
        Launcher.StartConstruction();
    }
}

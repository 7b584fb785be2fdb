namespace Ironwake.Scenes.Test.Small;

/// <summary>All buildings of the scene grow at once, slowly enough to watch.</summary>
internal sealed class BuildProgressTestsGod : TestGodBase
{
    public BuildProgressTestsGod() => BuildSpeedMultiplier = 5;

    public required SceneObject DummyEnemyCruiser { get; init; }

    protected override void Setup(Helper helper)
    {
        ICruiser enemyCruiser = helper.CreateCruiser(DummyEnemyCruiser);
        foreach (IBuilding building in All<IBuilding>())
        {
            helper.InitialiseBuilding(building, enemyCruiser: enemyCruiser);
            building.StartConstruction();
        }
    }
}

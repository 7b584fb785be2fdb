namespace Ironwake.Scenes.Test.Naval;

/// <summary>A ship meets a factory first, and the turrets that can hurt it behind that.</summary>
internal sealed class ShipWithDefensiveNotClosestTargetTestGod : ShipStopsForEnemyCruiserTestGod
{
    protected override void Setup(Helper helper)
    {
        base.Setup(helper);
        foreach (IBuilding building in All<IBuilding>())
            Begin(building, Right);
    }
}

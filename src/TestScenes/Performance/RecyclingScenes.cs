using Ironwake.Buildables.Buildings.Factories;

namespace Ironwake.Scenes.Test.Performance;

internal sealed class RecyclingScenes() : SceneFamily("Recycling")
{
    private const int NumOfLives = 60;

    public override IEnumerable<TestScene> Describe() =>
        [Recycle(Buildings.NavalFactory, Units.AttackBoat), Recycle(Buildings.AirFactory, Units.Bomber)];

    private TestScene Recycle(BuildingKey factory, UnitKey unit) => Scene(unit.PrefabName, stage =>
        {
            stage.AddSea();
            stage.Show(x: -15, y: 12);
            return new UnitRecyclingTestGod { Factory = stage.Place<IFactory>(factory, x: -35), Unit = unit, TimeToDieInS = 2 };
        })
        .Within(300, "life after life sets out", god => god.NumOfMoved == NumOfLives)
        .After(0, "none has stayed where it was built", god =>
            god.NumOfCompleted - god.NumOfMoved <= god.Factory.ParentCruiser!.UnitMonitor.AliveUnits.Count)
        .After(0, "far fewer were made", god => god.All<IUnit>().Count < NumOfLives / 2);
}

using Ironwake.Buildables.Buildings.Factories;

namespace Ironwake.Scenes.Test.Performance;

internal sealed class RecyclingScenes() : SceneFamily("Recycling")
{
    private const int NumOfLives = 60;

    public override IEnumerable<TestScene> Describe() =>
    [
        Recycle(Buildings.NavalFactory, Units.AttackBoat),
        Recycle(Buildings.AirFactory, Units.Bomber),

        Scene("Gunship", stage =>
            {
                stage.AddSea();
                stage.Show(x: -15, y: 12);
                return new GunshipRecyclingTestGod
                {
                    Factory = stage.Place<IFactory>(Buildings.AirFactory, x: -35),
                    Unit = Units.Gunship,
                    Target = stage.Place(Units.TeslaTurtle, x: -15),
                    TimeToDieInS = 10,
                };
            })
            .Within(30, "the ship is hit", god => god.Target.LastDamagedSource is not null)
            .Within(120, "far fewer were made", god => god.All<IUnit>().Count < god.NumOfCompleted / 2),

        Scene("Kamikaze", stage =>
            {
                stage.AddSea();
                stage.Show(x: -15, y: 12);
                for (int i = 0; i < 5; i++)
                    stage.Place(Buildings.KamikazeSignal, x: -6 + 2.5f * i);
                return new KamikazeRecyclingTestGod
                {
                    BuildSpeedMultiplier = 50,
                    Target = stage.Place<Building>(Buildings.NavalFactory, x: 12),
                    AirFactory = stage.Place<IFactory>(Buildings.AirFactory, x: -12),
                };
            })
            .Within(15, "a bomber dives", god => god.All<IUnit>().Any(unit => unit.Faction == Faction.Reds))
            .After(30, "bombers were reused", god => god.All<IUnit>().Count < god.NumOfCompleted)
            .After(0, "none of them is a kamikaze still", god => god.AirFactory.FindFinishedUnits().All(unit => unit.Faction == Faction.Blues)),
    ];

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

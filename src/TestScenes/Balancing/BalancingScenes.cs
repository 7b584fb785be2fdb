using Ironwake.Buildables.Buildings.Shields;
using Ironwake.Scenes.Test.Balancing.Defensives;
using Ironwake.Scenes.Test.Balancing.Groups;
using Ironwake.Scenes.Test.Balancing.Range;
using Ironwake.Scenes.Test.Balancing.Units;
using UnitKeys = Ironwake.Data.Static.StaticPrefabKeys.Units;

namespace Ironwake.Scenes.Test.Balancing;

/// <summary>Match-ups side by side, to watch. Their checks ask only that there is a fight, never who wins it.</summary>
internal sealed class BalancingScenes() : SceneFamily("Balancing")
{
    /// <summary>Farther apart than anything sees.</summary>
    private const float SpacingInM = 130;

    private const int NumOfDrones = 10;

    public override IEnumerable<TestScene> Describe() =>
    [
        Scene("BoatsVsTurrets", stage => SideBySide(stage, new BuildableVsBuildableTestGod(), [2, 5, 8],
                (inner, boats) => new BuildableVsBuildableTest(inner)
                {
                    LeftGroupController = new UnitGroupController(UnitKeys.AttackBoat, boats),
                    RightGroupController = new BuildingGroupController(Buildings.ShipTurret, 2),
                }))
            .Within(120, "each match-up is decided", god => god.Scenarios.All(matchUp => matchUp.IsOver))
            .After(1, "the survivors are cleared away, and are no kills", god => god.Scenarios.All(matchUp =>
                matchUp.LeftGroup.Buildables.Count + matchUp.RightGroup.Buildables.Count == 0
                && (matchUp.LeftKills.KillCount == 2) == (matchUp.Winner == Direction.Left)
                && (matchUp.RightKills.KillCount == matchUp.LeftGroup.NumOfBuildables) == (matchUp.Winner == Direction.Right))),

        Scene("AircraftVsShields", stage => SideBySide(stage, new BuildableVsBuildableTestGod(), [2, 4, 8],
                (inner, bombers) => new AircraftVsShieldsTest(inner)
                {
                    LeftGroupController = new UnitGroupController(UnitKeys.Bomber, bombers),
                    RightGroupController = new BuildingGroupController(Buildings.ShieldGenerator, 1),
                }))
            .Within(120, "the most bombers break through", god => god.Scenarios[^1].IsOver),

        Scene("Kamikaze", stage => SideBySide(stage, new KamikazeBalancingTestGod { ScenarioDelayInS = 15 }, [3, 6, 9],
                (inner, fighters) => new KamikazeBalancingTest(inner)
                {
                    LeftGroupController = new UnitGroupController(UnitKeys.Fighter, fighters),
                    RightGroupController = new BuildingGroupController(Buildings.ShieldGenerator, 1),
                    KamikazeSignal = inner.Place(Buildings.KamikazeSignal, x: -10),
                }))
            .Within(14, "the first is over before the second begins", god => god.Scenarios[0].IsOver && god.Scenarios[1].LeftGroup is null)
            .Within(60, "all are decided", god => god.Scenarios.All(matchUp => matchUp.IsOver)),

        Scene("FactoryVsFactory", stage => SideBySide(stage, new FactoryVsFactoryTestGod(), [UnitKeys.AttackRIB, UnitKeys.Frigate],
                (inner, ship) => new FactoryVsFactoryTest(inner, UnitKeys.AttackBoat, ship) { NumOfDrones = NumOfDrones }))
            .Within(120, "ships are sunk", HaveAllKills),

        Scene("AirFactoryVsAirFactory", stage => SideBySide(stage, new FactoryVsFactoryTestGod(), [UnitKeys.Fighter, UnitKeys.Bomber],
                (inner, aircraft) => new AirFactoryVsAirFactoryTest(inner, UnitKeys.Fighter, aircraft) { NumOfDrones = NumOfDrones }))
            .Within(120, "aircraft are shot down", HaveAllKills),

        Scene("ShipVsGunship", stage => SideBySide(stage, new ShipVsGunshipBalancingTestGod(), [UnitKeys.AttackBoat, UnitKeys.Frigate],
                (inner, ship) => new ShipVsGunshipBalancingTest(inner, ship) { NumOfDrones = NumOfDrones }))
            .Within(120, "units are lost", HaveAllKills),

        Defences("AntiAir", () => new AntiAirBalancingTestGod(), (stage, counts) => new AntiAirBalancingTest(stage)
        {
            NumOfUnitDrones = NumOfDrones, NumOfBasicDefenceBuildings = counts.Basic, NumOfAdvancedDefenceBuildings = counts.Advanced,
        }),
        Defences("AttackBoat", () => new AttackBoatBalancingTestGod(), AntiSea),
        Defences("Frigate", () => new FrigateBalancingTestGod(), AntiSea),

        Scene("TeslaCoil", stage =>
            {
                stage.Place(Buildings.TeslaCoil, x: -8);
                stage.Place(Buildings.ShieldGenerator, x: 0);
                stage.Show(x: 5, y: 6);
                return new TeslaCoilBalancingTestGod { CloseUpCamera = stage.AddCloseUp(x: -6, y: 1), ShowCloseupFirst = false };
            })
            .Within(10, "the shield is struck", god => god.Find<Shield>().LastDamagedSource is not null),

        Scene("DestroyerOutOfMortarRange", stage => new DestroyerOutOfMortarRangeTestGod
            {
                Home = stage.Place(Hulls.Trident, x: -2 * Helper.CruiserOffsetInM),
                Enemy = stage.Place(Hulls.Trident, x: Helper.CruiserOffsetInM),
                Destroyers = [stage.Place(UnitKeys.Destroyer, x: -20), stage.Place(UnitKeys.Destroyer, x: -32)],
            })
            .Within(60, "they shell the cruiser", god => god.Enemy.Health < god.Enemy.MaxHealth)
            .After(30, "no destroyer was hit", god => god.Destroyers.TrueForAll(destroyer => destroyer.LastDamagedSource is null)),
    ];

    private static TGod SideBySide<TGod, TChoice>(Stage stage, TGod god, TChoice[] choices, Func<Stage, TChoice, MatchUp> build)
    {
        foreach ((int i, TChoice choice) in choices.Index())
            stage.AddScenario((i - (choices.Length - 1) / 2f) * SpacingInM, inner => build(inner, choice));
        return god;
    }

    private static bool HaveAllKills(TestGodBase god) =>
        god.All<MatchUp>().TrueForAll(matchUp => matchUp.LeftKills.KillCount + matchUp.RightKills.KillCount > 0);

    private static MatchUp AntiSea(Stage stage, (int Basic, int Advanced) counts) => new AntiSeaBalancingTest(stage)
    {
        NumOfUnitDrones = NumOfDrones, NumOfBasicDefenceBuildings = counts.Basic, NumOfAdvancedDefenceBuildings = counts.Advanced,
    };

    private TestScene Defences(
        string name, Func<DefenceBuildingBalancingTestGod> createGod, Func<Stage, (int Basic, int Advanced), MatchUp> build) =>
        Scene(name, stage => SideBySide(stage, createGod(), [(2, 0), (0, 1), (2, 2)], build))
            .Within(150, "the attack has begun to cost", HaveAllKills);
}

using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Buildables.Buildings.Turrets;
using Ironwake.Buildables.Buildings.Turrets.BarrelControllers;
using Ironwake.Buildables.Units.Aircraft;
using Ironwake.Buildables.Units.Ships;
using Ironwake.Effects;
using Ironwake.Engine.Physics;
using Ironwake.Targets.TargetDetectors;

namespace Ironwake.Scenes.Test.Naval;

internal sealed class NavalScenes() : SceneFamily("Naval")
{
    /// <summary>All that factories build, but for the one that fights only aircraft.</summary>
    private static IEnumerable<UnitKey> Warships => Units.AllKeys.Where(
        key => key.UnitCategory == UnitCategory.Naval && key != Units.TreasureShip && key != Units.FlakTurtle);

    public override IEnumerable<TestScene> Describe() => [.. DescribeSituations(), .. DescribeBosses(), .. Warships.Select(DescribeAssault)];

    private static bool IsHurt(ITarget target) => target.Health < target.MaxHealth - 1;

    private static bool IsInAction(IUnit ship) =>
        ((ShipController)ship).SceneObject.GetComponentsInChildren<BarrelController>().Any(barrel => barrel.Target.IsAlive());

    private static bool IsComplete(IBuildable buildable) => buildable.BuildableState == BuildableState.Completed;

    private static void AddBow(Stage stage, float x)
    {
        SceneObject bow = stage.Add("ShipBlocker", x, Constants.WATER_LINE);
        bow.AddComponent(new BoxShape(new Vector2(1, 6)));
        bow.AddComponent(new TargetDetectorController());
        bow.AddComponent(new EnemyShipBlockerInitialiser());
    }

    private static TestAircraftController PlaceAircraft(Stage stage, float x, float y) =>
        stage.Place<TestAircraftController>(Units.TestAircraft, x, y);

    private static FleetTestGod PlaceFleet(Stage stage, HullKey enemy, params (UnitKey Key, float X)[] ships) => new()
    {
        LeftCruiser = stage.Place(Hulls.Trident, -Helper.CruiserOffsetInM),
        RightCruiser = stage.Place(enemy, Helper.CruiserOffsetInM),
        Ships = [.. ships.Select(ship => stage.Place(ship.Key, ship.X))],
    };

    private TestScene DescribeAssault(UnitKey ship) =>
        Scene($"Assault/{ship.PrefabName}", stage => PlaceFleet(stage, Hulls.Raptor, (ship, -18)))
            .Within(60, "it has stopped and hit the cruiser", god => god.Ships[0].Velocity.X == 0 && IsHurt(god.RightCruiser))
            .Within(30, "it goes on hitting", god => god.RightCruiser.Health < god.RightCruiser.MaxHealth - god.Ships[0].CostInDroneS / 3);

    private IEnumerable<TestScene> DescribeBosses() =>
    [
        Scene("ManOfWarBoss", stage => PlaceFleet(stage, Hulls.ManOfWarBoss, (Units.Destroyer, -12)))
            .Throughout(9, "it does no harm while it unfolds", god => !IsHurt(god.LeftCruiser))
            .Within(10, "its beam crosses the sea", god => IsHurt(god.LeftCruiser))
            .Within(20, "its cruiser feels what hits the ship", god => IsHurt(god.RightCruiser)),

        Scene("DerivozaBoss", stage => PlaceFleet(stage, Hulls.DerivozaBoss, (Units.FlakTurtle, -20)))
            .Throughout(3, "it lurks", god => !IsHurt(god.LeftCruiser))
            .Then(god => god.Provoke())
            .Within(30, "its rearing sinks what is at sea", god => god.Ships[0].IsDestroyed)
            .Throughout(1, "it has not hurt itself", god => god.RightCruiser.Health >= god.RightCruiser.MaxHealth - 1)
            .Within(240, "it sinks the cruiser", god => god.LeftCruiser.IsDestroyed),
    ];

    private IEnumerable<TestScene> DescribeSituations() =>
    [
        Scene("ArchonBattleship", stage =>
            {
                stage.Place(Units.Mannowar, x: -18);
                stage.Place(Units.Mannowar, x: 18);
                return new ArchonBattleshipTestGod();
            })
            .Within(90, "one sinks the other", god => god.All<ShipController>().Any(ship => IsComplete(ship) && ship.IsDestroyed)),

        Scene("ArchonBlocksFriendlies", stage => new ArchonBlocksFriendliesTestGod
            {
                Archon = stage.Place<ArchonBattleshipController>(Units.Mannowar, x: 0),
                AttackBoat = stage.Place<AttackBoatController>(Units.AttackBoat, x: -12),
            })
            .Throughout(20, "the boat stays astern", god => god.Archon.Position.X - god.AttackBoat.Position.X > god.Archon.Size.X / 2)
            .After(0, "it has followed", god => god.AttackBoat.Position.X > 0),

        Scene("AttackBoatHitsShipTurretNotCruiser", stage =>
            {
                stage.Place(Units.AttackBoat, x: -6);
                AddBow(stage, x: 3);
                return new AttackBoatHitsShipTurretNotCruiserTestGod
                {
                    Cruiser = stage.AddTarget(TargetType.Cruiser, Faction.Reds, x: 10, y: -0.9f, width: 10, height: 1.6f),
                    ShipTurret = stage.Place(Buildings.ShipTurret, x: 6, y: 0.5f),
                };
            })
            .Within(5, "the turret is hit", god => IsComplete(god.ShipTurret) && IsHurt(god.ShipTurret))
            .Throughout(3, "the cruiser is not", god => !IsHurt(god.Cruiser)),

        Scene("AttackBoatUserChosenTarget", stage => new AttackBoatUserChosenTargetTestGod
            {
                Boat = stage.Place<ShipController>(Units.AttackBoat, x: -6),
                InRangeLowPriorityTarget = PlaceAircraft(stage, x: -1, y: 3),
                InRangeHighPriorityTarget = PlaceAircraft(stage, x: 1, y: 1.5f),
                OutOfRangeLowPriorityTarget = PlaceAircraft(stage, x: 9, y: 2),
            })
            .After(3, "it prefers the valuable target", god => IsHurt(god.InRangeHighPriorityTarget) && !IsHurt(god.InRangeLowPriorityTarget))
            .After(2.9f, "it obeys the choice where it lies", god => IsHurt(god.InRangeLowPriorityTarget) && !god.Boat.IsMoving)
            .Within(1, "it sails to a far choice", god => god.Boat.IsMoving)
            .Within(3, "it hits that", god => IsHurt(god.OutOfRangeLowPriorityTarget))
            .Within(4, "left to itself, it prefers the valuable target again", god =>
                god.Boat.SceneObject.GetRequiredComponentInChildren<BarrelController>().Target == god.InRangeHighPriorityTarget),

        Scene("ShipAttackingCruiser", stage =>
            {
                stage.Place(Units.Frigate, x: -12);
                stage.AddTarget(TargetType.Cruiser, Faction.Reds, x: 14, y: -0.5f, width: 10, height: 2.5f);
                PlaceAircraft(stage, x: -16, y: 7);
                PlaceAircraft(stage, x: 2, y: 7);
                return new ShipAttackingCruiserTestGod { AircraftPatrolPoints = stage.Route((-16, 7), (2, 7)) };
            })
            .Within(10, "the cruiser is hit", god => IsHurt(god.Find<TestTarget>()))
            .Within(20, "an aircraft is hit", god => god.All<TestAircraftController>().Any(IsHurt)),

        Scene("ShipStopsForEnemyCruiser", stage =>
            {
                stage.Place(Units.AttackBoat, x: -8);
                stage.AddBox("Cruiser", x: 10, y: -0.5f, width: 10, height: 2.5f);
                AddBow(stage, x: 4);
                return new ShipStopsForEnemyCruiserTestGod();
            })
            .Within(1, "the ship sails", god => god.Ship.IsMoving)
            .After(8, "it lies before the bow", god => !god.Ship.IsMoving && god.Ship.Position.X is > 1 and < 3),

        Scene("ShipWithDefensiveNotClosestTarget", stage =>
            {
                stage.Place(Units.Frigate, x: -18);
                AddBow(stage, x: 2);
                stage.AddBox("Cruiser", x: 10, y: -0.5f, width: 10, height: 2.5f);
                stage.Place(Buildings.NavalFactory, x: 4, y: -0.6f);
                stage.Place(Buildings.ShipTurret, x: 6, y: 1.4f);
                stage.Place(Buildings.ShipTurret, x: 9, y: 1.4f);
                return new ShipWithDefensiveNotClosestTargetTestGod();
            })
            .Within(60, "a turret falls", god => god.All<TurretController>().Any(turret => IsComplete(turret) && turret.IsDestroyed)),

        Scene("ShipTests", stage => new ShipTestsGod
            {
                FactoryFacingRight = stage.Place<Factory>(Buildings.NavalFactory, x: -22),
                FactoryFacingLeft = stage.Place<Factory>(Buildings.NavalFactory, x: 22),
                FacingRightUnit = Units.AttackBoat,
                FacingLeftUnit = Units.GunBoat,
            })
            .Within(30, "a ship goes down", god => god.All<ShipDeathInitialiser>().Any(wreck => wreck.IsRunning)),

        Scene("ShipWithAircraft", stage =>
            {
                stage.AddSea();
                PlaceAircraft(stage, x: -20, y: 8);
                PlaceAircraft(stage, x: 20, y: 8);
                return new ShipWithAircraftTestGod
                {
                    FactoryFacingRight = stage.Place<Factory>(Buildings.NavalFactory, x: -26),
                    FactoryFacingLeft = stage.Place<Factory>(Buildings.NavalFactory, x: 26),
                    FacingRightUnit = Units.Frigate,
                    FacingLeftUnit = Units.FlakTurtle,
                    LeftSidePatrolPoints = stage.Route((-20, 8), (-5, 8)),
                    RightSidePatrolPoints = stage.Route((20, 8), (5, 8)),
                };
            })
            .Within(60, "both aircraft are shot down", god => god.All<TestAircraftController>().All(plane => IsComplete(plane) && plane.IsDestroyed)),

        Scene("FlakTurtleKeepsItsDistance", stage => PlaceFleet(stage, Hulls.Raptor, (Units.FlakTurtle, -8)))
            .After(15, "it waits in the middle of the sea", god => god.Ships[0] is { Velocity.X: 0, Position.X: > -3 and < 0 }),

        Scene("Queue", stage => PlaceFleet(stage, Hulls.Raptor, [.. Enumerable.Range(0, 8).Select(i => (Units.AttackBoat, -4f - i * 4))]))
            .Within(60, "three of eight boats fire", god => god.Ships.Count(IsInAction) >= 3),

        Scene("Parade", stage =>
            {
                stage.Look(x: 0, y: 5, viewHeightInM: 32);
                return PlaceFleet(
                    stage, Hulls.Raptor,
                    (Units.AttackRIB, -3), (Units.GunBoat, -7), (Units.Frigate, -13), (Units.Destroyer, -20),
                    (Units.TeslaTurtle, 3), (Units.RocketTurtle, 8), (Units.GlassCannoneer, 14), (Units.SiegeDestroyer, 20));
            }),
    ];
}

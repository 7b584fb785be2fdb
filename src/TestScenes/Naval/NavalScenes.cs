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
    public override IEnumerable<TestScene> Describe() =>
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
    ];

    private static bool IsHurt(ITarget target) => target.Health < target.MaxHealth - 1;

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
}

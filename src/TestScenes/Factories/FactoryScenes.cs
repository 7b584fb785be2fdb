/*
 * Describes the test scenes for factories: what they launch, where it goes, and what holds
 * production back. Each lambda places the factories, names the units to build by key and hands
 * both to a god that gives the orders. The checks then read the factories themselves, with
 * FindFinishedUnits for what has been launched and UnitUnderConstruction for what is still being
 * built. Where a scene has several steps, a later one rests on the state the earlier one waited
 * for.
 */
using Ironwake.Buildables.Buildings.Factories;

namespace Ironwake.Scenes.Test.Factories;

/// <summary>
/// A Within step waits for a state and a Throughout step then demands that it lasts. Single shows
/// why both are used: the count must first reach POPULATION_LIMIT, then stay equal to it for 5 s,
/// so one fighter too many fails just as one too few does.
/// </summary>
internal sealed class FactoryScenes() : SceneFamily("Factories")
{
    /// <summary>
    /// Several checks depend on the placing above them, so move both together. The naval factories
    /// stand at x -18 and 18, and the ships must stay strictly between. The target drone must come
    /// within 1.5 of its route's second point, (4, 9). In the last scene the boat must have passed
    /// x -10, lie still and be left of the other ship's near side: a ship 6 long at x 12 has that
    /// side at 9. Its list pattern fails while no boat is finished, so the check simply goes on
    /// waiting.
    /// </summary>
    public override IEnumerable<TestScene> Describe() =>
    [
        Scene("Naval", stage => new FactoryTestGod
            {
                FactoryFacingRight = stage.Place<Factory>(Buildings.NavalFactory, x: -18),
                FactoryFacingLeft = stage.Place<Factory>(Buildings.NavalFactory, x: 18),
                FacingRightUnit = Units.AttackBoat,
                FacingLeftUnit = Units.Frigate,
            })
            .Within(30, "both have launched two ships", god =>
                god.FactoryFacingRight.FindFinishedUnits().Count >= 2 && god.FactoryFacingLeft.FindFinishedUnits().Count >= 2)
            .Throughout(5, "all lie in the water between them", god => god.All<IUnit>()
                .Where(ship => ship.StageObject.IsActiveInHierarchy)
                .All(ship => MathF.Abs(ship.Position.X) < 18 && ship.Position.Y == Constants.WATER_LINE + ship.YSpawnOffset)),
        Scene("Air", stage => new AirFactoryTestsGod
            {
                FactoryFacingRight = stage.Place<Factory>(Buildings.AirFactory, x: -10),
                FactoryFacingLeft = stage.Place<Factory>(Buildings.AirFactory, x: 10),
                FacingRightUnit = Units.TestAircraft,
                FacingLeftUnit = Units.Bomber,
                PatrolPoints = stage.Route((-10, 9), (4, 9)),
            })
            .Within(20, "a target drone has flown its route", god =>
                god.FactoryFacingRight.FindFinishedUnits().Any(aircraft => Vector2.Distance(aircraft.Position, god.PatrolPoints[1]) < 1.5f)),
        Scene("EnemyBlockingSpawning", stage => new EnemyBlockingSpawningTestGod
            {
                LeftFactory = stage.Place<Factory>(Buildings.NavalFactory, x: -9),
                RightFactory = stage.Place<Factory>(Buildings.NavalFactory, x: 9),
            })
            .Within(4, "the Archon is ordered", god => god.LeftFactory.UnitWrapper is not null)
            .Throughout(3, "it is not begun", god => god.LeftFactory.ParentCruiser!.UnitMonitor.AliveUnits.Count == 0)
            .Then(god => god.SinkTheBoats())
            .Within(3, "it is built once the way is free", god => god.LeftFactory.FindFinishedUnits().Count == 1),
        Scene("HotSpawning", stage => new HotSpawningTestGod
            {
                Factory = stage.Place<Factory>(Buildings.NavalFactory, x: -6),
                Turret = stage.Place(Buildings.ShipTurret, x: 6),
                UnitPrefab = Units.Frigate,
            })
            .Within(20, "a ship is hit before it is complete", god => god.Factory.UnitUnderConstruction?.LastDamagedSource is not null),
        Scene("Single", stage => new SingleFactoryTestGod
            {
                Factory = stage.Place<Factory>(Buildings.AirFactory, x: 0),
                UnitPrefab = Units.Fighter,
            })
            .Within(120, "the sky is full", god => god.Factory.FindFinishedUnits().Count == Constants.POPULATION_LIMIT)
            .Throughout(5, "no more are built", god => god.Factory.FindFinishedUnits().Count == Constants.POPULATION_LIMIT),
        Scene("Slow", stage => new SlowFactoryTestGod
            {
                Factory = stage.Place<Factory>(Buildings.NavalFactory, x: 0),
                UnitPrefab = Units.AttackBoat,
            })
            .Within(5, "a boat is launched", god => god.Factory.FindFinishedUnits().Count == 1),
        Scene("ShipStopsForInProgressShip", stage => new ShipStopsForInProgressShipTestGod
            {
                LeftFactory = stage.Place<NavalFactory>(Buildings.NavalFactory, x: -16),
                RightFactory = stage.Place<NavalFactory>(Buildings.NavalFactory, x: 12),
                TargetOnRight = stage.Place(Buildings.DroneStation, x: 26),
                LeftBoatPrefab = Units.AttackBoat,
                RightBoatPrefab = Units.Mannowar,
            })
            .Within(2, "the enemy's ship is begun", god => god.RightFactory.UnitUnderConstruction is not null)
            .Within(15, "a boat stops short of it", god => god.RightFactory.UnitUnderConstruction is { } ship
                && god.LeftFactory.FindFinishedUnits() is [var boat, ..]
                && boat.Position.X > -10 && boat.Velocity == Vector2.Zero && boat.Position.X < ship.Position.X - ship.Size.X / 2),
    ];
}

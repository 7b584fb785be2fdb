using Ironwake.Buildables.Units.Aircraft;

namespace Ironwake.Scenes.Test.Aircraft;

internal sealed class AircraftScenes() : SceneFamily("Aircraft")
{
    private static readonly UnitKey[] Raiders =
        [Units.Bomber, Units.StratBomber, Units.SteamCopter, Units.Broadsword, Units.Kamikazee, Units.Kamikazoo];

    public override IEnumerable<TestScene> Describe() => [.. DescribeFlights(), .. DescribeAttacks(), .. Raiders.Select(DescribeRaid)];

    private static void PlaceBoats(Stage stage, UnitKey aircraft)
    {
        stage.Place(aircraft, x: -22, y: 4);
        for (float x = -30; x < -10; x += 6)
            stage.Place(Units.AttackBoat, x);
        stage.Show(30, 17);
    }

    private static bool IsHurt(ITarget target) => target.Health < target.MaxHealth;

    private IEnumerable<TestScene> DescribeFlights() =>
    [
        Scene("Death", stage =>
            {
                foreach ((int i, UnitKey key) in Units.AllKeys.Where(key => key.UnitCategory == UnitCategory.Aircraft).Index())
                    stage.Place(key, x: i % 7 * 4.6f, y: 1.5f + i / 7 * 3.2f);
                stage.AddSea();
                return new AircraftDeathTestGod();
            })
            .After(1.5f, "all wrecks are falling", god => god.All<IUnit>().All(unit => unit.IsDestroyed && unit.StageObject.IsActiveInHierarchy))
            .Within(6, "all lie on the seabed", god => god.All<IUnit>().All(unit => unit.Position.Y == -40))
            .Within(10.1f, "all are cleared away", god => !god.All<IUnit>().Any(unit => unit.StageObject.IsActiveInHierarchy)),

        Scene("Loot", stage =>
            {
                stage.Show(-10, 17);
                return new LootAircraftTestGod
                {
                    Victim = stage.Place(Units.LootChinook, x: 12, y: 12),
                    Escapee = stage.Place(Units.LootDragonfly, x: 4, y: 12),
                };
            })
            .Within(30, "one has left the battle with its crates", god =>
                !god.Escapee.StageObject.IsActiveInHierarchy && god.NumOfRedUnits == 1 && god.NumOfDroppedCrates == 0)
            .Then(god => god.ShootDown())
            .After(0.1f, "the other has dropped all three", god => god.NumOfDroppedCrates == 3),

        Scene("Patrolling", stage =>
            {
                stage.Place(Units.TestAircraft, x: 0, y: 2);
                return new PatrollingTestsGod
                {
                    PatrolPoints = [.. stage.Route((8, 3), (5, 10), (-8, 8)).Select(point => stage.AddBox("Marker", point.X, point.Y, 0.2f, 0.2f))],
                };
            })
            .Within(8, "it reaches the first marker", god => god.IsAt(0))
            .Within(8, "then the second, facing left", god => god.IsAt(1) && god.Aircraft.Rotation.IsMirrored)
            .Within(8, "then the third", god => god.IsAt(2))
            .Within(8, "and the first again, facing right", god => god.IsAt(0) && !god.Aircraft.Rotation.IsMirrored),
    ];

    private IEnumerable<TestScene> DescribeAttacks() =>
    [
        Scene("BombingSpriteChooser", stage =>
            {
                stage.Place(Buildings.AirFactory, x: 0);
                stage.Place(Units.Bomber, x: -14, y: 5);
                return new BombingSpriteChooserTestGod { PatrolPoints = stage.Route((-11, 7), (14, 7)) };
            })
            .Within(20, "the factory is bombed", god => god.Factory.LastDamagedSource is not null)
            .Within(20, "the bomber turns back", god => god.Find<IUnit>().Velocity.X < 0),

        Scene("Bombing", stage =>
            {
                stage.Place(Buildings.AirFactory, x: 0);
                return new BombingTestsGod
                {
                    BomberToLeft = stage.Place(Units.Bomber, x: -24, y: 6),
                    BomberToRight = stage.Place(Units.Bomber, x: 24, y: 9),
                    LeftPatrolPoints = stage.Route((-18, 9), (18, 9)),
                    RightPatrolPoints = stage.Route((18, 14), (-18, 14)),
                };
            })
            .Within(20, "each has hit there and back", god =>
                god.Hits.Count(hit => hit == god.BomberToLeft) >= 2 && god.Hits.Count(hit => hit == god.BomberToRight) >= 2),

        Scene("BomberWithoutTarget", stage =>
            {
                stage.Show(25, 15);
                return new BomberWithoutTargetTestGod { Bomber = stage.Place(Units.Bomber, x: -30, y: 10) };
            })
            .Within(20, "it patrols to the far end", god => god.Bomber.Position.X > 24)
            .Then(god => god.DoubleSpeed())
            .Within(8, "it comes back, boosted", god => god.Bomber.Velocity.X < -1.5f * god.Bomber.MaxVelocityInMPerS)
            .Throughout(40, "it stays between the cruisers", god => MathF.Abs(god.Bomber.Position.X) < 30),

        Scene("Gunship", stage =>
            {
                PlaceBoats(stage, Units.Gunship);
                return new GunshipTestGod { GunshipPatrolPoints = stage.Route((-20, 8), (0, 8)) };
            })
            .Within(40, "it has followed and sunk all boats", god => god.Ships.All(ship => ship.IsDestroyed))
            .Within(40, "it is back on patrol", god => god.Aircraft.Position.X < -19),

        Scene("SteamCopter", stage =>
            {
                PlaceBoats(stage, Units.SteamCopter);
                return new SteamCopterTestGod();
            })
            .Within(20, "a boat is sunk", god => god.Ships.Any(ship => ship.IsDestroyed)),

        Scene("Broadsword", stage =>
            {
                PlaceBoats(stage, Units.Broadsword);
                return new BroadswordTestGod();
            })
            .Within(20, "a boat is sunk", god => god.Ships.Any(ship => ship.IsDestroyed)),

        Scene("Kamikazoo", stage =>
            {
                PlaceBoats(stage, Units.Kamikazoo);
                return new KamikazooTestGod { GunshipPatrolPoints = stage.Route((-20, 8), (0, 8)) };
            })
            .Within(10, "it dives", god => god.Aircraft.IsInKamikazeMode)
            .Within(10, "its guns sink a boat on the way", god => god.Ships.Any(ship => ship.IsDestroyed)),
    ];

    private TestScene DescribeRaid(UnitKey key) => Scene($"Raid/{key.PrefabName}", stage =>
        {
            stage.AddSea();
            stage.Show(0, 25);
            return new AirRaidTestGod
            {
                LeftCruiser = stage.Place(Hulls.Trident, x: -35),
                RightCruiser = stage.Place(Hulls.Raptor, x: 35),
                Aircraft = stage.Place<AircraftController>(key, x: -42, y: 6),
            };
        })
        .Within(60, "the red cruiser is hit", god => IsHurt(god.RightCruiser) && !IsHurt(god.LeftCruiser))
        .Then(god => god.Aircraft.Destroy())
        .Within(25, "the aircraft is cleared away", god => !god.Aircraft.SceneObject.IsActiveInHierarchy)
        .Then(god => god.RebuildForReds())
        .After(0.5f, "its second life begins level and whole", god =>
            god.Aircraft is { IsInKamikazeMode: false, Rotation.Angle: 0, BuildableState: BuildableState.Completed } && !IsHurt(god.Aircraft))
        .Within(60, "the blue cruiser is hit", god => IsHurt(god.LeftCruiser));
}

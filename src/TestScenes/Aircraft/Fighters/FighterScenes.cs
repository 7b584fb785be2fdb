using Ironwake.Buildables.Units.Aircraft;
using Ironwake.Utils.DataStructures;

namespace Ironwake.Scenes.Test.Aircraft.Fighters;

internal sealed class FighterScenes() : SceneFamily("Aircraft/Fighters")
{
    /// <summary>How far a fighter's speed carries it beyond the edge of its zone.</summary>
    private const float TurningRoomInM = 9;

    public override IEnumerable<TestScene> Describe() =>
    [
        Scene("Dogfight", stage =>
            {
                stage.Show(0, 16);
                return new DogfightTestsGod { LeftFighter = PlaceFighter(stage, -16, 6), RightFighter = PlaceFighter(stage, 16, 11) };
            })
            .Within(40, "both are hit until one falls", god =>
                god.All<IUnit>().Any(unit => unit.IsDestroyed) && god.All<IUnit>().All(unit => unit.Health < unit.MaxHealth)),

        .. new[] { Units.Fighter, Units.MissileFighter }.Select(key => Scene($"MultipleTargets/{key.PrefabName}", stage =>
            {
                stage.Place(key, x: 0, y: 14);
                for (float x = -16; x <= 16; x += 16)
                    stage.Place(Units.TestAircraft, x, y: 5);
                return new MultipleTargetsTestGod();
            })
            .Within(70, "all targets are shot down", AreAllDown)),

        Scene("Patrolling", stage =>
            {
                PlaceFighter(stage, -5, 6);
                stage.Show(5, 11);
                return new PatrollingFighterTestGod { Centre = new Vector2(0, 6) };
            })
            .Within(20, "it flies over the top", god => god.Fighter.Position.Y > 10)
            .Within(20, "down on the right", god => god.Fighter.Position.X > 4)
            .Within(20, "along the bottom", god => god.Fighter.Position.Y < 2)
            .Within(20, "and up on the left", god => god.Fighter.Position.X < -4),

        Scene("PatrollingTarget", stage => new PatrollingTargetTestGod { Pairs = PlacePairs(stage) })
            .Within(40, "all targets are shot down", AreAllDown),

        Scene("StationaryTarget", stage => new StationaryTargetTestGod { Pairs = PlacePairs(stage) })
            .Within(40, "all targets are shot down", AreAllDown),

        Scene("SafeZone", stage =>
            {
                PlaceFighter(stage, -12, 10);
                stage.Place(Units.TestAircraft, x: 0, y: 10);
                return new SafeZoneTestsGod
                {
                    FighterPatrolPoints = stage.Route((-20, 10), (-5, 10)),
                    TargetPatrolPoints = stage.Route((40, 12), (0, 12)),
                    SafeZone = new Rectangle(MinX: -25, MaxX: 0, MinY: 8, MaxY: 14),
                };
            })
            .Within(2, "the fighter pursues", god => god.Fighter.Target is not null)
            .Throughout(25, "it keeps to its zone", god => god.Fighter.Position.X < god.SafeZone.MaxX + TurningRoomInM),

        Scene("Targeting", stage =>
            {
                PlaceFighter(stage, -24, 10);
                stage.Place(Units.TestAircraft, x: 30, y: 8);
                return new TargetingTestsGod
                {
                    FighterPatrolPoints = stage.Route((-26, 10), (-14, 10)),
                    TargetPatrolPoints = stage.Route((-10, 8), (30, 8)),
                };
            })
            .Throughout(2, "the far target is ignored", god => god.Fighter.Target is null)
            .Within(30, "it is shot down when it has come near", AreAllDown)
            .Within(30, "the fighter flies back to its patrol, nose first", god =>
                god.Fighter is { Position.X: < -20, Velocity.X: < -1, Rotation.IsMirrored: true }),
    ];

    private static FighterController PlaceFighter(Stage stage, float x, float y) => stage.Place<FighterController>(Units.Fighter, x, y);

    private static bool AreAllDown(FighterTestGodBase god) => god.Targets.All(target => target.IsDestroyed);

    /// <summary>One target lies ahead of its fighter, one behind it, and one higher up.</summary>
    private static List<(FighterController, TestAircraftController)> PlacePairs(Stage stage)
    {
        return [PlacePair(12, 4, -10, 4), PlacePair(-12, 10, 10, 10), PlacePair(8, 15, -8, 21)];

        (FighterController, TestAircraftController) PlacePair(float x, float y, float targetX, float targetY)
        {
            TestAircraftController target = stage.Place<TestAircraftController>(Units.TestAircraft, targetX, targetY);
            target.PatrolPoints = stage.Route((2 * targetX, targetY), (-targetX, targetY));
            return (PlaceFighter(stage, x, y), target);
        }
    }
}

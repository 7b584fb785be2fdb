/*
 * Ties each laser to one target and decides at every tick of the barrel controllers' updater
 * whether it fires or stops. A test's target is begun and its laser initialised before the tick is
 * subscribed to, so no tick meets an unprepared laser. The two blocking buildings belong to no
 * test and are only begun, one for each faction.
 */
using Ironwake.Buildables.Units.Aircraft;
using Ironwake.Projectiles.Beams;
using Ironwake.Targets.TargetFinders;

namespace Ironwake.Scenes.Test.Projectiles;

/// <summary>Lasers at targets that stand, move, or hide behind a friend and an enemy.</summary>
internal sealed class LaserEmitterTestGod : TestGodBase
{
    private const Faction EnemyFaction = Faction.Blues;
    private const float DamagePerS = 100;
    private const float MaxBeamVisualDistanceInM = 1000;
    private const float PatrolLengthInM = 2;

    public required List<LaserTest<IBuilding>> StationaryTargets { get; init; }

    public required List<LaserTest<TestAircraftController>> MovingTargets { get; init; }

    /// <summary>Stands across the first laser's way, and stops it.</summary>
    public required IBuilding BlockingEnemy { get; init; }

    /// <summary>Stands across the first laser's way too, and lets it through.</summary>
    public required IBuilding BlockingFriendly { get; init; }

    protected override void Setup(Helper helper)
    {
        foreach (LaserTest<IBuilding> test in StationaryTargets)
            SetupTest(test);
        foreach (LaserTest<TestAircraftController> test in MovingTargets)
        {
            // Comes before SetupTest, so that type and route are set when the target begins.
            SetupMovingTarget(test.Target, test.LaserStats.IsSourceMirrored);
            SetupTest(test);
        }

        Begin(BlockingEnemy, EnemyFaction);
        Begin(BlockingFriendly, Faction.Reds);
    }

    private static void SetupMovingTarget(TestAircraftController target, bool isSourceMirrored)
    {
        // Lasers don't shoot at aircraft.
        target.SetTargetType(TargetType.Cruiser);
        // The route runs along the beam, which has angle 0, so the aircraft stays in its line:
        // from 10 to 12 for a laser facing right, from -10 to -12 for a mirrored one.
        target.PatrolPoints = [target.Position, target.Position + new Vector2(isSourceMirrored ? -PatrolLengthInM : PatrolLengthInM, 0)];
    }

    private void SetupTest<T>(LaserTest<T> test) where T : IBuildable
    {
        Begin(test.Target, EnemyFaction);
        SetupLaser(test.LaserStats.Laser);
        // Stays subscribed after the target has fallen, which is what lets FireOrCease stop the
        // beam.
        UpdaterProvider.BarrelControllerUpdater.Updated += (_, _) => test.FireOrCease();
    }

    /// <summary>
    /// The filter accepts only buildings and cruisers of the enemy faction.
    /// </summary>
    private void SetupLaser(LaserEmitter laser) => laser.Initialise(
        new FactionAndTargetTypeFilter(EnemyFaction, [TargetType.Buildings, TargetType.Cruiser]),
        DamagePerS,
        StandIn.For<ITarget>(),
        UpdaterProvider.BarrelControllerUpdater,
        MaxBeamVisualDistanceInM);
}

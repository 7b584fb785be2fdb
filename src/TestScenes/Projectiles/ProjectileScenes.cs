/*
 * Describes the scenes for blasts, lasers, lightning and artillery shells, and how each is judged.
 * Emitters and bolts are taken as parts out of the prefabs of buildings and placed alone. Damage
 * is read from the health that a target has lost, through HasLost and the two methods built on it.
 */
using Ironwake.Buildables.Units.Aircraft;
using Ironwake.Engine.Drawing;
using Ironwake.Projectiles.Beams;

namespace Ironwake.Scenes.Test.Projectiles;

/// <summary>Blasts and beams without the weapons that make them.</summary>
internal sealed class ProjectileScenes() : SceneFamily("Projectiles")
{
    /// <summary>
    /// Health is a float, so an exact comparison could fail on rounding alone.
    /// </summary>
    private const float Tolerance = 0.01f;

    /// <summary>
    /// An After expectation waits its full time, then looks once. DamageApplier is thus judged 0.1
    /// s before the blast and again 2.9 s after it. In LaserEmitter the first stationary test has
    /// to stay first: the blocking buildings at x 6 and 11 stand between its laser at 1 and its
    /// target at 16, and an expectation reads it by index 0.
    /// </summary>
    public override IEnumerable<TestScene> Describe() =>
    [
        Scene("DamageApplier", stage =>
            {
                // The nuke launcher has several shapes.
                stage.Place(Buildings.NukeLauncher, x: -4, y: 0.8f);
                // Both sides and several distances from the middle are covered, as HasLostItsShare
                // judges by distance.
                foreach (float x in (float[])[-9, 4, 8])
                    stage.Place(Buildings.DroneStation, x);
                return new DamageApplierTestGod
                {
                    BaseTarget = stage.Place(Buildings.AirFactory, x: 0),
                    Aircraft = stage.Place<TestAircraftController>(Units.TestAircraft, x: 1, y: 4),
                };
            })
            .After(DamageApplierTestGod.DelayInS - 0.1f, "nothing is hurt before the blast", god => god.All<IBuildable>().All(IsUnharmed))
            .After(3, "it hits what is within its radius once, and nothing else", god => god.All<IBuildable>().All(HasLostItsShare)),

        Scene("LaserEmitter", stage => new LaserEmitterTestGod
            {
                StationaryTargets =
                [
                    new(Laser(stage, 1, 0), stage.Place(Buildings.AirFactory, 16, 0.3f), 0, false),
                    new(Laser(stage, -1, 0), stage.Place(Buildings.AirFactory, -16, 0.3f), 0, true),
                    new(Laser(stage, -1, 3), stage.Place(Buildings.AirFactory, -7, 9.3f), 45, true),
                    new(Laser(stage, 1, 3), stage.Place(Buildings.AirFactory, 7, 9.3f), 45, false),
                ],
                MovingTargets =
                [
                    new(Laser(stage, 1, 13), stage.Place<TestAircraftController>(Units.TestAircraft, 10, 13), 0, false),
                    new(Laser(stage, -1, 13), stage.Place<TestAircraftController>(Units.TestAircraft, -10, 13), 0, true),
                ],
                BlockingFriendly = stage.Place(Buildings.AirFactory, 6, 0.3f),
                BlockingEnemy = stage.Place(Buildings.AirFactory, 11, 0.3f),
            })
            .After(2, "the enemy in the way takes the beam", god =>
                !IsUnharmed(god.BlockingEnemy) && IsUnharmed(god.StationaryTargets[0].Target))
            .Within(20, "every target is destroyed", god =>
                god.StationaryTargets.All(test => test.Target.IsDestroyed) && god.MovingTargets.All(test => test.Target.IsDestroyed))
            .After(0.1f, "the beams have stopped", god => god.All<LaserEmitter>().All(laser => !laser.IsLaserFiring.Value))
            .After(0, "the friend is unharmed", god => IsUnharmed(god.BlockingFriendly)),

        Scene("LightningEmitter", stage => new LightningEmitterTestGod
            {
                LightningEmitter = stage.PlacePart<LightningEmitter>(Buildings.TeslaCoil, x: -5, y: 0),
                Target = stage.Place(Buildings.AirFactory, x: 5, y: 0.3f),
            })
            .After(5, "it has struck five times", god => HasLost(god.Target, 5)),

        Scene("TeslaLightning", stage =>
            {
                List<Vector2> ends = stage.Route((-5, 0), (5, 4));
                LightningBolt bolt = stage.PlacePart<LightningBolt>(Buildings.TeslaCoil, ends[0].X, ends[0].Y);
                (bolt.Start, bolt.End) = (ends[0], ends[1]);
                // The god triggers the bolt at 0 s and again at 1 s. Hence the short limit for the
                // first strike, and one of 1 s, counted from the fading, for the second.
                return new TeslaLightningTestGod { LightningBolt = bolt };
            })
            .Within(0.1f, "it strikes", god => god.LightningBolt.IsVisible)
            .Within(0.5f, "it fades", god => !god.LightningBolt.IsVisible)
            .Within(1, "it strikes again", god => god.LightningBolt.IsVisible),

        Scene("ProjectileVisibility", stage => new ProjectileVisibilityTestGod
            {
                Artillery = stage.Place(Buildings.Artillery, x: -35),
                AirFactory = stage.Place(Buildings.AirFactory, x: 35),
            })
            .Within(90, "the factory is hit", god => god.AirFactory.LastDamagedSource == god.Artillery),
    ];

    /// <summary>
    /// The slanting lasers at height 3 aim at 45 degrees: from (1, 3) the beam passes (7, 9), where
    /// a factory is placed at (7, 9.3).
    /// </summary>
    private static LaserEmitter Laser(Stage stage, float x, float y) => stage.PlacePart<LaserEmitter>(Buildings.LasCannon, x, y);

    /// <summary>
    /// Damage does not fall off with distance: with a radius of 5, a target 4 from the origin must
    /// lose the full damage and one at 8 nothing. A target hit twice fails too.
    /// </summary>
    private static bool HasLostItsShare(ITarget target) =>
        HasLost(target, target.Position.Length() < DamageApplierTestGod.Blast.DamageRadiusInM ? DamageApplierTestGod.Blast.Damage : 0);

    private static bool IsUnharmed(ITarget target) => HasLost(target, 0);

    /// <summary>
    /// Losing too much fails as well as losing too little. With 100 at most and 95 left, a loss of
    /// 5 gives a difference of 0 and passes.
    /// </summary>
    private static bool HasLost(ITarget target, float health) => Math.Abs(target.MaxHealth - target.Health - health) < Tolerance;
}

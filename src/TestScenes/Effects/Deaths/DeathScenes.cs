/*
 * Describes the test scenes in which aircraft, cruisers and ships are destroyed, each as a stage
 * set-up followed by a chain of timed checks. The lambda given to Scene places the objects and
 * returns the scene's god, and the later Then, Within and After steps read and drive that same
 * god. The steps build on one another in the order written: a Then acts, and the check after it
 * looks for the result. IsBurning serves the scenes that judge a wreck by its particles.
 */
using Ironwake.Buildables.Units.Aircraft;
using Ironwake.Buildables.Units.Ships;
using Ironwake.Effects;
using Ironwake.Engine.Drawing.Particles;
using Ironwake.Utils.Fetchers;

namespace Ironwake.Scenes.Test.Effects.Deaths;

internal sealed class DeathScenes() : SceneFamily("Deaths")
{
    public override IEnumerable<TestScene> Describe() =>
    [
        Scene("AircraftDestroyed", stage =>
            {
                stage.AddSea();
                stage.Place(Buildings.ShipTurret, x: 4, y: -0.8f);
                stage.Place(Buildings.ShipTurret, x: 7, y: -0.8f);
                // The blocking aircraft starts at (2, 5), 3 below the patrol line that runs at
                // height 8 from x -8 to x 12, so it lies under the route of the one to be
                // destroyed. The last check lets it lose 1 point of health and no more.
                return new AircraftDestroyedTestGod
                {
                    AircraftToDestroy = stage.Place<TestAircraftController>(Units.TestAircraft, x: -8, y: 8),
                    BlockingAircraft = stage.Place<TestAircraftController>(Units.TestAircraft, x: 2, y: 5),
                    PatrolPoints = stage.Route((-8, 8), (12, 8)),
                };
            })
            .Within(20, "the wreck is gone", god => !god.AircraftToDestroy.SceneObject.IsActiveInHierarchy)
            .After(0, "it has hurt nobody", god => god.BlockingAircraft.Health >= god.BlockingAircraft.MaxHealth - 1),

        Scene("CruiserDeathCamera", stage => new CruiserDeathCameraTestGod
            {
                LeftCruiser = stage.Place(Hulls.Trident, x: -35),
                RightCruiser = stage.Place(Hulls.Raptor, x: 35),
            })
            .Then(god => god.AICruiser())
            .Within(5, "the camera is on the enemy", god => god.CameraXInM > 25)
            .Then(god => god.PlayerCruiserNuke())
            .Within(5, "it is on the player", god => god.CameraXInM < -25),

        Scene("CruiserDeathExplosion", stage => new CruiserDeathExplosionTestGod
            {
                CruiserDeathExplosions = [stage.PlaceDeath(Hulls.Trident, x: -14), stage.PlaceDeath(Hulls.DerivozaBoss, x: 14)],
            })
            .After(5, "both burn", god => god.CruiserDeathExplosions.All(explosion => IsBurning(explosion.SceneObject))),

        Scene("CruiserDeathManager", stage => new CruiserDeathManagerTestGod
            {
                PlayerCruiser = stage.Place(Hulls.Trident, x: -15),
                AICruiser = stage.Place(Hulls.ManOfWarBoss, x: 15),
            })
            .After(1, "two wrecks have taken their places", god =>
                god.All<Cruiser>().Count == 0 && god.All<CruiserDeathExplosion>().Count(wreck => wreck.IsRunning) == 2),

        Scene("CruiserDeathPerformance", stage => new CruiserDeathPerformanceTestGod
            {
                ParticleSystemParentA = stage.PlaceDeath(Hulls.Trident, x: -14).SceneObject,
                ParticleSystemParentB = stage.PlaceDeath(Hulls.Raptor, x: 14).SceneObject,
            })
            .After(5, "both burn", god => IsBurning(god.ParticleSystemParentA) && IsBurning(god.ParticleSystemParentB))
            .Then(god => god.StopAllParticles())
            .After(0, "neither does", god => !IsBurning(god.ParticleSystemParentA) && !IsBurning(god.ParticleSystemParentB))
            .Then(god => god.RestartParticlesForParentA())
            .After(1, "one burns again", god => IsBurning(god.ParticleSystemParentA) && !IsBurning(god.ParticleSystemParentB)),

        Scene("CruiserDeath", stage => new CruiserDeathTestGod { Cruiser = stage.Place(Hulls.Raptor, x: 0) })
            .Within(1, "the cruiser is gone", god => !god.Cruiser.Exists()),

        Scene("CruiserDeathTransition", stage => new CruiserDeathTransitionTestGod
            {
                Cruiser = stage.Place(Hulls.Raptor, x: 0),
                DeathPrefab = PrefabFactory.GetCruiserPrefab(Hulls.Raptor).DeathPrefab!.SceneObject.Template!,
            })
            .Within(2, "its wreck has taken its place", god => !god.Cruiser.Exists() && god.Find<CruiserDeathExplosion>().IsRunning),

        Scene("ShipDeaths", stage =>
            {
                // The left edge of the next free berth. Ships 3 and 5 long get berths of 4 and 6,
                // lie at x 2 and 7, and leave the next edge at 10, so neighbours keep a gap of 1
                // whatever their lengths.
                float x = 0;
                foreach (UnitKey key in Units.AllKeys.Where(key => key.UnitCategory == UnitCategory.Naval))
                {
                    // The size comes from the prefab because the berth must be known before the
                    // ship is placed.
                    float berth = PrefabFactory.GetUnitWrapperPrefab(key).Buildable.Size.X + 1;
                    stage.Place(key, x + berth / 2);
                    x += berth;
                }

                // The god is handed nothing, as it looks up the placed ships itself and destroys
                // each 0.1 s after its completion.
                return new ShipDeathsTestGod();
            })
            .After(2, "all have sunk", _ => ShipController.ActiveShips.Count == 0)
            .Within(15, "the wrecks are gone", god => !god.All<ShipDeathInitialiser>().Any(wreck => wreck.IsRunning)),
    ];

    /// <summary>
    /// True as long as one particle system found under the wreck is alive, and false if there is
    /// none. Its negation therefore demands that all of them have died out, which is what the check
    /// after StopAllParticles needs.
    /// </summary>
    private static bool IsBurning(SceneObject wreck) =>
        wreck.GetComponentsInChildren<ParticleSystem>().Exists(particles => particles.IsAlive);
}

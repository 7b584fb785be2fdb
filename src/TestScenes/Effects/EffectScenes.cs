/*
 * Describes test scenes for drones, barrels, splashes, a ship duel and explosions. Each Scene call
 * pairs a lambda, which places the objects and builds the god that works them, with timed steps
 * that act on that god or check it. Scenes that show many things of one kind lay them out through
 * PlaceInGrid, and their gods then find the placed objects by type, so the objects must be on the
 * stage before the god is set up.
 */
using Ironwake.Buildables.Buildings.Turrets;
using Ironwake.Buildables.Buildings.Turrets.BarrelControllers;
using Ironwake.Buildables.Units.Aircraft;
using Ironwake.Cruisers.Drones.Feedback;
using Ironwake.Effects;
using Ironwake.Projectiles;
using Ironwake.Scenes.Test.Effects.Explosions;
using Ironwake.Scenes.Test.Effects.Splash;
using Ironwake.Scenes.Test.Effects.TurretBarrels;
using Ironwake.Utils.Fetchers;
using ExplosionKeys = Ironwake.Data.Static.StaticPrefabKeys.Explosions;
using ProjectileKeys = Ironwake.Data.Static.StaticPrefabKeys.Projectiles;

namespace Ironwake.Scenes.Test.Effects;

internal sealed class EffectScenes() : SceneFamily("Effects")
{
    public override IEnumerable<TestScene> Describe() =>
    [
        Scene("Drones", stage => new DronesTestGod
            {
                ParentObject = stage.PlacePart<DroneSoundFeedbackInitialiser>(Hulls.Trident, x: -35, y: 0.5f).SceneObject,
            })
            .After(3, "the whole swarm is at work", god => god.All<DroneController>().Count(drone => drone.IsRunning) == DronesTestGod.NumOfDrones),

        Scene("LascannonFlapAnimation", stage =>
            {
                BarrelController barrel = stage.PlacePart<BarrelController>(Buildings.LasCannon, x: 0, y: 0);
                stage.Look(x: 0.5f, y: 0, viewHeightInM: 4);
                // The flap is taken from below the placed barrel, so this building's prefab has to
                // carry a LaserFlapController there. The checks read its local rotation, where an
                // angle of 0 means shut.
                return new LascannonFlapAnimationTestGod { Flap = barrel.SceneObject.GetComponentInChildren<LaserFlapController>()! };
            })
            .Then(god => god.OpenFlap())
            .After(1, "it stands open", god => god.Flap.Transform.LocalRotation.Angle != 0)
            .Then(god => god.CloseFlap())
            .After(1, "it is shut", god => god.Flap.Transform.LocalRotation.Angle == 0),

        Scene("TurretBarrelAnimation", stage =>
            {
                // Those of the least reach stand on the right, so that their targets hide nobody.
                IEnumerable<BuildingKey> turrets = Buildings.AllKeys
                    .Where(key => PrefabFetcher.HasPrefab(key) && PrefabFactory.GetBuildingWrapperPrefab(key).Buildable is TurretController)
                    .OrderByDescending(key => TurretBarrelAnimationTestGod.FindReach(PrefabFactory.GetBuildingWrapperPrefab(key).Buildable));
                // PlaceInGrid passes the column offset first and this lambda takes it as y, so the
                // grid lies on its side: five turrets go upward, then the next five start 4
                // further right. Index 6 lands at x 4, y 4. As the list descends by reach, the
                // shortest come last and stand furthest right.
                PlaceInGrid(turrets, columns: 5, new Vector2(4, 4), (key, y, x) => stage.Place(key, x, y));
                stage.Show(x: 36, y: 28);
                return new TurretBarrelAnimationTestGod();
            })
            .Within(30, "every barrel has fired", god => god.All<BarrelController>().All(barrel => barrel.NumOfFlashes > 0)),

        Scene("SeaSplash", stage =>
            {
                stage.AddSea();
                ProjectileKey[] shells =
                    [ProjectileKeys.Bullet, ProjectileKeys.ShellSmall, ProjectileKeys.ShellLarge, ProjectileKeys.NovaShell];
                // Each shell starts 2 further right and 2 higher than the one before: (0, 2), (2,
                // 4), (4, 6) and (6, 8). Falling from rest under one gravity scale, they reach the
                // sea one after another.
                foreach ((int i, ProjectileKey shell) in shells.Index())
                    stage.Place<ProjectileController>(shell, x: 2 * i, y: 2 + 2 * i);
                return new SeaSplashTestGod { Aircraft = stage.Place<TestAircraftController>(Units.TestAircraft, x: -5, y: 6) };
            })
            .Within(0.5f, "the aircraft is shot down at once", god => god.Aircraft.IsDestroyed)
            .Within(5, "the sea has taken the shells", god => god.All<ProjectileController>().All(shell => !shell.IsActiveAndAlive))
            .Within(30, "and the wreck", god => !god.Aircraft.SceneObject.IsActiveInHierarchy),

        Scene("ShipVsShip", stage => new ShipVsShipTestGod
            {
                Ship1 = stage.Place(Units.Frigate, x: -15),
                Ship2 = stage.Place(Units.Destroyer, x: 15),
            })
            .Within(90, "one sinks the other", god => god.Ship1.IsDestroyed || god.Ship2.IsDestroyed),

        Scene("ExplosionSize", stage =>
            {
                // The label stands at the cell's origin and the explosion 3 above it, within a
                // cell 10 wide and 8 high.
                PlaceInGrid(ExplosionKeys.AllKeys, columns: 6, new Vector2(10, 8), (key, x, y) =>
                {
                    stage.Place<ExplosionController>(key, x, y + 3);
                    stage.AddText("Name", x, y, heightInM: 0.55f, key.PrefabName);
                });
                // The god wraps each placed explosion in a loop, whose constructor already makes
                // the first activation. A count of 3 thus shows that the explosion has ended and
                // been set off again twice.
                return new ExplosionSizeTestGod();
            })
            .Within(40, "every explosion ends and plays again", god => god.Loops.All(loop => loop.NumOfActivations >= 3)),

        Scene("SynchronizedExplosions", stage => new SynchronizedExplosionsTestGod
            {
                ExplosionController = stage.Place<ExplosionController>(ExplosionKeys.Explosion150, x: 0, y: 2),
            })
            .Within(20, "it can be set off from its own end", god => god.Loop.NumOfActivations >= 3),
    ];

    /// <summary>
    /// Hands each thing to the callback with its column offset, then its row offset. The callback
    /// decides which axis each one serves.
    /// </summary>
    private static void PlaceInGrid<T>(IEnumerable<T> things, int columns, Vector2 spacingInM, Action<T, float, float> place)
    {
        // The row relies on integer division. With 6 columns and a spacing of (10, 8), index 8 is
        // column 2 of row 1, so the callback gets 20 and 8.
        foreach ((int i, T thing) in things.Index())
            place(thing, i % columns * spacingInM.X, i / columns * spacingInM.Y);
    }
}

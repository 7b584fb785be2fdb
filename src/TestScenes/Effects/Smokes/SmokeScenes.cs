/*
 * Describes the test scenes that check how strongly smoke appears, which way it rises and how it
 * changes. Two of them place real units or buildings, whose smoke follows from their health. The
 * other two build bare smokes with AddSmoke, and their gods initialise them and set the strength
 * directly. AllSmoke and IsSeen give the checks a shared meaning of smoking: the expected strength
 * and living particles.
 */
using Ironwake.Buildables.Units.Aircraft;
using Ironwake.Content.Recipes.Effects;
using Ironwake.Effects;
using Ironwake.Engine.Animation;
using Ironwake.Engine.Drawing.Particles;

namespace Ironwake.Scenes.Test.Effects.Smokes;

internal sealed class SmokeScenes() : SceneFamily("Smoke")
{
    public override IEnumerable<TestScene> Describe() =>
    [
        Scene("AircraftIntensity", stage =>
            {
                foreach (float x in (float[])[-8, 0, 8])
                    stage.Place(Units.TestAircraft, x, y: 7);
                stage.Show(x: 0, y: 14);
                return new AircraftSmokeIntensityTestGod { PatrolPoints = stage.Route((-10, 7), (10, 7)) };
            })
            .After(2, "all begin badly damaged", god => AllSmoke(god, SmokeStrength.Strong))
            .Then(god => god.WeakSmoke())
            .After(2, "repairs thin the smoke", god => AllSmoke(god, SmokeStrength.Weak))
            .Then(god => god.NormalSmoke())
            .After(2, "damage thickens it", god => AllSmoke(god, SmokeStrength.Normal))
            .Then(god => god.KillPlanes())
            .After(1, "all are shot down", god => god.All<TestAircraftController>().All(aircraft => aircraft.IsDestroyed)),

        Scene("Direction", stage =>
            {
                // The stations stand 4 apart, at x 0 to 16, each turned by its own angle.
                foreach ((int i, float angle) in ((float[])[0, 45, 90, 180, 270]).Index())
                    stage.Place(Buildings.DroneStation, x: 4 * i).Rotation = new Rotation(angle);
                // The god takes Health - 1 from each completed station, hence the check for
                // exactly 1. Up.Y above 0.99 allows the smoke a lean of about 8 degrees, however
                // far its station is turned.
                return new SmokeDirectionTestGod();
            })
            .After(4, "each is at its last health", god => god.All<IBuilding>().All(station => station.Health == 1))
            .After(0, "all smoke rises", god =>
                AllSmoke(god, SmokeStrength.Strong) && god.All<Smoke>().All(smoke => smoke.Transform.Up.Y > 0.99f)),

        Scene("Stats", stage => new SmokeStatsTestGod
            {
                Smokes =
                [
                    AddSmoke(stage, "Ship", -6, SmokeRecipe.AddShipSmoke),
                    Circle(AddSmoke(stage, "Aircraft", 0, SmokeRecipe.AddAircraftSmoke)),
                    AddSmoke(stage, "Building", 6, SmokeRecipe.AddBuildingSmoke),
                ],
            })
            .After(1, "all three smoke", god => god.Smokes.TrueForAll(IsSeen)),

        Scene("Variation", stage => new SmokeVariationTestGod { Smoke = AddSmoke(stage, "Building", 0, SmokeRecipe.AddBuildingSmoke) })
            .Throughout(SmokeVariationTestGod.IntervalInS - 0.1f, "there is no smoke at first", god => !IsSeen(god.Smoke))
            .Within(7, "it grows strong", god => god.Smoke.SmokeStrength == SmokeStrength.Strong && IsSeen(god.Smoke))
            .Within(3.1f, "it begins anew", god => god.Smoke.SmokeStrength == SmokeStrength.None),
    ];

    /// <summary>
    /// The particle system must sit on the smoke's own object, as children are not searched.
    /// </summary>
    private static bool IsSeen(Smoke smoke) => smoke.SceneObject.GetRequiredComponent<ParticleSystem>().IsAlive;

    /// <summary>
    /// The strength alone shows only what was set, so living particles are required as well. A
    /// scene without smoke passes.
    /// </summary>
    private static bool AllSmoke(TestGodBase god, SmokeStrength strength) =>
        god.All<Smoke>().All(smoke => smoke.SmokeStrength == strength && IsSeen(smoke));

    /// <summary>
    /// Labels a bare object at x, lets the recipe attach smoke at its origin and returns that
    /// Smoke. The recipe must add one at or below the object. The smoke is not initialised here;
    /// the gods do that in OnCreated.
    /// </summary>
    private static Smoke AddSmoke(Stage stage, string name, float x, Action<SceneObject, Vector2> addSmoke)
    {
        stage.AddText(name, x, y: -2.2f, heightInM: 0.4f, name);
        stage.Show(x, y: 5);
        SceneObject chimney = stage.Add(name, x);
        addSmoke(chimney, Vector2.Zero);
        return chimney.GetComponentInChildren<Smoke>()!;
    }

    /// <summary>An aircraft leaves smoke only as it moves.</summary>
    private static Smoke Circle(Smoke smoke)
    {
        // A lap is about 12.6 long, so at 3 s each the smoke moves at some 4.2 per second.
        const float RadiusInM = 2;
        const float LapInS = 3;
        smoke.SceneObject.AddComponent(new Animator(new AnimationClip("Lap", LapInS, Move) { IsLooping = true }));
        return smoke;

        // Runs round the point (0, 2): share 0 gives (2, 2) and share 0.5 gives (-2, 2). Share 1
        // equals share 0, so the loop closes without a jump.
        void Move(float share) =>
            smoke.Transform.LocalPosition = new Vector3(RadiusInM * (Vector2.UnitY + new Rotation(360 * share).Right), 0);
    }
}

/*
 * Describes a family of small scenes, each with a builder that fills a stage and returns the
 * object on which the checks are made. The steps chained to a scene act on that object or test it,
 * with a time in seconds for each test. What the returned object does not hold itself is looked up
 * in its scene.
 */
using Ironwake.Content.Recipes.Effects;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Drawing.Particles;
using Ironwake.Engine.Network;
using Ironwake.Engine.Physics;
using Ironwake.Utils.Fetchers.Cache;

namespace Ironwake.Scenes.Test.Small;

internal sealed class SmallScenes() : SceneFamily("Small")
{
    /// <summary>
    /// The steps of a scene build on each other. In Invoke the 5 s waits have to end between 4.5 s
    /// and 5.5 s, which brings the count to 3. The second round adds two during the pause, making
    /// 5, and the last one after it, making 6.
    /// </summary>
    public override IEnumerable<TestScene> Describe() =>
    [
        Scene("Navigation", stage =>
            {
                // The first check looks for the camera at x = -35, so this hull's position and
                // that number must change together.
                stage.PlaceScenery(Hulls.Trident, x: -35);
                stage.PlaceScenery(Hulls.Raptor, x: 35);
                return new NavigationTestGod();
            })
            .Within(3, "the camera is close to the left cruiser",
                god => god.Find<Camera>() is { Transform.Position.X: -35, OrthographicSize: 3 })
            .Then(_ => GameHost.Current.Input.ReportWheel(new Vector2(0, -3)))
            .Within(1, "the wheel zooms out", god => god.Find<Camera>().OrthographicSize > 3.3f),

        Scene("BuildProgress", stage =>
            {
                BuildingKey[] buildings =
                    [Buildings.ShipTurret, Buildings.AirTurret, Buildings.Mortar, Buildings.SamSite, Buildings.Artillery];
                // The buildings stand at 0, 3, 6, 9 and 12, clear of the enemy's box at 20.
                for (int i = 0; i < buildings.Length; i++)
                    stage.Place(buildings[i], x: 3 * i);

                SceneObject enemy = stage.AddBox("DummyEnemyCruiser", x: 20, y: -0.5f, width: 3, height: 2);
                return new BuildProgressTestsGod { DummyEnemyCruiser = enemy };
            })
            .After(0.5f, "all are under way", god => god.All<IBuilding>().All(building => building.BuildProgress is > 0 and < 1))
            .Within(60, "all are complete", god => god.All<IBuilding>().All(building => building.BuildProgress == 1)),

        Scene("Invoke", _ => new InvokeTestGod())
            .Then(god => god.Invoke5s())
            .Throughout(4.5f, "no wait ends early", god => god.NumOfEndedWaits == 0)
            .Within(1, "all three waits end", god => god.NumOfEndedWaits == 3)
            .Then(god => god.Invoke5s())
            .Then(god => god.PauseGame())
            .Within(1, "a pause holds up only one of them", god => god.NumOfEndedWaits == 5)
            .Then(god => god.ResumeGame())
            .Within(5.1f, "that ends too", god => god.NumOfEndedWaits == 6),

        Scene("PrefabCache", _ => new PrefabCacheTestGod())
            .Within(5, "the hub's templates are loaded", _ => PrefabCache.IsInitialized),

        Scene("Sandbox", _ => new SandboxTestGod()),

        Scene("Click", stage =>
            {
                foreach ((string name, float x) in (ReadOnlySpan<(string, float)>)[("LeftBox", -2), ("RightBox", 2)])
                {
                    SceneObject box = stage.AddBox(name, x, y: 1, width: 2, height: 2);
                    box.AddComponent(new BoxShape(new Vector2(2)));
                    box.AddComponent<ClickController>();
                }

                return new RestartScene();
            })
            .ThenClick(god => god.SceneObject.Scene!.Find<ClickController>()!),

        Scene("Spawn", stage =>
            {
                stage.Show(0, 3);
                // TestSpawn gives the blue ball's player the id 1 when it hosts, and the check
                // expects HostId + 1 among the owners, so the two must agree.
                return new TestSpawn();
            })
            .Then(god => god.OnClickRedBall())
            .Then(god => god.OnClickBlueBall())
            .Within(1, "each player owns a ball",
                god => god.SceneObject.Scene!.FindAll<NetTransform>().Select(ball => ball.Object.Owner).Order().SequenceEqual([NetSession.HostId, NetSession.HostId + 1])),

        Scene("ParticleSpeed", stage =>
            {
                SceneObject runner = stage.Add("Runner");
                // The with expression makes a copy, so the shared smoke look keeps its own
                // setting.
                runner.AddComponent(new ParticleSystem(EffectLooks.ExhaustSmoke with { PlaysWhenEnabled = true }));
                // At 10 m/s the object should be near 10 after the one second of the check, which
                // allows 0.5 either way. The position is set before the step's time is added, so
                // it lags by one step.
                runner.AddComponent(new ParticleSpeedTest { Speed = new Vector2(10, 0) });
                stage.Show(40, 0);
                return new RestartScene();
            })
            .After(1, "it has gone 10 m", god => MathF.Abs(god.SceneObject.Scene!.Find<ParticleSpeedTest>()!.Transform.Position2D.X - 10) < 0.5f),
    ];
}

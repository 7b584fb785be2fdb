using System.Numerics;
using Ironwake.Content.Layouts.Backdrops;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Drawing.Pictures;
using Ironwake.UI.BattleScene.Clouds;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.Content.Layouts.Seascape;

/// <summary>Two cruisers face each other at sunrise. Drag to look around, turn the wheel to zoom.</summary>
public static class SeascapeScene
{
    public const string Name = "Seascape";

    private const string Horizon = "Dubai";

    /// <summary>The scene's name under another sky.</summary>
    public static string NameUnder(Sky sky) => $"{Name}-{sky.Name[(sky.Name.IndexOf('-') + 1)..]}";

    public static void Build(Scene scene, Sky sky)
    {
        SceneObject camera = new("Camera") { Tag = Camera.MainTag };
        Camera view = camera.AddComponent(new Camera { OrthographicSize = 15 });
        camera.AddComponent<SeaView>();
        scene.Add(camera);
        AddBackdrop(scene, sky, new CameraIW(view));

        scene.Add(Ships.BuildTrident(new Vector2(-15, Backdrop.SeaLevel)));
        scene.Add(Ships.BuildRaptor(new Vector2(15.5f, Backdrop.SeaLevel)));
        AddFarShips(scene);
        AddFlyers(scene);
    }

    private static void AddBackdrop(Scene scene, Sky sky, ICamera camera)
    {
        SceneObject backdrop = Backdrop.Build(sky);
        scene.Add(backdrop);
        backdrop.GetRequiredComponent<CloudInitialiser>()
            .InitialiseAsync(new BackgroundImageStats(Horizon, 0, Colour.White), camera, SeaView.ValidSizes)
            .Forget("Backdrop");
    }

    private static void AddFarShips(Scene scene)
    {
        SvgSprite boat = SpriteFiles.Load("Seascape/PatrolBoat", new Vector2(0.5f, 0.07f));
        ReadOnlySpan<(float X, float Size, float Speed)> boats = [(-3.4f, 0.42f, 0.12f), (0.6f, 0.5f, 0.1f), (5.2f, 0.36f, -0.14f), (34, 0.5f, -0.1f)];
        foreach ((float x, float size, float speed) in boats)
        {
            SceneObject carrier = scene.Create("PatrolBoat");
            carrier.Transform.LocalPosition = new Vector3(x, Backdrop.SeaLevel, 0);
            carrier.Transform.LocalScale = new Vector3(size, size, 1);
            carrier.Transform.LocalRotation = new Rotation(0, speed < 0);
            carrier.AddComponent(new Drift(speed, 55));
            SpriteRenderer renderer = carrier.AddComponent(new SpriteRenderer(boat) { Tint = Ships.Silhouette, SortingOrder = -10 });
            carrier.AddComponent(new WaterMirror(renderer, 0.5f) { SortingLayer = Backdrop.SeaLayer, SortingOrder = Backdrop.MirrorOrder });
        }
    }

    private static void AddFlyers(Scene scene)
    {
        SvgSprite aircraft = SpriteFiles.Load("Seascape/Aircraft");
        ReadOnlySpan<Vector2> formation = [new(7, 11.2f), new(9.3f, 10.5f), new(9.6f, 12), new(21, 13.4f)];
        foreach (Vector2 place in formation)
        {
            SceneObject carrier = scene.Create("Aircraft");
            carrier.Transform.LocalPosition = new Vector3(place, 0);
            carrier.AddComponent(new Drift(-0.9f, 60));
            carrier.AddComponent(new SpriteRenderer(aircraft) { Tint = Ships.Silhouette, SortingOrder = -20 });
        }

        SvgSprite gull = SpriteFiles.Load("Seascape/Gull");
        Random random = new(5);
        for (int i = 0; i < 7; i++)
        {
            SceneObject carrier = scene.Create("Gull");
            carrier.AddComponent(new GullFlight(new Vector2(-4 + 2.2f * i, 3.2f + 3 * random.NextSingle()), 10 * random.NextSingle()));
            carrier.AddComponent(new SpriteRenderer(gull) { Tint = Ships.Silhouette, SortingOrder = 20 });
        }
    }
}

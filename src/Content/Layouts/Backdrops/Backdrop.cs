using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Assets;
using Ironwake.Engine.Drawing;
using Ironwake.UI.BattleScene.Clouds;

namespace Ironwake.Content.Layouts.Backdrops;

/// <summary>
/// Builds what lies behind and below the ships: sky, sun, clouds, skyline, mist and the sea. Everything else is drawn
/// between <see cref="FarLayer"/> and <see cref="SeaLayer"/>, so that hulls stand in the water.
/// </summary>
public static class Backdrop
{
    /// <summary>Where the water's surface meets the hulls; it is also the horizon.</summary>
    public const float SeaLevel = -1.5f;

    /// <summary>The sorting layer of all that lies behind the ships.</summary>
    public const int FarLayer = -100;

    /// <summary>The sorting layer of the water before them.</summary>
    public const int SeaLayer = 100;

    /// <summary>The order, on <see cref="SeaLayer"/>, of mirror images: on the water, below its glints.</summary>
    public const int MirrorOrder = 10;

    /// <summary>The order, on <see cref="SeaLayer"/>, of the light of fires: over the mirror images.</summary>
    public const int LightOrder = MirrorOrder + 1;

    /// <summary>The sorting layer of spray, steam and glare, which the water doesn't hide.</summary>
    public const int SprayLayer = SeaLayer + 1;

    internal static readonly Rect Everywhere = new(-1e6f, -1e6f, 2e6f, 2e6f);

    private const int CloudKinds = 5;
    private const float CloudFieldHalfWidth = CloudController.WORLD_HALF_WIDTH_IN_M / 2;
    private const float MistBankDistance = 31;

    /// <summary>Makes every backdrop known under the name of its sky.</summary>
    public static void Register(AssetCatalogue assets)
    {
        foreach (Sky sky in Skies.All)
            assets.RegisterTemplate(sky.Name, () => Build(sky));
    }

    /// <summary>
    /// The root carries a <see cref="CloudInitialiser"/>. Until that is initialised the horizon is empty and the air still.
    /// </summary>
    public static SceneObject Build(Sky sky)
    {
        SceneObject root = new("Backdrop");
        AddSky(root, sky);

        // What is far away grows as the view widens, so that it changes less on the screen than the ships do.
        SceneObject clouds = AddLayer(root, "Clouds", 0.3f);
        SceneObject city = AddLayer(root, "BackgroundCity", 0.4f);
        SceneObject mist = AddLayer(root, "Mist", 0.38f);
        BattleParallaxRig rig = root.AddComponent(new BattleParallaxRig
        {
            Clouds = new ParallaxLayer(clouds) { PanFactor = 0.8f, ZoomResponse = -4.5f },
            City = new ParallaxLayer(city) { PanFactor = 0.85f, ZoomResponse = -4.3f },
            Mist = new ParallaxLayer(mist) { PanFactor = 0.5f, ZoomResponse = -3.1f },
            ZoomResponseExponent = 0.75f,
        });
        root.AddComponent(new CloudInitialiser
        {
            ParallaxRig = rig,
            Background = AddSkyline(city, sky),
            Clouds = [.. AddClouds(clouds, sky, isHigh: true), .. AddClouds(clouds, sky, isHigh: false)],
            Mist = AddMist(mist, sky),
            FogLight = sky.Fog,
            CloudWindSpeedMPerS = sky.WindSpeedInMPerS,
            WindMovesLeft = sky.WindMovesLeft,
        });

        AddHaze(root, sky);
        AddSea(root, sky);
        return root;
    }

    /// <summary>For a battle scene: it puts the backdrop of any sky below its own object.</summary>
    public static BattleBackgroundSwapper CreateSwapper() => new()
    {
        Variants = [.. Skies.All.Select(static sky => GameHost.Current.Assets.Load<Template>(sky.Name))],
    };

    private static SceneObject AddLayer(SceneObject root, string name, float scaleInClosestView)
    {
        SceneObject layer = root.AddChild(name, new Vector2(0, SeaLevel));
        layer.Transform.LocalScale = new Vector3(scaleInClosestView, scaleInClosestView, 1);
        return layer;
    }

    private static void AddSky(SceneObject root, Sky sky)
    {
        SceneObject air = root.AddChild("Sky");
        Place(air.AddComponent(new HorizonGradient(sky.Air, 1)), FarLayer, 0);
        Place(air.AddComponent(new StarField(sky)), FarLayer, 1);
        Place(air.AddComponent(new SkyLight(sky)), FarLayer, 2);
        Place(air.AddComponent(new Glare(sky)), FarLayer, 25);
    }

    /// <summary>Two fields side by side that follow each other round, so that there is never a gap.</summary>
    private static List<CloudController> AddClouds(SceneObject clouds, Sky sky, bool isHigh)
    {
        CloudSprite[] kinds = new CloudSprite[CloudKinds];
        for (int i = 0; i < CloudKinds; i++)
        {
            kinds[i] = isHigh
                ? new CloudSprite(i + 1, sky.CloudShade, sky.CloudEdge)
                : new CloudSprite(i + 50, Colour.Lerp(sky.Veil, sky.CloudEdge, 0.3f), sky.Veil);
        }

        Random random = new(sky.CloudPattern * 2 + (isHigh ? 1 : 0));
        return AddFields(clouds, isHigh ? "HighClouds" : "Veils", isHigh ? 1 : 0.5f, field =>
        {
            for (float x = -CloudFieldHalfWidth; x < CloudFieldHalfWidth; x += isHigh ? 3.2f : 5)
            {
                if (random.NextSingle() < sky.CloudCover)
                    AddCloud(field, x, kinds[random.Next(CloudKinds)], isHigh, random);
            }
        });
    }

    private static List<CloudController> AddFields(SceneObject layer, string name, float windShare, Action<SceneObject> fill)
    {
        List<CloudController> fields = [];
        foreach (float side in (ReadOnlySpan<float>)[-1, 1])
        {
            SceneObject field = layer.AddChild(name, new Vector2(side * CloudFieldHalfWidth, 0));
            fields.Add(field.AddComponent(new CloudController { WindShare = windShare }));
            fill(field);
        }

        return fields;
    }

    private static void AddCloud(SceneObject field, float x, CloudSprite kind, bool isHigh, Random random)
    {
        float height = isHigh ? 10 + 15 * random.NextSingle() : 2 + 8 * random.NextSingle();
        SceneObject cloud = field.AddChild("Cloud", new Vector2(x + 8 * random.NextSingle(), height));

        // What is nearer to the horizon is farther away, and so flatter and smaller.
        float size = (isHigh ? 0.15f + height * 0.04f : 0.5f) * (0.8f + 0.5f * random.NextSingle());
        cloud.Transform.LocalScale = new Vector3(size * 1.25f, size, 1);
        SpriteRenderer renderer = cloud.AddComponent(new SpriteRenderer(kind)
        {
            IsFlippedX = random.Next(2) == 0,
            Tint = Colour.White.WithAlpha((isHigh ? 0.9f : 0.6f) * (0.6f + 0.4f * random.NextSingle())),
        });
        Place(renderer, FarLayer, isHigh ? 10 : 11);
    }

    private static BackgroundImageController AddSkyline(SceneObject city, Sky sky)
    {
        SceneObject skyline = city.AddChild("BackgroundImage");
        SpriteRenderer renderer = skyline.AddComponent(new SpriteRenderer { Tint = sky.Skyline });
        Place(renderer, FarLayer, 20);
        Place(skyline.AddComponent(new WaterMirror(renderer, 0.7f)), SeaLayer, MirrorOrder - 1);
        return skyline.AddComponent(new BackgroundImageController { Background = renderer });
    }

    private static void AddHaze(SceneObject root, Sky sky)
    {
        Gradient colours = new(sky.Mist.WithAlpha(0.55f), sky.Mist.WithAlpha(0));
        Place(root.AddChild("Haze").AddComponent(new HorizonGradient(colours, 0.22f)), FarLayer, 30);
    }

    private static List<CloudController> AddMist(SceneObject mist, Sky sky)
    {
        SoftSprite bank = new(SoftShape.Glow, new Vector2(46, 3.4f));
        return AddFields(mist, "MistField", 1, field =>
        {
            int count = (int)(2 * CloudFieldHalfWidth / MistBankDistance);
            for (int i = 0; i < count; i++)
            {
                Vector2 place = new(2 * CloudFieldHalfWidth * i / count - CloudFieldHalfWidth, 0.3f + 0.5f * (i % 3));
                SpriteRenderer renderer = field.AddChild("MistBank", place).AddComponent(new SpriteRenderer(bank));
                renderer.Tint = sky.Mist.WithAlpha(0.4f);
                Place(renderer, FarLayer, 31);
            }
        });
    }

    private static void AddSea(SceneObject root, Sky sky)
    {
        SceneObject sea = root.AddChild("Sea");
        Place(sea.AddComponent(new HorizonGradient(sky.Water, -1)), SeaLayer, 0);
        Place(sea.AddComponent(new SeaGlints(sky)), SeaLayer, MirrorOrder + 10);
    }

    private static void Place(Renderer renderer, int layer, int order)
    {
        renderer.SortingLayer = layer;
        renderer.SortingOrder = order;
    }
}

using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;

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

    internal static readonly Rect Everywhere = new(-1e6f, -1e6f, 2e6f, 2e6f);

    // The part of a skyline's picture below the feet of its houses.
    private const float SkylineGroundInM = 4.93f;

    private const int CloudKinds = 5;
    private const float CloudFieldHalfWidth = 250;

    public static SceneObject Build(Sky sky)
    {
        SceneObject root = new("Backdrop");
        AddSky(root, sky);
        AddClouds(root, sky);
        AddSkyline(root, sky);
        AddMist(root, sky);
        AddSea(root, sky);
        return root;
    }

    private static void AddSky(SceneObject root, Sky sky)
    {
        SceneObject air = root.AddChild("Sky");
        Place(air.AddComponent(new HorizonGradient(sky.Air, 1)), FarLayer, 0);
        Place(air.AddComponent(new SkyLight(sky)), FarLayer, 1);
    }

    private static void AddClouds(SceneObject root, Sky sky)
    {
        SceneObject clouds = root.AddChild("Clouds", new Vector2(0, SeaLevel));
        clouds.AddComponent(new Parallax(0.8f, 0.75f));
        AddCloudLayer(clouds, sky, isHigh: true);
        AddCloudLayer(clouds, sky, isHigh: false);
    }

    /// <summary>Two fields side by side that follow each other round, so that there is never a gap.</summary>
    private static void AddCloudLayer(SceneObject clouds, Sky sky, bool isHigh)
    {
        CloudSprite[] kinds = new CloudSprite[CloudKinds];
        for (int i = 0; i < CloudKinds; i++)
        {
            kinds[i] = isHigh
                ? new CloudSprite(i + 1, sky.CloudShade, sky.CloudEdge)
                : new CloudSprite(i + 50, Colour.Lerp(sky.Veil, sky.CloudEdge, 0.3f), sky.Veil);
        }

        Random random = new(isHigh ? 3 : 8);
        foreach (float side in (ReadOnlySpan<float>)[-1, 1])
        {
            SceneObject field = clouds.AddChild(isHigh ? "HighClouds" : "Veils", new Vector2(side * CloudFieldHalfWidth, 0));
            field.AddComponent(new Drift(isHigh ? 0.35f : 0.18f, 2 * CloudFieldHalfWidth));
            for (float x = -CloudFieldHalfWidth; x < CloudFieldHalfWidth; x += isHigh ? 3.2f : 5)
                AddCloud(field, x, kinds[random.Next(CloudKinds)], isHigh, random);
        }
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

    private static void AddSkyline(SceneObject root, Sky sky)
    {
        SceneObject city = root.AddChild("BackgroundCity", new Vector2(0, SeaLevel));
        city.AddComponent(new Parallax(0.6f, 0.6f));
        Colour faint = Colour.Lerp(sky.Skyline, sky.Mist, 0.4f);
        AddSkylinePart(city, "CityFar", -24, 1.35f, faint, 20);
        AddSkylinePart(city, "CityFar", -66, 1.1f, faint, 20);
        AddSkylinePart(city, "CityFar", 22, 1.2f, faint, 20);
        AddSkylinePart(city, "CityNear", -42, 1.3f, sky.Skyline, 21);
        AddSkylinePart(city, "CityNear", -9, 1.2f, sky.Skyline, 21);
        AddSkylinePart(city, "CityNear", 21, 1.4f, sky.Skyline, 21);

        SceneObject haze = root.AddChild("Haze");
        Gradient colours = new(sky.Mist.WithAlpha(0.75f), sky.Mist.WithAlpha(0));
        Place(haze.AddComponent(new HorizonGradient(colours, 0.3f)), FarLayer, 30);
    }

    private static void AddSkylinePart(SceneObject city, string picture, float x, float scale, Colour tint, int order)
    {
        SceneObject part = city.AddChild(picture, new Vector2(x, -SkylineGroundInM * scale));
        part.Transform.LocalScale = new Vector3(scale, scale, 1);
        SpriteRenderer renderer = part.AddComponent(new SpriteRenderer(SpriteFiles.Load($"Seascape/{picture}", Vector2.Zero)) { Tint = tint });
        Place(renderer, FarLayer, order);
        Place(part.AddComponent(new WaterMirror(renderer, 0.5f)), SeaLayer, MirrorOrder - 1);
    }

    private static void AddMist(SceneObject root, Sky sky)
    {
        SceneObject mist = root.AddChild("Mist", new Vector2(0, SeaLevel));
        mist.AddComponent(new Parallax(0.5f, 0.6f));
        SoftSprite bank = new(SoftShape.Glow, new Vector2(46, 3.4f));
        for (int i = 0; i < 8; i++)
        {
            SceneObject part = mist.AddChild("MistBank", new Vector2(-120 + 31 * i, 0.3f + 0.5f * (i % 3)));
            part.AddComponent(new Drift(0.25f + 0.1f * (i % 4), 124));
            Place(part.AddComponent(new SpriteRenderer(bank) { Tint = sky.Mist.WithAlpha(0.4f) }), FarLayer, 31);
        }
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

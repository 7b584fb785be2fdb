using System.Numerics;
using Ironwake.Content.Layouts.Backdrops;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Drawing.Particles;
using Ironwake.Engine.Drawing.Pictures;

namespace Ironwake.Content.Layouts.Seascape;

/// <summary>The two cruisers of the seascape, with guns, lights, smoke and mirror image.</summary>
internal static class Ships
{
    public static readonly Colour Silhouette = Colour.FromHex("#07070d");

    private static readonly ParticleSettings FunnelSmoke = new()
    {
        IsLooping = true,
        PlaysWhenEnabled = true,
        RatePerS = 7,
        Shape = EmissionShape.Cone,
        RadiusInM = 0.15f,
        DirectionInDegrees = 62,
        SpreadInDegrees = 16,
        LifetimeInS = new ValueRange(7, 11),
        SpeedInMPerS = new ValueRange(0.7f, 1.1f),
        SizeInM = new ValueRange(0.5f, 0.8f),
        SizeOverLifetime = new Curve(0.6f, 4.5f),
        RotationInDegrees = new ValueRange(0, 360),
        SpinInDegreesPerS = new ValueRange(-14, 14),
        Colour = Colour.FromHex("#1c1622").WithAlpha(0.34f),
        OtherColour = Colour.FromHex("#33242c").WithAlpha(0.26f),
        ColourOverLifetime = new Gradient(
            new GradientKey(0, Colour.White.WithAlpha(0)), new GradientKey(0.08f, Colour.White),
            new GradientKey(1, Colour.White.WithAlpha(0))),
        NoiseInMPerS = 0.25f,
        NoiseFrequency = 0.2f,
        Picture = SoftShape.Smoke,
    };

    public static SceneObject BuildTrident(Vector2 place)
    {
        SceneObject ship = BuildHull("Trident", place, new Vector2(0.4907f, 0.0523f));
        AddGun(ship, new Vector2(7.5f, 2.62f), 1.15f, 9);
        AddGun(ship, new Vector2(9.6f, 2.75f), 0.85f, 14);
        AddGun(ship, new Vector2(-6.6f, 2.06f), 0.95f, 24);
        AddGun(ship, new Vector2(-8.4f, 2.06f), 0.8f, 36);
        AddSmoke(ship, new Vector2(3.4f, 4.15f), 1);
        AddSmoke(ship, new Vector2(4.6f, 3.9f), 2);
        ship.AddComponent(new Lamps(
        [
            new(new(-0.6f, 4.72f), 5, 0.27f), new(new(-0.75f, 4.1f), 6, 0.3f), new(new(-2.1f, 3.2f), 4, 0.32f),
            new(new(1.5f, 3.25f), 3, 0.32f), new(new(-2.5f, 2.6f), 5, 0.4f), new(new(-5.1f, 2.4f), 4, 0.36f),
            new(new(-6.2f, 1.2f), 8, 0.72f), new(new(1.4f, 1.25f), 7, 0.72f),
        ]));
        return ship;
    }

    public static SceneObject BuildRaptor(Vector2 place)
    {
        SceneObject ship = BuildHull("Raptor", place, new Vector2(0.4905f, 0.0506f));
        ship.Transform.LocalRotation = new Rotation(0, IsMirrored: true);
        AddGun(ship, new Vector2(5.5f, 2.3f), 1.1f, 12);
        AddGun(ship, new Vector2(7.7f, 2.4f), 1, 18);
        AddGun(ship, new Vector2(-7.9f, 2.2f), 0.95f, 30);
        AddSmoke(ship, new Vector2(-1.3f, 4), 3);
        AddSmoke(ship, new Vector2(-2.5f, 3.75f), 4);
        ship.AddComponent(new Lamps(
        [
            new(new(0.9f, 5.25f), 4, 0.27f), new(new(0.75f, 4.3f), 5, 0.3f), new(new(0.6f, 3.3f), 6, 0.33f),
            new(new(0.4f, 2.5f), 7, 0.4f), new(new(-3.4f, 2.25f), 7, 0.42f), new(new(-6.5f, 2.55f), 4, 0.4f),
            new(new(-7.2f, 1.2f), 8, 0.72f), new(new(1.8f, 1.2f), 8, 0.72f),
        ]));
        return ship;
    }

    private static SceneObject BuildHull(string name, Vector2 place, Vector2 pivot)
    {
        SceneObject ship = new(name);
        ship.Transform.LocalPosition = new Vector3(place, 0);
        ship.AddComponent(new Rocking(0.35f, 7.5f, place.X));
        AddPicture(ship, SpriteFiles.Load($"Seascape/{name}", pivot), 0);
        return ship;
    }

    private static void AddGun(SceneObject ship, Vector2 place, float size, float elevation)
    {
        SceneObject gun = ship.AddChild("Gun", place);
        gun.Transform.LocalScale = new Vector3(size, size, 1);
        AddPicture(gun, SpriteFiles.Load("Seascape/Turret", new Vector2(0.48f, 0.0294f)), 2);

        SceneObject barrels = gun.AddChild("Barrels", new Vector2(0.2f, 0.42f));
        barrels.Transform.LocalRotation = new Rotation(elevation);
        barrels.AddComponent(new Rocking(4, 9 + elevation / 5, place.X));
        AddPicture(barrels, SpriteFiles.Load("Seascape/Barrels", new Vector2(0, 0.4444f)), 1);
    }

    private static void AddPicture(SceneObject carrier, Sprite sprite, int order)
    {
        SpriteRenderer renderer = carrier.AddComponent(new SpriteRenderer(sprite) { Tint = Silhouette, SortingOrder = order });
        carrier.AddComponent(new WaterMirror(renderer, 0.62f)
        {
            SortingLayer = Backdrop.SeaLayer,
            SortingOrder = Backdrop.MirrorOrder,
        });
    }

    private static void AddSmoke(SceneObject ship, Vector2 place, uint seed)
    {
        SceneObject funnel = ship.AddChild("Smoke", place);
        funnel.AddComponent(new ParticleSystem(FunnelSmoke) { RandomSeed = seed, SortingOrder = -1 });
    }
}

using System.Numerics;
using Ironwake.Content.Layouts.Backdrops;
using Ironwake.Content.Recipes.Hulls;
using Ironwake.Cruisers.Slots;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Drawing.Particles;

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

    public static SceneObject BuildTrident(Vector2 place) => Build("Trident", place, new Vector2(-0.6f, 5.6f));

    public static SceneObject BuildRaptor(Vector2 place)
    {
        SceneObject ship = Build("Raptor", place, new Vector2(-1, 5.9f), new Vector2(-3.7f, 5.6f));
        ship.Transform.LocalRotation = new Rotation(0, IsMirrored: true);
        return ship;
    }

    private static SceneObject Build(string name, Vector2 place, params ReadOnlySpan<Vector2> funnels)
    {
        SceneObject ship = new(name);
        ship.Transform.LocalPosition = new Vector3(place, 0);
        ship.AddComponent(new Rocking(0.35f, 7.5f, place.X));

        HullRow row = ContentRows.Read<HullRow>(HullContent.Folder, name);
        HullLook look = new(row);
        SceneObject hull = ship.AddChild("Hull", new Vector2(0, row.YAdjustmentInM - Backdrop.SeaLevel));
        AddPicture(hull, look.Silhouette, 0);
        HullRecipe.AddLights(hull, row, look);

        foreach (SlotSettings slot in row.Slots.Where(slot => slot.Type is SlotType.Deck or SlotType.Platform))
            AddGun(ship, new Vector2(slot.XInM, slot.YInM), slot.Type == SlotType.Deck ? 0.8f : 1.15f, 8 + 2 * slot.Index);
        for (int i = 0; i < funnels.Length; i++)
            AddSmoke(ship, funnels[i], (uint)i + 1);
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

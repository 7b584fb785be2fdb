using System.Numerics;
using Ironwake.Cruisers;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Drawing.Particles;
using Ironwake.Utils;

namespace Ironwake.Content.Recipes.Hulls;

/// <summary>Builds the fog that can hide a cruiser: a veil for one's own, a bank for the enemy's.</summary>
internal static class FogRecipe
{
    private const float RenewalTimeInS = 5.6f;

    // It reaches a little beyond what it hides.
    private static readonly Vector2 Margin = new(2, 1);

    /// <summary>Puffs at the rim of a bank still hide what happens so far outside of it, to both sides together.</summary>
    private static readonly Vector2 Rim = new(3, 3);

    /// <summary>How much of the sky's light the darkest puffs get.</summary>
    private static readonly Colour Shade = Colour.FromHex("#847f9c");

    /// <summary>Nothing is seen through this.</summary>
    private static readonly Sheet Bank = new(PuffsPerSquareM: 0.8f, Alpha: 0.45f, SortingLayers.FOG);

    /// <summary>Wide, soft puffs behind the hull. They are most of the player's own fog, which must hide nothing.</summary>
    private static readonly Sheet Haze = new(PuffsPerSquareM: 0.12f, Alpha: 0.2f, SortingLayers.HULLS - 1, PuffScale: 2);

    /// <summary>The little that drifts before the player's hull.</summary>
    private static readonly Sheet Wisps = new(PuffsPerSquareM: 0.12f, Alpha: 0.07f, SortingLayers.EFFECTS);

    private static readonly ParticleSettings Puffs = new()
    {
        IsLooping = true,
        PlaysWhenEnabled = true,
        BurstCount = 1,
        Shape = EmissionShape.Box,
        LifetimeInS = new ValueRange(6, 9),
        SpeedInMPerS = new ValueRange(0, 0.3f),
        SizeInM = new ValueRange(2.5f, 5.5f),
        SizeOverLifetime = new Curve(0.8f, 1.2f),
        RotationInDegrees = new ValueRange(0, 360),
        SpinInDegreesPerS = new ValueRange(-6, 6),
        ColourOverLifetime = new Gradient(
            new GradientKey(0, Colour.White.WithAlpha(0)), new GradientKey(0.2f, Colour.White),
            new GradientKey(0.8f, Colour.White), new GradientKey(1, Colour.White.WithAlpha(0))),
        NoiseInMPerS = 0.3f,
        NoiseFrequency = 0.15f,
        Picture = SoftShape.Smoke,
    };

    /// <param name="banks">What there is to hide, in the hull's own frame.</param>
    public static FogOfWar Build(IReadOnlyList<Rect> banks)
    {
        SceneObject fog = new("Fog");
        SceneObject weakFog = fog.AddChild("WeakFog");
        SceneObject strongFog = fog.AddChild("StrongFog");
        foreach (Rect bank in banks)
        {
            AddPuffs(weakFog, bank, Haze);
            AddPuffs(weakFog, bank, Wisps);
            AddPuffs(strongFog, bank, Haze);
            AddPuffs(strongFog, bank, Bank);
        }

        fog.IsActive = false;
        return fog.AddComponent(new FogOfWar(weakFog, strongFog) { Areas = [.. banks.Select(bank => Rect.FromCentre(bank.Centre, bank.Size + Margin + Rim))] });
    }

    private static void AddPuffs(SceneObject fog, Rect bank, Sheet sheet)
    {
        Vector2 size = bank.Size + Margin;
        float count = sheet.PuffsPerSquareM * size.X * size.Y;
        ParticleSettings settings = Puffs with
        {
            RatePerS = count / RenewalTimeInS,
            Bursts = [new ParticleBurst(0, (int)count)],
            SizeMultiplier = sheet.PuffScale,
            BoxWidthInM = size.X,
            BoxHeightInM = size.Y,
            Colour = Shade.WithAlpha(sheet.Alpha),
            OtherColour = Colour.White.WithAlpha(sheet.Alpha),
        };
        fog.AddChild("Bank", bank.Centre).AddComponent(new ParticleSystem(settings) { SortingLayer = sheet.SortingLayer });
    }

    /// <param name="PuffsPerSquareM">A large hull gets more puffs, so that every fog is as thick.</param>
    /// <param name="Alpha">Of a single puff; many lie over each other.</param>
    private sealed record Sheet(float PuffsPerSquareM, float Alpha, int SortingLayer, float PuffScale = 1);
}

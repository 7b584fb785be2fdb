using System.Numerics;
using Ironwake.Cruisers.Fog;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Drawing.Particles;
using Ironwake.Utils;

namespace Ironwake.Content.Recipes.Hulls;

/// <summary>Builds the fog that can hide a cruiser: a veil for one's own, a bank for the enemy's.</summary>
internal static class FogRecipe
{
    private const float BankAlpha = 0.42f;
    private const float VeilAlpha = 0.1f;

    // A large hull gets more puffs, so that every bank is as thick.
    private const float PuffsPerSquareM = 0.5f;
    private const float RenewalTimeInS = 5.6f;

    // It reaches a little beyond what it hides.
    private static readonly Vector2 Margin = new(2, 1);

    private static readonly ParticleSettings Puffs = new()
    {
        IsLooping = true,
        PlaysWhenEnabled = true,
        BurstCount = 1,
        Shape = EmissionShape.Box,
        LifetimeInS = new ValueRange(6, 9),
        SpeedInMPerS = new ValueRange(0, 0.3f),
        SizeInM = new ValueRange(3, 8),
        SizeOverLifetime = new Curve(0.8f, 1.2f),
        RotationInDegrees = new ValueRange(0, 360),
        SpinInDegreesPerS = new ValueRange(-6, 6),
        Colour = Colour.FromHex("#8d7d92"),
        OtherColour = Colour.FromHex("#e2cdc6"),
        ColourOverLifetime = new Gradient(
            new GradientKey(0, Colour.White.WithAlpha(0)), new GradientKey(0.2f, Colour.White),
            new GradientKey(0.8f, Colour.White), new GradientKey(1, Colour.White.WithAlpha(0))),
        NoiseInMPerS = 0.3f,
        NoiseFrequency = 0.15f,
        Picture = SoftShape.Smoke,
    };

    /// <param name="banks">What there is to hide, in the hull's own frame.</param>
    public static SceneObject Build(IReadOnlyList<Rect> banks)
    {
        SceneObject fog = new("Fog");
        SceneObject weakFog = fog.AddChild("WeakFog");
        SceneObject strongFog = fog.AddChild("StrongFog");
        foreach (Rect bank in banks)
        {
            AddPuffs(weakFog, bank, VeilAlpha);
            AddPuffs(strongFog, bank, BankAlpha);
        }

        fog.AddComponent(new FogOfWar(weakFog, strongFog));
        fog.IsActive = false;
        return fog;
    }

    private static void AddPuffs(SceneObject fog, Rect bank, float alpha)
    {
        Vector2 size = bank.Size + Margin;
        float count = PuffsPerSquareM * size.X * size.Y;
        ParticleSettings settings = Puffs with
        {
            RatePerS = count / RenewalTimeInS,
            Bursts = [new ParticleBurst(0, (int)count)],
            BoxWidthInM = size.X,
            BoxHeightInM = size.Y,
            Colour = Puffs.Colour.WithAlpha(alpha),
            OtherColour = Puffs.OtherColour!.Value.WithAlpha(alpha),
        };
        fog.AddChild("Bank", bank.Centre).AddComponent(new ParticleSystem(settings) { SortingLayer = SortingLayers.FOG });
    }
}

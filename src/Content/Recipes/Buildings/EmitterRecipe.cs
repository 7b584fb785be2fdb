/*
 * Turns the emitter rows of a working building into particle systems, and makes the coin burst of
 * a credit generator. AddEmitters gathers the emitters and the start sound under one child, so a
 * caller starts or stops the lot through that child's IsActive. Describe picks the particle
 * settings for a row's look, and Create wraps them in a system on the buildings' layer.
 */
using Ironwake.Content.Recipes.Effects;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Drawing.Particles;
using Ironwake.Utils;

namespace Ironwake.Content.Recipes.Buildings;

/// <summary>Builds the steam, sparks and light of working buildings.</summary>
internal static class EmitterRecipe
{
    /// <summary>
    /// One above the order that LightRecipe gives lights.
    /// </summary>
    private const int EmitterOrder = 6;

    private static readonly Gradient FadeInAndOut = Fades.InAndOut(fullAt: 0.2f);

    /// <summary>
    /// Base that each look copies and overrides. The cap of 24 leaves room for them: steam holds
    /// about 4 × 2.6 ≈ 10 puffs at once, motes about 6 × 2.2 ≈ 13.
    /// </summary>
    private static readonly ParticleSettings Steady = new()
    {
        IsLooping = true, PlaysWhenEnabled = true, MaxParticles = 24, Shape = EmissionShape.Cone, Blend = BlendMode.Additive,
    };

    /// <summary>Puts the emitters and the start sound of a row on one object, which begins inactive.</summary>
    public static SceneObject AddEmitters(this SceneObject building, string name, WorkingBuildingRow row)
    {
        SceneObject emitters = building.AddChild(name);
        // Switched off before the children are added, because they play as soon as they are
        // enabled. The caller has to activate the returned object.
        emitters.IsActive = false;
        // Rows measure from the foot, objects from the building's own position. With a picture 2 m
        // high and the usual foot, a row's (0.5, 1.5) becomes (0.5, 0.5).
        foreach (EmitterRow emitter in row.Emitters)
            emitters.AddChild(emitter.Look.ToString(), row.FindPlace(emitter.XInM, emitter.YInM)).AddComponent(Create(Describe(emitter)));
        if (row.StartSound is { } sound)
            emitters.AddSoundWhenShown(sound);

        return emitters;
    }

    /// <summary>Throws up as many coins as it is told to emit.</summary>
    public static ParticleSystem CreateCoins()
    {
        ParticleSystem coins = Create(new ParticleSettings
        {
            Shape = EmissionShape.Cone, SpreadInDegrees = 44, LifetimeInS = new ValueRange(0.9f, 1.4f), SpeedInMPerS = new ValueRange(2.2f, 4),
            GravityScale = 0.5f, SizeInM = 0.2f, SpinInDegreesPerS = new ValueRange(-400, 400), Colour = EffectColours.Yellow,
            ColourOverLifetime = FadeInAndOut,
        });
        coins.Sprite = Pictures.Find("Buildings/Coin");
        return coins;
    }

    private static ParticleSystem Create(ParticleSettings settings) =>
        new(settings) { SortingLayer = SortingLayers.BUILDINGS, SortingOrder = EmitterOrder };

    /// <summary>
    /// SizeInM means something else for each look: steam and rings scale it over their life, motes
    /// take it as the radius they start within, and sparks ignore it. Steam blends normally instead
    /// of adding light, and rings move along with their building. A look without a case here throws
    /// when the template is built.
    /// </summary>
    private static ParticleSettings Describe(EmitterRow row) => row.Look switch
    {
        EmitterLook.Steam => Steady with
        {
            RatePerS = 4, LifetimeInS = new ValueRange(1.8f, 2.6f), SpeedInMPerS = 0.45f, NoiseInMPerS = 0.15f, SizeInM = row.SizeInM,
            SizeOverLifetime = new Curve(0.25f, 1.4f), RotationInDegrees = new ValueRange(0, 360), Picture = SoftShape.Smoke,
            Colour = row.Colour.WithAlpha(0.3f), ColourOverLifetime = FadeInAndOut, Blend = BlendMode.Normal,
        },
        EmitterLook.Sparks => Steady with
        {
            DurationInS = 1.3f, Bursts = [new ParticleBurst(0, 7), new ParticleBurst(0.2f, 4), new ParticleBurst(0.75f, 6)],
            SpreadInDegrees = 160, LifetimeInS = new ValueRange(0.3f, 0.6f), SpeedInMPerS = new ValueRange(0.6f, 1.6f), GravityScale = 0.45f,
            SizeInM = 0.13f, StretchInS = 0.06f, Picture = SoftShape.Spark, Colour = row.Colour, OtherColour = EffectColours.Orange,
            ColourOverLifetime = Gradient.FadeOut,
        },
        EmitterLook.Motes => Steady with
        {
            RatePerS = 6, Shape = EmissionShape.Circle, RadiusInM = row.SizeInM, LifetimeInS = new ValueRange(1.2f, 2.2f),
            VerticalVelocityInMPerS = 0.4f, NoiseInMPerS = 0.15f, SizeInM = new ValueRange(0.14f, 0.26f), Picture = SoftShape.Spark,
            Colour = row.Colour, ColourOverLifetime = FadeInAndOut,
        },
        EmitterLook.Pulse => Steady with
        {
            RatePerS = 0.8f, LifetimeInS = 2.2f, SizeInM = row.SizeInM, SizeOverLifetime = new Curve(0.05f, 1), Picture = SoftShape.Ring,
            Colour = row.Colour.WithAlpha(0.6f), ColourOverLifetime = Gradient.FadeOut, IsInWorldSpace = false,
        },
        _ => throw new ArgumentOutOfRangeException(nameof(row), row.Look, null),
    };
}

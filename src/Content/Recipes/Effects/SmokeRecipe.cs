using System.Numerics;
using Ironwake.Effects;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Drawing.Particles;
using Ironwake.Utils;

namespace Ironwake.Content.Recipes.Effects;

/// <summary>
/// Gives ships, buildings and aircraft the smoke of their damage. The strengths multiply the sizes here by a twentieth
/// to a quarter.
/// </summary>
public static class SmokeRecipe
{
    private static readonly ParticleSettings Common = new()
    {
        IsLooping = true,
        DurationInS = 2,
        MaxParticles = 600,
        Shape = EmissionShape.Cone,
        SpreadInDegrees = 20,
        NoiseFrequency = 0.3f,
        RotationInDegrees = new ValueRange(0, 360),
        SpinInDegreesPerS = new ValueRange(-15, 15),
        Colour = EffectColours.Soot.WithAlpha(0.3f),
        ColourOverLifetime = Fades.InAndOut(fullAt: 0.06f),
        Picture = SoftShape.Billow,
    };

    private static readonly ParticleSettings Ship = Common with
    {
        Bursts = [.. Enumerable.Range(0, 8).Select(i => new ParticleBurst(i * 0.25f, 2))],
        SizeInM = new ValueRange(3.2f, 5),
        SizeOverLifetime = new Curve(0.6f, 2.6f),
    };

    private static readonly ParticleSettings Building = Common with
    {
        RatePerS = 9,
        RadiusInM = 0.12f,
        SizeInM = new ValueRange(4, 6),
        SizeOverLifetime = new Curve(0.7f, 2.4f),
    };

    /// <summary>A flying thing leaves so many puffs in each metre that one alone is hardly seen.</summary>
    private static readonly ParticleSettings Aircraft = Common with
    {
        SpeedInMPerS = new ValueRange(0, 0.3f),
        SizeInM = new ValueRange(3.5f, 5.5f),
        SizeOverLifetime = new Curve(0.5f, 2.2f),
        Colour = EffectColours.Soot.WithAlpha(0.22f),
    };

    public static void AddShipSmoke(this SceneObject ship, Vector2 place) => ship.AddSmoke(place, Ship, new SmokeShip());

    public static void AddBuildingSmoke(this SceneObject building, Vector2 place) =>
        building.AddSmoke(place, Building, new SmokeBuilding());

    public static void AddAircraftSmoke(this SceneObject aircraft, Vector2 place) =>
        aircraft.AddSmoke(place, Aircraft, new SmokeAircraft());

    private static void AddSmoke(this SceneObject carrier, Vector2 place, ParticleSettings look, Smoke smoke)
    {
        SceneObject chimney = carrier.AddChild("Smoke", place);
        chimney.AddComponent(new ParticleSystem(look) { SortingLayer = SortingLayers.EFFECTS });
        chimney.AddComponent(smoke);
        chimney.AddComponent(new SmokeInitialiser());
    }
}

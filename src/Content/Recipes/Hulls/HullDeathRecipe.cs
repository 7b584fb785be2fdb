using System.Numerics;
using Ironwake.Content.Recipes.Effects;
using Ironwake.Effects.Explosions;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Drawing.Particles;
using Ironwake.Utils;

namespace Ironwake.Content.Recipes.Hulls;

/// <summary>Builds the end of a cruiser: explosions from stern to bow, and a wreck that settles by the stern.</summary>
internal static class HullDeathRecipe
{
    private const int NumOfBlasts = 5;
    private const float TimeBetweenBlastsInS = 0.35f;
    private const float BlastHeightInM = 2;
    private const float BlastScale = 1.8f;
    private const float BurningShareOfLength = 0.7f;

    /// <summary>The smoke over what is left, until the fires have gone out.</summary>
    private static readonly ParticleSettings BurningWreck = EffectLooks.SmokeColumn with
    {
        IsLooping = false,
        DurationInS = 25,
        RatePerS = 12,
        RadiusInM = 1.5f,
        SizeMultiplier = 2.2f,
    };

    /// <summary>Magazines that go up while the wreck sinks: where, in lengths from its middle, and when.</summary>
    private static readonly (float Place, float TimeInS)[] LateBlasts = [(0.2f, 3), (-0.15f, 4.3f), (0.4f, 5.9f), (0.05f, 6.3f)];

    /// <summary>Flames behind the wreck, against which it stands out.</summary>
    private static readonly ParticleSettings Flames = EffectLooks.Fire with
    {
        DurationInS = 14,
        Bursts = [],
        RatePerS = 150,
        Drag = 1,
        StretchInS = 0.5f,
        NoiseInMPerS = 0.6f,
        Colour = Colour.FromHex("#ffb070").WithAlpha(0.75f),
        Shape = EmissionShape.Box,
        BoxHeightInM = 0.6f,
        SpeedInMPerS = new ValueRange(0.5f, 4),
        VerticalVelocityInMPerS = 1.8f,
        LifetimeInS = new ValueRange(0.6f, 1.3f),
        SizeInM = new ValueRange(0.6f, 1.5f),
        SizeOverLifetime = new Curve(new Vector2(0, 0.5f), new Vector2(0.2f, 1), new Vector2(1, 0.3f)),
    };

    public static SceneObject Build(string name, HullRow row, HullLook look)
    {
        SceneObject death = new($"{name}Death");

        SceneObject wreck = death.AddChild("Wreck");
        SpriteRenderer wreckRenderer = HullRecipe.AddPicture(wreck, look);
        SpriteRenderer paintwork = HullRecipe.AddPaintwork(wreck);
        wreck.AddComponent(new Settling());

        float length = look.Silhouette.Size.X * BurningShareOfLength;
        float height = row.FindPlace(0, BlastHeightInM).Y;
        death.AddChild("Fires", new Vector2(length * 0.1f, height)).AddParticles(BurningWreck);
        for (int i = 0; i < NumOfBlasts; i++)
        {
            float x = float.Lerp(-length / 2, length / 2, (float)i / (NumOfBlasts - 1));
            AddBlast(death, new Vector2(x, height), i * TimeBetweenBlastsInS);
        }

        foreach ((float place, float time) in LateBlasts)
            AddBlast(death, new Vector2(place * length, height), time);

        wreck.AddChild("Flames", new Vector2(0, height)).AddParticles(Flames with { BoxWidthInM = length }, SortingLayers.HULLS - 1);

        death.AddChild("Noise").AddSoundWhenShown("Deaths/cruiser");
        death.AddComponent(new CruiserDeathExplosion
        {
            WreckRenderers = [wreckRenderer, paintwork],
            Wrecks = BodykitRecipe.FindWrecks(row.HullType),
        });
        return death;
    }

    private static void AddBlast(SceneObject death, Vector2 place, float delay)
    {
        SceneObject blast = death.AddChild("Blast", place);
        blast.Transform.LocalScale = new Vector3(BlastScale, BlastScale, 1);
        ReadOnlySpan<ParticleSettings> parts =
            [EffectLooks.Flash, EffectLooks.BlastSmoke, EffectLooks.Fire, EffectLooks.Shockwave, EffectLooks.Sparks];
        foreach (ParticleSettings part in parts)
            blast.AddChild("Part").AddParticles(Delay(part, delay));
    }

    private static ParticleSettings Delay(ParticleSettings settings, float delay) => settings with
    {
        DurationInS = settings.DurationInS + delay,
        Bursts = [.. settings.Bursts.Select(burst => burst with { AtInS = burst.AtInS + delay })],
    };
}

using System.Text.Json.Serialization;
using Ironwake.Engine.Drawing;
using Ironwake.Projectiles;

namespace Ironwake.Content.Recipes.Projectiles;

/// <summary>A projectile as its row describes it.</summary>
public sealed record ProjectileRow : IJsonOnDeserialized
{
    public required ProjectileSettings Settings { get; init; }

    /// <summary>What weapons usually give it. Their own rows say how much it hurts.</summary>
    public required ProjectileStats Stats { get; init; }

    /// <summary>Of the circle that hits.</summary>
    public required float RadiusInM { get; init; }

    /// <summary>The black body: folder and name of its picture. Bullets are light alone.</summary>
    public string? Picture { get; init; }

    public required GlowLook Glow { get; init; }

    public required TrailLook Trail { get; init; }

    /// <summary>The jet behind missiles and rockets; its length in metres.</summary>
    public float FlameLengthInM { get; init; }

    /// <summary>How thick the smoke behind missiles and rockets is; 1 is usual.</summary>
    public float Smoke { get; init; }

    /// <summary>How much it takes to shoot a missile or rocket down.</summary>
    public float MaxHealth { get; init; }

    void IJsonOnDeserialized.OnDeserialized() => RowFaults.RequirePositive(RadiusInM, "radiusInM");
}

/// <summary>The light around a projectile.</summary>
public sealed record GlowLook(float SizeInM, Colour Colour);

/// <summary>The line of light that a projectile draws.</summary>
/// <param name="TimeInS">How long each piece of it stays.</param>
/// <param name="Colour">At the projectile; behind it the trail has the colour of its side.</param>
public sealed record TrailLook(float TimeInS, float WidthInM, Colour Colour)
{
    private const float TingedFrom = 0.12f;
    private const float FadingFrom = 0.55f;

    internal Gradient OwnColours => field ??= Tinge(SideLooks.Own);
    internal Gradient EnemyColours => field ??= Tinge(SideLooks.Enemy);

    private Gradient Tinge(Colour side) => new(
        new GradientKey(0, Colour.WithAlpha(1)), new GradientKey(TingedFrom, side), new GradientKey(FadingFrom, side.WithAlpha(Colour.A)),
        new GradientKey(1, side.WithAlpha(0)));
}

namespace Ironwake.Data.Static;

/// <summary>
/// By what a kind of variant multiplies the values of a building or unit. Nothing means that the value stays.
/// </summary>
/// <param name="Name">The kind's name, which is also the key of its text.</param>
/// <param name="IconName">The picture of the kind; an exception for one building or unit has none of its own.</param>
public sealed record VariantTypeTemplate(string Name, string? IconName = null)
{
    public float? HealthMultiplier { get; init; }

    public float? HealthMultiplierBuilding { get; init; }

    public float? HealthMultiplierUnit { get; init; }

    public float? FireRateMultiplier { get; init; }

    public float? BurstFireRateMultiplier { get; init; }

    public float? RangeMultiplier { get; init; }

    public float? DamageMultiplier { get; init; }

    public float? BuildTimeMultiplier { get; init; }

    public float? BurstSizeMultiplier { get; init; }

    public float? AccuracyMultiplier { get; init; }

    /// <summary>Whether every shot goes where it is aimed.</summary>
    public bool PerfectAccuracy { get; init; }

    public float? ShieldRechargeRateMultiplier { get; init; }

    public float? ShieldHealthMultiplier { get; init; }

    /// <summary>Whether nothing harms it before it is complete.</summary>
    public bool ImmuneWhileBuilding { get; init; }

    /// <summary>The share of all damage that does no harm.</summary>
    public float? DamageReduction { get; init; }

    /// <summary>The share of blast damage that does no harm.</summary>
    public float? AoeDamageReduction { get; init; }

    /// <summary>How strongly a booster boosts.</summary>
    public float? BoostMultiplier { get; init; }

    public float? VelocityMultiplier { get; init; }

    public float? DronesProvidedMultiplier { get; init; }
}

namespace Ironwake.Data.Static;

/// <summary>The kinds of variant by name. The names are also keys of texts.</summary>
public static class VariantTypes
{
    public const string QuickBuild = "QuickBuild";
    public const string Robust = "Robust";
    public const string RapidFire = "RapidFire";
    public const string Overclocked = "Overclocked";
    public const string Damaging = "Damaging";
    public const string LongRange = "LongRange";
    public const string Sniper = "Sniper";
    public const string Refined = "Refined";
    public const string DoubleShot = "DoubleShot";
    public const string TripleShot = "TripleShot";
    public const string Hardened = "Hardened";
    public const string Ultra = "Ultra";

    /// <summary>A place in the catalogue that no variant takes yet.</summary>
    public const string Spare = "Spare";

    // Other names under which rules ask for some of the kinds above.
    public const string Striker = "Striker";
    public const string Power = "Power";
    public const string UltraHardened = "UltraHardened";
    public const string UltraRefined = "UltraRefined";
}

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

    public float? VfxScaleMultiplier { get; init; }

    public float? AccuracyMultiplier { get; init; }

    /// <summary>Whether every shot goes where it is aimed.</summary>
    public bool PerfectAccuracy { get; init; }

    public float? ShieldSizeMultiplier { get; init; }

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

/// <summary>Finds the variant that gives a building or unit a kind of change.</summary>
public static class VariantLookup
{
    /// <param name="buildablePrefabName">The template name of the building or unit.</param>
    /// <param name="variantType">One of <see cref="VariantTypes"/>.</param>
    public static bool TryGetVariantIndexForBuildable(
        string? buildablePrefabName, string? variantType, out int variantIndex)
    {
        variantIndex = VariantFeatureFlags.NoVariantIndex;
        if (string.IsNullOrWhiteSpace(buildablePrefabName) || string.IsNullOrWhiteSpace(variantType))
            return false;

        string type = GetCatalogueType(variantType.Trim());
        foreach (VariantData variant in StaticData.Variants)
        {
            if (variant.VariantNameStringKeyBase == type
                && variant.VariantCredits > 0
                && (VariantCatalog.MatchesBuilding(variant.Index, buildablePrefabName)
                    || VariantCatalog.MatchesUnit(variant.Index, buildablePrefabName)))
            {
                variantIndex = variant.Index;
                return true;
            }
        }
        return false;
    }

    /// <summary>The catalogue has one name for kinds that go by several.</summary>
    private static string GetCatalogueType(string variantType) => variantType.ToUpperInvariant() switch
    {
        "POWER" or "STRIKER" => VariantTypes.Damaging,
        "ULTRAREFINED" => VariantTypes.Refined,
        "ULTRAHARDENED" => VariantTypes.Hardened,
        _ => variantType,
    };
}

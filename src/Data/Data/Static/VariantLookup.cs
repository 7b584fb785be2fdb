namespace Ironwake.Data.Static;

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

using Ironwake.Data.Static;

namespace Ironwake.Gauntlet;

/// <summary>Which variants the cards of a Gauntlet run can have.</summary>
public static class GauntletVariantRules
{
    private static readonly string[] BuildStateVariants =
        [VariantTypes.QuickBuild, VariantTypes.Hardened, VariantTypes.UltraHardened];

    /// <summary>Whether a kind of variant is about the time under construction. Those are never dealt.</summary>
    public static bool IsBuildStateVariant(string? variantName) =>
        BuildStateVariants.Contains(variantName, StringComparer.OrdinalIgnoreCase);
}

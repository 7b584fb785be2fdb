using Ironwake.Data;
using Ironwake.Data.Static;
using Ironwake.Utils.Localisation;

namespace Ironwake.Gauntlet;

/// <summary>Names a variant, alone or in front of its building or unit.</summary>
public static class GauntletVariantDisplay
{
    public static string FormatItemName(string? itemName, int variantIndex) => Join(ResolveVariantLabel(variantIndex), itemName);

    public static string FormatItemName(string? itemName, string? variantNameKey) => Join(ResolveVariantLabel(variantNameKey), itemName);

    public static string FormatItemName(string? itemName, GauntletVariantType variant) => Join(ResolveVariantLabel(variant), itemName);

    public static string ResolveVariantLabel(int variantIndex) =>
        VariantCatalog.Exists(variantIndex) ? ResolveVariantLabel(StaticData.Variants[variantIndex].VariantNameStringKeyBase) : "";

    public static string ResolveVariantLabel(string? variantNameKey) =>
        string.IsNullOrEmpty(variantNameKey) ? "" : LocTableCache.GetCommon(variantNameKey, fallback: variantNameKey);

    public static string ResolveVariantLabel(GauntletVariantType variant) => variant switch
    {
        GauntletVariantType.None => "",
        GauntletVariantType.UltraRefined => ResolveVariantLabel("Refined"),
        _ => ResolveVariantLabel(variant.ToString()),
    };

    private static string Join(string label, string? itemName) => $"{label} {itemName}".Trim();
}

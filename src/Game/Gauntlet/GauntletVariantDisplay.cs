using System.Globalization;
using Ironwake.Data;
using Ironwake.Data.Static;
using Ironwake.Utils.Localisation;

namespace Ironwake.Gauntlet;

/// <summary>Names a variant, alone or together with its building or unit.</summary>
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

    // The order is the language's: a German adjective in front would have to agree with its noun.
    private static string Join(string label, string? itemName) => label.Length == 0 || string.IsNullOrEmpty(itemName)
        ? $"{label}{itemName}"
        : string.Format(CultureInfo.InvariantCulture, LocTableCache.GetCommon("VariantAndItem", "{0} {1}"), label, itemName);
}

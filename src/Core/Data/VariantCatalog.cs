using System.Diagnostics.CodeAnalysis;
using Ironwake.Buildables.Variants;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Interface;
using Ironwake.Utils.Localisation;

namespace Ironwake.Data;

/// <summary>
/// Answers what a variant changes. Everywhere a variant is known by its number in the catalogue. Before the display
/// catalogue is loaded only the parents are known.
/// </summary>
public static class VariantCatalog
{
    private const string OnlinePrefix = "PvP";
    private const string CopySuffix = "(Clone)";

    /// <summary>Whether the catalogue has a place of that number.</summary>
    public static bool Exists(int index) => index >= 0 && index < StaticData.Variants.Count;

    /// <summary>Whether that is the number of a variant that players can have.</summary>
    public static bool IsSelectable(int index) => Exists(index) && !StaticData.Variants[index].IsSpare;

    /// <summary>The display catalogue's entry, or else one that knows only the parent.</summary>
    public static bool TryGet(int index, [NotNullWhen(true)] out VariantDisplayEntry? entry)
    {
        entry = DisplayCatalogProvider.GetVariant(index);
        if (entry is null && LoadoutCatalogLookup.TryGetVariantParent(index, out ParentBuildable parent))
            entry = new VariantDisplayEntry(index, parent);
        return entry is not null;
    }

    public static StatVariant? GetStats(int index) => DisplayCatalogProvider.GetVariantStats(index);

    public static bool TryGetStats(int index, [NotNullWhen(true)] out StatVariant? stats) => (stats = GetStats(index)) is not null;

    public static bool HasStats(int index) => GetStats(index) is not null;

    /// <summary>The picture of the variant's kind.</summary>
    public static Sprite? GetSprite(int index) => DisplayCatalogProvider.GetVariant(index)?.Sprite;

    /// <summary>The building or unit that a variant changes.</summary>
    public static bool TryGetParent(int index, out ParentBuildable parent) =>
        DisplayCatalogProvider.TryGetVariantParent(index, out parent) || LoadoutCatalogLookup.TryGetVariantParent(index, out parent);

    public static bool IsUnitVariant(int index) => TryGetParent(index, out ParentBuildable parent) && parent.IsUnit();

    public static string? GetParentPrefabName(int index) => TryGetParent(index, out ParentBuildable parent) ? parent.ToString() : null;

    public static string? GetParentLocalizedName(int index)
    {
        if (GetParentPrefabName(index) is not { } name)
            return null;
        return IsUnitVariant(index)
            ? DisplayCatalogProvider.GetUnitLocalizedNameByPrefabName(name)
            : DisplayCatalogProvider.GetBuildingLocalizedNameByPrefabName(name);
    }

    public static Sprite? GetParentSprite(int index) => IsUnitVariant(index)
        ? DisplayCatalogProvider.GetUnitByPrefabName(GetParentPrefabName(index))?.Sprite
        : DisplayCatalogProvider.GetBuildingByPrefabName(GetParentPrefabName(index))?.Sprite;

    public static bool TryGetParentBuildingKey(ParentBuildable parent, [NotNullWhen(true)] out BuildingKey? key) =>
        TryFindKey(StaticPrefabKeys.Buildings.AllKeys, parent, out key);

    public static bool TryGetParentUnitKey(ParentBuildable parent, [NotNullWhen(true)] out UnitKey? key) =>
        TryFindKey(StaticPrefabKeys.Units.AllKeys, parent, out key);

    /// <summary>Whether a variant changes the building whose template has that name.</summary>
    public static bool MatchesBuilding(int index, string? prefabName) => !IsUnitVariant(index) && Matches(index, prefabName);

    /// <summary>Whether a variant changes the unit whose template has that name.</summary>
    public static bool MatchesUnit(int index, string? prefabName) => IsUnitVariant(index) && Matches(index, prefabName);

    /// <summary>The same for a name as online battles spell it.</summary>
    public static bool MatchesPvPBuilding(int index, string? prefabName) => Matches(index, prefabName, OnlinePrefix);

    /// <inheritdoc cref="MatchesPvPBuilding"/>
    public static bool MatchesPvPUnit(int index, string? prefabName) => MatchesPvPBuilding(index, prefabName);

    /// <summary>Shows a variant's icon and gives its texts. A number that is no variant's changes nothing.</summary>
    public static void ApplyVariantPresentation(int index, Image? icon, ref string name, ref string description)
    {
        if (!Exists(index))
            return;

        if (icon is not null)
        {
            icon.Sprite = GetSprite(index);
            icon.IsEnabled = icon.Sprite is not null;
        }

        VariantData variant = StaticData.Variants[index];
        name = LocTableCache.CommonTable.GetString(variant.VariantNameStringKeyBase);
        description = LocTableCache.CommonTable.GetString(variant.VariantDescriptionStringKeyBase);
    }

    private static bool TryFindKey<TKey>(IReadOnlyList<TKey> keys, ParentBuildable parent, [NotNullWhen(true)] out TKey? key)
        where TKey : PrefabKey =>
        (key = keys.FirstOrDefault(known => known.PrefabName == parent.ToString())) is not null;

    private static bool Matches(int index, string? prefabName, string prefix = "") =>
        prefabName is not null
        && GetParentPrefabName(index) is { } parent
        && prefabName.Replace(CopySuffix, "", StringComparison.OrdinalIgnoreCase).AsSpan().Trim()
            .Equals(prefix + parent, StringComparison.OrdinalIgnoreCase);
}

using System.Diagnostics.CodeAnalysis;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.UI.ScreensScene.ProfileScreen;

namespace Ironwake.Data;

/// <summary>Answers what a variant changes. Everywhere a variant is known by its number in the catalogue.</summary>
public static class VariantCatalog
{
    /// <summary>Stands for no variant.</summary>
    public const int NoVariantIndex = -1;

    private const ParentBuildable FirstUnit = ParentBuildable.Bomber;
    private const string IconFolder = "Assets/Resources_moved/Sprites/Variants/";
    private const string IconEnding = ".png";

    private static IReadOnlyDictionary<int, StatVariant> _stats = new Dictionary<int, StatVariant>();

    /// <summary>Whether the catalogue has a place of that number.</summary>
    public static bool Exists(int index) => index >= 0 && index < StaticData.Variants.Count;

    /// <summary>Whether that is the number of a variant that players can have.</summary>
    public static bool IsSelectable(int index) => Exists(index) && !StaticData.Variants[index].IsSpare;

    /// <summary>Takes what each variant changes, by its number. The content works it out from the values of the templates.</summary>
    public static void SetStats(IReadOnlyDictionary<int, StatVariant> stats) => _stats = stats;

    public static bool TryGetStats(int index, [NotNullWhen(true)] out StatVariant? stats) =>
        _stats.TryGetValue(index, out stats);

    /// <summary>The picture of the variant's kind.</summary>
    public static Sprite? GetSprite(int index) =>
        IsSelectable(index)
        && StaticData.GetVariantTemplate(StaticData.Variants[index].VariantNameStringKeyBase).IconName is { } iconName
        && GameHost.Current.Assets.TryLoad(IconFolder + iconName + IconEnding, out Sprite? icon)
            ? icon
            : null;

    /// <summary>The building or unit that a variant changes, if it exists.</summary>
    public static ParentBuildable? GetParent(int index) =>
        Exists(index) ? StaticData.Variants[index].Parent : null;

    public static bool IsUnitVariant(int index) => GetParent(index) >= FirstUnit;

    /// <summary>Whether a variant changes the building whose template has that name.</summary>
    public static bool MatchesBuilding(int index, string? prefabName) =>
        GetParent(index) is { } parent && parent < FirstUnit && IsNameOf(parent, prefabName);

    /// <summary>Whether a variant changes the unit whose template has that name.</summary>
    public static bool MatchesUnit(int index, string? prefabName) =>
        GetParent(index) is { } parent && parent >= FirstUnit && IsNameOf(parent, prefabName);

    public static BuildingKey? FindBuildingKey(ParentBuildable parent) =>
        StaticPrefabKeys.Buildings.AllKeys.FirstOrDefault(key => key.PrefabName == parent.ToString());

    public static UnitKey? FindUnitKey(ParentBuildable parent) =>
        StaticPrefabKeys.Units.AllKeys.FirstOrDefault(key => key.PrefabName == parent.ToString());

    private static bool IsNameOf(ParentBuildable parent, string? prefabName) =>
        prefabName is not null
        && prefabName.AsSpan().Trim().Equals(parent.ToString(), StringComparison.OrdinalIgnoreCase);
}

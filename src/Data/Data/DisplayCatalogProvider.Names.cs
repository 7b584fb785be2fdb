using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Utils.Localisation;

namespace Ironwake.Data;

// What the player reads as the name of a building, unit or hull. Something without a name has the empty one.
public static partial class DisplayCatalogProvider
{
    public static string GetBuildingLocalizedName(BuildingKey? key) =>
        GetBuildingLocalizedName(GetBuilding(key?.PrefabPath), key?.PrefabName);

    public static string GetBuildingLocalizedName(BuildableDisplayEntry? entry, string? prefabName, string? nameKeyFallback = null) =>
        Localise("Buildables/Buildings/", entry?.NameKey ?? nameKeyFallback, GetBuildingByPrefabName(prefabName)?.NameKey);

    public static string GetBuildingLocalizedNameByPrefabName(string? prefabName, string? nameKeyFallback = null) =>
        GetBuildingLocalizedName(GetBuildingByPrefabName(prefabName), prefabName, nameKeyFallback);

    public static string GetUnitLocalizedName(UnitKey? key) =>
        GetUnitLocalizedName(GetUnit(key?.PrefabPath), key?.PrefabName);

    public static string GetUnitLocalizedName(BuildableDisplayEntry? entry, string? prefabName, string? nameKeyFallback = null) =>
        Localise("Buildables/Units/", entry?.NameKey ?? nameKeyFallback, GetUnitByPrefabName(prefabName)?.NameKey);

    public static string GetUnitLocalizedNameByPrefabName(string? prefabName, string? nameKeyFallback = null) =>
        GetUnitLocalizedName(GetUnitByPrefabName(prefabName), prefabName, nameKeyFallback);

    public static string GetHullLocalizedName(HullKey? key) => GetHullLocalizedName(GetHull(key?.PrefabPath), key?.PrefabName);

    public static string GetHullLocalizedName(HullDisplayEntry? entry, string? prefabName) =>
        Localise("Cruisers/", entry?.NameKey, GetHullByPrefabName(prefabName)?.NameKey);

    public static string GetHullLocalizedNameByPrefabName(string? prefabName) =>
        GetHullLocalizedName(GetHullByPrefabName(prefabName), prefabName);

    private static string Localise(string root, string? nameKey, string? nameKeyOfNamesake)
    {
        string? key = string.IsNullOrEmpty(nameKey) ? nameKeyOfNamesake : nameKey;
        return string.IsNullOrEmpty(key) ? "" : LocTableCache.CommonTable.GetString($"{root}{key}Name");
    }
}

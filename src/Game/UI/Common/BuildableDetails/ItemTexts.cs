using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers;
using Ironwake.Data;
using Ironwake.Utils.Localisation;

namespace Ironwake.UI.Common.BuildableDetails;

/// <summary>An item's name and description in the player's language, whatever variant it is.</summary>
public static class ItemTexts
{
    public static string ResolveItemDisplayName(IComparableItem? item)
    {
        string name = item switch
        {
            IBuilding building => DisplayCatalogProvider.GetBuildingLocalizedNameByPrefabName(building.PrefabName, building.KeyName),
            IUnit unit => DisplayCatalogProvider.GetUnitLocalizedNameByPrefabName(unit.PrefabName, unit.KeyName),
            ICruiser hull => DisplayCatalogProvider.GetHullLocalizedNameByPrefabName(hull.StageObject.Name),
            _ => "",
        };

        return name.Length > 0 ? name : item?.Name ?? "";
    }

    public static string ResolveItemDescription(IComparableItem? item) => item switch
    {
        IBuilding { KeyName.Length: > 0 } building =>
            Describe("Buildings", DisplayCatalogProvider.GetBuildingByPrefabName(building.PrefabName), building),
        IUnit { KeyName.Length: > 0 } unit => Describe("Units", DisplayCatalogProvider.GetUnitByPrefabName(unit.PrefabName), unit),
        _ => item?.Description ?? "",
    };

    /// <summary>Both texts of a building or unit whose template isn't loaded.</summary>
    public static (string Name, string Description) ResolveFromCatalog(BuildableDisplayEntry entry, bool isUnit) => isUnit
        ? (DisplayCatalogProvider.GetUnitLocalizedNameByPrefabName(entry.PrefabName, entry.NameKey), Describe("Units", entry))
        : (DisplayCatalogProvider.GetBuildingLocalizedNameByPrefabName(entry.PrefabName, entry.NameKey), Describe("Buildings", entry));

    private static string Describe(string kind, BuildableDisplayEntry? entry, IBuildable? buildable = null) =>
        LocTableCache.CommonTable.GetString($"Buildables/{kind}/{entry?.NameKey ?? buildable?.KeyName}Description");
}

using Ironwake.Data.Static;
using Ironwake.Utils.Fetchers;

namespace Ironwake.UI.Common.BuildableDetails;

public static class LootItemExtensions
{
    /// <summary>Shows what a victory unlocks in the panel of its kind.</summary>
    public static void ShowItemDetails(this ILootItem item, IItemDetailsGroup panels)
    {
        switch (item)
        {
            case BuildingLootItem building:
                panels.BuildingDetails.ShowItemDetails(PrefabFactory.GetBuildingWrapperPrefab(building.Key).Buildable);
                break;
            case UnitLootItem unit:
                panels.UnitDetails.ShowItemDetails(PrefabFactory.GetUnitWrapperPrefab(unit.Key).Buildable);
                break;
            case HullLootItem hull:
                panels.HullDetails.ShowItemDetails(PrefabFactory.GetCruiserPrefab(hull.Key));
                break;
            default:
                throw new ArgumentOutOfRangeException(nameof(item), item, null);
        }
    }
}

using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Utils.Fetchers;

namespace Ironwake.UI.Common.BuildableDetails;

/// <summary>A place that describes one item, of whichever kind.</summary>
public sealed class ItemDetailsGroupController : SceneComponent
{
    public required IComparableItemDetails<IBuilding> BuildingDetails { get; init; }

    public required IComparableItemDetails<IUnit> UnitDetails { get; init; }

    public required IComparableItemDetails<ICruiser> HullDetails { get; init; }

    /// <summary>Empties the place.</summary>
    public void Initialise()
    {
        BuildingDetails.Hide();
        UnitDetails.Hide();
        HullDetails.Hide();
    }

    /// <summary>Shows what a victory unlocks in the panel of its kind.</summary>
    public void Show(ILootItem item)
    {
        switch (item)
        {
            case BuildingLootItem building:
                BuildingDetails.ShowItemDetails(PrefabFactory.GetBuildingWrapperPrefab(building.Key).Buildable);
                break;
            case UnitLootItem unit:
                UnitDetails.ShowItemDetails(PrefabFactory.GetUnitWrapperPrefab(unit.Key).Buildable);
                break;
            case HullLootItem hull:
                HullDetails.ShowItemDetails(PrefabFactory.GetCruiserPrefab(hull.Key));
                break;
            default:
                throw new ArgumentOutOfRangeException(nameof(item), item, null);
        }
    }
}

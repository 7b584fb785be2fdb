using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.Utils.Fetchers;

namespace Ironwake.UI.Common.BuildableDetails;

/// <summary>A place that describes one item, of whichever kind.</summary>
public sealed class ItemDetailsGroupController : SceneComponent, IItemDetailsGroup
{
    public required IComparableItemDetails<IBuilding> BuildingDetails { get; init; }

    public required IComparableItemDetails<IUnit> UnitDetails { get; init; }

    public required IComparableItemDetails<ICruiser> HullDetails { get; init; }

    /// <summary>Say above an item's name that it is new.</summary>
    public required IReadOnlyList<LocalisedText> Captions { get; init; }

    /// <summary>Empties the place.</summary>
    public void Initialise()
    {
        BuildingDetails.Hide();
        UnitDetails.Hide();
        HullDetails.Hide();
    }

    public void ShowLackOfRoom()
    {
        foreach (LocalisedText caption in Captions)
            caption.Key = "UI/PostBattleScreen/NoRoom";
    }
}

/// <summary>A place on a screen with a panel for each kind of item.</summary>
public interface IItemDetailsGroup
{
    IComparableItemDetails<IBuilding> BuildingDetails { get; }

    IComparableItemDetails<IUnit> UnitDetails { get; }

    IComparableItemDetails<ICruiser> HullDetails { get; }

    /// <summary>Adds that the item isn't aboard yet, as the menu that it belongs in is full.</summary>
    void ShowLackOfRoom();
}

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

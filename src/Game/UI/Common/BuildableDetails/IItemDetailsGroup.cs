using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers;

namespace Ironwake.UI.Common.BuildableDetails;

/// <summary>A place on a screen with a panel for each kind of item.</summary>
public interface IItemDetailsGroup
{
    IComparableItemDetails<IBuilding> BuildingDetails { get; }

    IComparableItemDetails<IUnit> UnitDetails { get; }

    IComparableItemDetails<ICruiser> HullDetails { get; }
}

using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers;
using Ironwake.Engine;

namespace Ironwake.UI.Common.BuildableDetails;

/// <summary>A place that describes one item, of whichever kind.</summary>
public sealed class ItemDetailsGroupController : SceneComponent, IItemDetailsGroup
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
}

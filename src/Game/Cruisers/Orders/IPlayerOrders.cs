using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers.Slots;
using Ironwake.Targets.TargetTrackers.UserChosen;

namespace Ironwake.Cruisers.Orders;

/// <summary>
/// All that the player can tell a cruiser's crew to do. Taps and buttons change the battle in no other way, so a device
/// that doesn't simulate only has to pass these on.
/// </summary>
public interface IPlayerOrders
{
    /// <summary>Begins the cruiser's selected building on a free slot.</summary>
    void PlaceSelectedBuilding(ICruiser cruiser, Slot slot);

    /// <summary>Lets a factory make this unit from now on. If it does so already, it pauses or goes on.</summary>
    void ToggleUnit(IFactory factory, IBuildableWrapper<IUnit> unit);

    /// <summary>Sends drones to a building's own work, or back.</summary>
    void ToggleDroneFocus(IBuilding building);

    /// <summary>Sends a cruiser's drones to repair something, or back.</summary>
    void ToggleRepair(ICruiser cruiser, IRepairable damaged);

    /// <summary>Makes something the target of all weapons, or lets them choose again.</summary>
    void ToggleTarget(IUserChosenTargetHelper weapons, ITarget target);
}

using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers.Slots;
using Ironwake.Data;
using Ironwake.Targets.TargetTrackers.UserChosen;

namespace Ironwake.Cruisers.Orders;

/// <summary>Carries orders out at once, on the device that simulates the battle.</summary>
public sealed class DirectOrders : IPlayerOrders
{
    public static readonly DirectOrders Instance = new();

    private DirectOrders() { }

    public void PlaceSelectedBuilding(ICruiser cruiser, Slot slot)
    {
        // In the Gauntlet buildings are cards, which are paid for in another way.
        bool isFreeOfWork = ApplicationModel.Mode == GameMode.Gauntlet;
        cruiser.ConstructSelectedBuilding(slot, ignoreBuildTime: isFreeOfWork, ignoreDroneRequirement: isFreeOfWork);
    }

    public void ToggleUnit(IFactory factory, IBuildableWrapper<IUnit> unit)
    {
        if (factory.UnitWrapper != unit)
            factory.StartBuildingUnit(unit);
        else if (factory.IsUnitPaused.Value)
            factory.ResumeBuildingUnit();
        else
            factory.PauseBuildingUnit();
    }

    public void ToggleDroneFocus(IBuilding building) => building.ToggleDroneConsumerFocusCommand.Execute();

    public void ToggleRepair(ICruiser cruiser, IRepairable damaged) =>
        cruiser.DroneFocuser.ToggleDroneConsumerFocus(cruiser.RepairManager.GetDroneConsumer(damaged), isTriggeredByPlayer: true);

    public void ToggleTarget(IUserChosenTargetHelper weapons, ITarget target) => weapons.ToggleChosenTarget(target);
}

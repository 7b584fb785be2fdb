using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Cruisers.Orders;
using Ironwake.Cruisers.Slots;
using Ironwake.Utils.Factories;
using Ironwake.Utils.PlatformAbstractions.Audio;

namespace Ironwake.UI.BattleScene.Buttons;

/// <summary>Chooses a building for the next slot that is tapped, or puts a bigger drone station in another's place.</summary>
public sealed class BuildingClickHandler(BattleHudArgs args, AudioClipWrapper? buildingSelectedSound) : BuildableClickHandler(args)
{
    /// <summary>The station whose upgrades the open menu offers, if it does.</summary>
    public DroneStation? UpgradeSource { get; set; }

    public void HandleClick(bool canAfford, IBuildableWrapper<IBuilding> building)
    {
        Args.UISoundPlayer.PlaySound(buildingSelectedSound);
        Args.UIManager.SelectBuilding(building.Buildable);

        if (UpgradeSource is { } source)
            HandleUpgradeClick(canAfford, building, source);
        else if (canAfford)
            Choose(building);
        else
            RefuseAsUnaffordable();
    }

    private void Choose(IBuildableWrapper<IBuilding> building)
    {
        Args.UIManager.SelectBuildingFromMenu(building);
        if (building.Buildable.SlotSpecification.SlotType == SlotType.Bow)
            Args.FocusHelper.FocusOnPlayerBowSlotIfNeeded();
        else
            Args.FocusHelper.FocusOnPlayerCruiserIfNeeded();
    }

    private void HandleUpgradeClick(bool canAfford, IBuildableWrapper<IBuilding> upgrade, DroneStation source)
    {
        if (!canAfford)
        {
            RefuseAsUnaffordable();
            return;
        }

        Slot? slot = Args.PlayerCruiser.SlotAccessor.GetSlot(source);
        FactoryProvider.Orders.UpgradeDroneStation(source, upgrade);

        // An order that is carried out elsewhere has had no effect yet, and the button's release would give it again.
        Args.UIManager.HideCurrentlyShownMenu();
        if (slot?.Building.Value is { } successor && successor != source)
            Args.UIManager.SelectBuilding(successor);
    }
}

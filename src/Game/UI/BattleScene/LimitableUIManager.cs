using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers;

namespace Ironwake.UI.BattleScene;

/// <summary>The tutorial's selection, which drops what isn't permitted yet.</summary>
public sealed class LimitableUIManager(UIManagerPermissions permissions) : UIManager
{
    public override void HideItemDetails()
    {
        if (permissions.CanDismissItemDetails)
            base.HideItemDetails();
    }

    public override void SelectBuilding(IBuilding building)
    {
        if (permissions.CanShowItemDetails)
            base.SelectBuilding(building);
    }

    /// <summary>Upgrades aren't taught, and the player would have no way to close their menu.</summary>
    public override void ShowDroneStationUpgrades(DroneStation droneStation) { }

    public override void ShowUnitDetails(IUnit unit)
    {
        if (permissions.CanShowItemDetails)
            base.ShowUnitDetails(unit);
    }

    public override void ShowCruiserDetails(ICruiser cruiser)
    {
        if (permissions.CanShowItemDetails)
            base.ShowCruiserDetails(cruiser);
    }
}

/// <summary>What the tutorial lets the player do with the informator. Nothing, at first.</summary>
public sealed class UIManagerPermissions
{
    public bool CanShowItemDetails { get; set; }

    public bool CanDismissItemDetails { get; set; }
}

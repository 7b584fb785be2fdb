using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers;

namespace Ironwake.UI.BattleScene.Manager;

/// <summary>The one owner of what is selected in the battle.</summary>
public class UIManager
{
    public virtual void SelectBuilding(IBuilding building) { }

    public virtual void ShowCruiserDetails(ICruiser cruiser) { }

    public virtual void ShowUnitDetails(IUnit unit) { }

    public virtual void ShowFactoryUnits(IFactory factory) { }

    /// <summary>Offers the bigger stations that can take the place of this one.</summary>
    public virtual void ShowDroneStationUpgrades(IBuilding droneStation) { }

    /// <summary>Closes the open build menu with all that belongs to it.</summary>
    public virtual void HideCurrentlyShownMenu() { }
}

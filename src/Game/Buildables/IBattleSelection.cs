using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers;

namespace Ironwake.Buildables;

/// <summary>Hears what the player has tapped in the battle. It is all that the fighting knows of the display.</summary>
public interface IBattleSelection
{
    void SelectBuilding(IBuilding building);

    void ShowCruiserDetails(ICruiser cruiser);

    void ShowUnitDetails(IUnit unit);

    void ShowFactoryUnits(IFactory factory);

    void ShowDroneStationUpgrades(DroneStation droneStation);

    void HideCurrentlyShownMenu();
}

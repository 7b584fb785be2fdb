using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers;

namespace Ironwake.Buildables;

/// <summary>Hears what the player has tapped in the battle.</summary>
public interface IBattleSelection
{
    void SelectBuilding(IBuilding building);

    void ShowCruiserDetails(ICruiser cruiser);

    void ShowUnitDetails(IUnit unit);

    void ShowFactoryUnits(IFactory factory);

    void ShowDroneStationUpgrades(DroneStation droneStation);

    void HideCurrentlyShownMenu();
}

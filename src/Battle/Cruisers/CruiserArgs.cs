using Ironwake.Buildables;
using Ironwake.Buildables.BuildProgress;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers.Drones;
using Ironwake.Cruisers.Slots;
using Ironwake.Data;
using Ironwake.UI;
using Ironwake.Utils;
using Ironwake.Utils.Factories;
using Ironwake.Utils.Properties;

namespace Ironwake.Cruisers;

/// <summary>The services of its side, as a cruiser gets them before the battle.</summary>
public sealed record CruiserArgs
{
    public required Faction Faction { get; init; }

    public required ICruiser EnemyCruiser { get; init; }

    public required IBattleSelection UiManager { get; init; }

    public required DroneManager DroneManager { get; init; }

    public required IDroneFocuser DroneFocuser { get; init; }

    public required IDroneConsumerProvider DroneConsumerProvider { get; init; }

    public required CruiserSpecificFactories CruiserSpecificFactories { get; init; }

    public required Direction FacingDirection { get; init; }

    public required IRepairManager RepairManager { get; init; }

    public required FogStrength FogStrength { get; init; }

    public required ICruiserHelper Helper { get; init; }

    /// <summary>The slots in which the player may see a building placed.</summary>
    public required IFilter<Slot> HighlightableFilter { get; init; }

    public required IBuildProgressCalculator BuildProgressCalculator { get; init; }

    public required IDoubleClickHandler<IBuilding> BuildingDoubleClickHandler { get; init; }

    public required IDoubleClickHandler<ICruiser> CruiserDoubleClickHandler { get; init; }

    public required FogOfWarManager FogOfWarManager { get; init; }

    /// <summary>Whether drones of this side are in sight.</summary>
    public required IBroadcastingProperty<bool> HasActiveDrones { get; init; }

    /// <summary>The campaign's level in which the battle is fought.</summary>
    public int LevelNum { get; init; }

    /// <summary>The number of the skin that the player has chosen for this side.</summary>
    public int BodykitId { get; init; } = BodykitData.None;
}

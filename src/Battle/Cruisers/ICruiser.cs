using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Buildables.BuildProgress;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers.Construction;
using Ironwake.Cruisers.Drones;
using Ironwake.Cruisers.Slots;
using Ironwake.Data.Settings;
using Ironwake.Effects;
using Ironwake.Engine;
using Ironwake.Targets.TargetTrackers;
using Ironwake.UI;
using Ironwake.Utils.Factories;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.Cruisers;

/// <summary>What whoever commands a cruiser needs of it.</summary>
public interface ICruiserController
{
    event EventHandler<BuildingStartedEventArgs>? BuildingStarted;

    bool IsAlive { get; }

    SlotAccessor SlotAccessor { get; }

    SlotHighlighter SlotHighlighter { get; }

    ISlotNumProvider SlotNumProvider { get; }

    DroneManager DroneManager { get; }

    IDroneFocuser DroneFocuser { get; }

    ICruiserBuildingMonitor BuildingMonitor { get; }

    ICruiserUnitMonitor UnitMonitor { get; }

    PopulationLimitMonitor PopulationLimitMonitor { get; }

    UnitTargets UnitTargets { get; }

    /// <summary>Enemy ships that lie at the bow.</summary>
    TargetTracker BlockedShipsTracker { get; }

    IBuilding ConstructBuilding(
        IBuildableWrapper<IBuilding> buildingPrefab, Slot slot, bool ignoreBuildTime = false, bool ignoreDroneRequirement = false);
}

/// <summary>A cruiser: a target with slots, drones and a crew of services.</summary>
public interface ICruiser : ICruiserController, ITarget, IComparableItem, IClickableEmitter
{
    /// <summary>The building that the next placement makes.</summary>
    IBuildableWrapper<IBuilding>? SelectedBuildingPrefab { get; set; }

    IDroneConsumerProvider DroneConsumerProvider { get; }

    /// <summary>Right for the cruiser on the left, and the other way round.</summary>
    Direction Direction { get; }

    /// <summary>How high the hull lies, in metres.</summary>
    float YAdjustmentInM { get; }

    Vector2 TrashTalkScreenPosition { get; }

    IStageObject Fog { get; }

    IRepairManager RepairManager { get; }

    /// <summary>The drones that the hull begins with.</summary>
    int NumOfDrones { get; }

    IBuildProgressCalculator BuildProgressCalculator { get; }

    CruiserSpecificFactories CruiserSpecificFactories { get; }

    Commander Commander { get; }

    /// <summary>What screens read instead of the drone manager and the repair manager.</summary>
    ICruiserStatus Status { get; }

    /// <summary>True for the cruiser that the player at this device commands, on either side.</summary>
    bool IsPlayerCruiser { get; }

    CruiserDeathExplosion? DeathPrefab { get; }

    /// <summary>Half the view's height when the camera looks at the cruiser; 0 or less leaves it to the camera.</summary>
    float FocusOrthographicSizeOverride { get; }

    float DeathOrthographicSizeOverride { get; }

    bool IsCruiser { get; }

    /// <summary>The area that the camera frames for this cruiser.</summary>
    Rect GetCameraFocusBounds();

    IBuilding ConstructSelectedBuilding(
        Slot slot, bool ignoreBuildTime = false, bool ignoreDroneRequirement = false, float droneCostMultiplier = 1);

    void MakeInvincible();

    void AdjustStatsByDifficulty(Difficulty difficulty);
}

/// <summary>Who gives a cruiser its orders. It has nothing to do with the side on which the cruiser lies.</summary>
public enum Commander
{
    Computer,

    /// <summary>The player at this device.</summary>
    Player,

    /// <summary>A player at another device.</summary>
    Remote,
}

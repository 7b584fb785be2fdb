using Ironwake.Buildables.Buildings;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Slots;
using Ironwake.Data;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;

namespace Ironwake.AI;

/// <summary>What the opponent knows of its battle. The map's levels have one of their own.</summary>
/// <param name="IsSequencerBattle">Whether the battle is scripted.</param>
public sealed record LevelInfo(Cruiser AICruiser, Cruiser PlayerCruiser, int LevelNum, bool IsSequencerBattle)
{
    /// <summary>Whether the opponent may build everything, whatever the player has unlocked.</summary>
    public bool HasWholeArsenal { get; init; } = IsSequencerBattle;

    /// <summary>Whether the opponent may have the building in this battle.</summary>
    public bool IsAvailable(BuildingKey key) => HasWholeArsenal || DataProvider.GameModel.IsBuildingUnlocked(key);

    public List<BuildingKey> GetAvailableBuildings(BuildingCategory category) => HasWholeArsenal
        ? [.. StaticData.BuildingKeys.Where(key => key.BuildingCategory == category)]
        : DataProvider.GameModel.GetUnlockedBuildings(category);

    /// <summary>Whether the building is available, and the opponent has the drones for it.</summary>
    public bool CanConstructBuilding(BuildingKey key) =>
        IsAvailable(key) && AICruiser.DroneManager.CanSupportDroneConsumer(BuildingTemplates.Get(key).NumOfDronesRequired);

    /// <summary>Whether any offensive building that is available stands on such a slot.</summary>
    public bool HasSlotType(SlotType slotType) =>
        GetAvailableBuildings(BuildingCategory.Offence).Any(key => BuildingTemplates.TryFindSlotType(key) == slotType);
}

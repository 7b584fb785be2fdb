using Ironwake.Buildables.Buildings;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Slots;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Engine;
using Ironwake.Utils.Fetchers;

namespace Ironwake.AI;

/// <summary>Where the opponent reads what a building needs.</summary>
internal static class BuildingTemplates
{
    public static IBuilding Get(IPrefabKey key) => PrefabFactory.GetBuildingWrapperPrefab(key).Buildable;

    /// <summary>Nothing for a building whose template is broken: the opponent does without it.</summary>
    public static SlotType? TryFindSlotType(IPrefabKey key)
    {
        try
        {
            return Get(key).SlotSpecification.SlotType;
        }
        catch (Exception exception)
        {
            Log.Warning($"[AI] {key} can't be read: {exception.Message}");
            return null;
        }
    }

    /// <summary>Whether the cruiser is afloat, and has a slot and the drones for the building.</summary>
    public static bool CanBegin(ICruiserController cruiser, IBuilding template) =>
        cruiser.IsAlive
        && cruiser.SlotAccessor.IsSlotAvailable(template.SlotSpecification)
        && cruiser.DroneManager.CanSupportDroneConsumer(template.NumOfDronesRequired);
}

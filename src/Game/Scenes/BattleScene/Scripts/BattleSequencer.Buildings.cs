using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Slots;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Engine;
using Ironwake.Utils;
using Ironwake.Utils.Fetchers;

namespace Ironwake.Scenes.BattleScene.Scripts;

// What a script does on a cruiser's slots.
public sealed partial class BattleSequencer
{
    /// <returns>Whether the point may go on.</returns>
    private static bool TryApply(BuildingAction action, Cruiser cruiser)
    {
        if (action.Operation == BuildingOp.Destroy)
        {
            foreach (Slot slot in cruiser.SlotAccessor.GetEverySlot().Where(slot => IsAskedFor(slot, action)))
                DestroyBuilding(slot);
            return true;
        }

        if (IsHull(action.PrefabKeyName))
        {
            RefuseHull(action);
            return false;
        }

        if (IsUnit(action.PrefabKeyName))
        {
            Log.Error($"Invalid BuildingAction: {action}");
            return false;
        }

        return TryBuild(action, cruiser);
    }

    private static bool TryBuild(BuildingAction action, Cruiser cruiser)
    {
        IBuildableWrapper<IBuilding> template =
            PrefabFactory.GetBuildingWrapperPrefab(StaticPrefabKeyHelper.GetPrefabKey<BuildingKey>(action.PrefabKeyName));
        if (FindSlot(action, cruiser, template.Buildable.SlotSpecification.SlotType) is not { } slot)
            return false;

        if (!slot.IsFree)
        {
            if (action.Operation != BuildingOp.Replace)
            {
                Log.Error($"[BattleSequencer] Requested SlotID={action.SlotID} for {action.PrefabKeyName}, but that slot is occupied.");
                return false;
            }

            DestroyBuilding(slot);
            slot.ClearForReplacement();
        }

        // Building chooses the template, which would take the place of the one that the player is about to put down.
        IBuildableWrapper<IBuilding>? chosen = cruiser.SelectedBuildingPrefab;
        cruiser.ConstructBuilding(template, slot, action.IgnoreBuildTime, ignoreDroneRequirement: true);
        cruiser.SelectedBuildingPrefab = chosen;
        return true;
    }

    private static Slot? FindSlot(BuildingAction action, Cruiser cruiser, SlotType type)
    {
        if (cruiser.SlotAccessor.GetAllSlots(type).FirstOrDefault(slot => IsAskedFor(slot, action)) is { } askedFor)
            return askedFor;

        IReadOnlyList<Slot> free = cruiser.SlotAccessor.GetFreeSlots(type);
        if (free.Count > 0)
            return free[Math.Min(action.SlotID, free.Count - 1)];

        Log.Error($"[BattleSequencer] No free {type} slots available for {action.PrefabKeyName} (requested SlotID={action.SlotID}).");
        LogSlotDiagnostics(cruiser, type);
        return null;
    }

    private static bool IsAskedFor(Slot slot, BuildingAction action) => MathF.Round(slot.Index) == action.SlotID;

    private static void DestroyBuilding(Slot slot)
    {
        if (slot.Building.Value is { IsDestroyed: false } building)
            building.Destroy();
    }

    private static void LogSlotDiagnostics(Cruiser cruiser, SlotType type)
    {
        IReadOnlyList<Slot> slots = cruiser.SlotAccessor.GetAllSlots(type);
        Log.Information($"[BattleSequencer Slot Diagnostics] Cruiser: {cruiser.Name}");
        foreach (Slot slot in slots)
            Log.Information($"  Slot Index={slot.Index}, Type={type}, IsFree={slot.IsFree}, Building={slot.Building.Value?.Name ?? "None"}");

        int numFree = slots.Count(slot => slot.IsFree);
        Log.Information($"  Summary for {type}: {slots.Count} total, {numFree} free, {slots.Count - numFree} occupied.");
    }
}

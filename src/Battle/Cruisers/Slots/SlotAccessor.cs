using Ironwake.Buildables.Buildings;
using Ironwake.Cruisers.Orders;

namespace Ironwake.Cruisers.Slots;

/// <summary>Finds a cruiser's slots. All lists run from the bow.</summary>
public class SlotAccessor(IReadOnlyDictionary<SlotType, IReadOnlyList<Slot>> slots)
{
    /// <summary>The slots of the kind that a building needs, taken or not.</summary>
    public IReadOnlyList<Slot> GetSlots(ISlotSpecification slotSpecification) => slots[slotSpecification.SlotType];

    public IReadOnlyList<Slot> GetAllSlots(SlotType slotType) => slots[slotType];

    /// <summary>Whether a building finds a free slot that isn't kept for another role.</summary>
    public bool IsSlotAvailable(ISlotSpecification slotSpecification) =>
        GetSlots(slotSpecification).Any(slot => CanTake(slot, slotSpecification.BuildingFunction));

    /// <summary>Whether there is a free slot of the kind. Players may build in any, whatever it is kept for.</summary>
    public bool IsSlotAvailableForPlayer(ISlotSpecification slotSpecification) =>
        GetSlots(slotSpecification).Any(slot => slot.IsFree);

    /// <summary>The slot that suits a building best. Ask <see cref="IsSlotAvailable"/> first.</summary>
    public Slot GetFreeSlot(ISlotSpecification slotSpecification)
    {
        IReadOnlyList<Slot> candidates = GetSlots(slotSpecification);
        Slot? freeSlot = slotSpecification.PreferFromFront
            ? candidates.FirstOrDefault(slot => CanTake(slot, slotSpecification.BuildingFunction))
            : candidates.LastOrDefault(slot => CanTake(slot, slotSpecification.BuildingFunction));
        if (freeSlot is not null)
            return freeSlot;

        string affinities = string.Join(", ", candidates.Select(slot => $"{slot.BuildingFunctionAffinity}(free={slot.IsFree})"));
        throw new InvalidOperationException(
            $"No free slot matched spec: slotType={slotSpecification.SlotType}, "
            + $"buildingFunction={slotSpecification.BuildingFunction}, preferFromFront={slotSpecification.PreferFromFront}. "
            + $"SlotsChecked={candidates.Count}. SlotAffinities=[{affinities}]");
    }

    public IReadOnlyList<Slot> GetFreeSlots(SlotType slotType) => [.. slots[slotType].Where(slot => slot.IsFree)];

    public IReadOnlyList<Slot> GetEverySlot() => [.. slots.Values.SelectMany(slotsOfType => slotsOfType)];

    /// <summary>The slot on which a building stands.</summary>
    public Slot? GetSlot(IBuilding building) =>
        GetSlots(building.SlotSpecification).FirstOrDefault(slot => slot.Building.Value == building);

    /// <summary>Nothing for a slot that this cruiser doesn't have.</summary>
    public Slot? FindSlot(SlotId id) => GetEverySlot().FirstOrDefault(slot => slot.Id == id);

    public int GetSlotCount(SlotType slotType) => slots[slotType].Count;

    private static bool CanTake(Slot slot, BuildingFunction function) =>
        slot.IsFree
        && (function == BuildingFunction.Generic
            || slot.BuildingFunctionAffinity == function
            || slot.BuildingFunctionAffinity == BuildingFunction.Generic);
}

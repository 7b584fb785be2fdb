using Ironwake.Buildables.Buildings;
using Ironwake.Cruisers.Orders;
using Ironwake.Engine;

namespace Ironwake.Cruisers.Slots;

/// <summary>Finds a cruiser's slots. All lists run from the bow.</summary>
public class SlotAccessor(IReadOnlyDictionary<SlotType, IReadOnlyList<Slot>> slots)
{
    /// <summary>The slots of the kind that a building needs, taken or not.</summary>
    public IReadOnlyList<Slot> GetSlots(SlotSpecification slotSpecification) => slots[slotSpecification.SlotType];

    public IReadOnlyList<Slot> GetAllSlots(SlotType slotType) => slots[slotType];

    /// <summary>Whether a building finds a free slot that isn't kept for another role.</summary>
    public bool IsSlotAvailable(SlotSpecification slotSpecification) =>
        GetSlots(slotSpecification).Any(slot => CanTake(slot, slotSpecification.BuildingFunction));

    /// <summary>Whether there is a free slot of the kind. Players may build in any, whatever it is kept for.</summary>
    public bool IsSlotAvailableForPlayer(SlotSpecification slotSpecification) =>
        GetSlots(slotSpecification).Any(slot => slot.IsFree);

    /// <summary>The slot that suits a building best. Ask <see cref="IsSlotAvailable"/> first.</summary>
    public Slot GetFreeSlot(SlotSpecification slotSpecification)
    {
        IReadOnlyList<Slot> candidates = GetSlots(slotSpecification);
        IEnumerable<Slot> freeSlots = candidates.Where(slot => CanTake(slot, slotSpecification.BuildingFunction));
        if ((slotSpecification.PreferFromFront ? freeSlots.FirstOrDefault() : freeSlots.LastOrDefault()) is { } freeSlot)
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

/// <summary>Finds the slots of several hulls that fight as one, hull by hull.</summary>
public sealed class CompositeSlotAccessor(params SlotAccessor[] accessors) : SlotAccessor(Combine(accessors))
{
    private static Dictionary<SlotType, IReadOnlyList<Slot>> Combine(SlotAccessor[] accessors) =>
        Enum.GetValues<SlotType>().ToDictionary(
            type => type, IReadOnlyList<Slot> (type) => [.. accessors.SelectMany(accessor => accessor.GetAllSlots(type))]);
}

/// <summary>Holds all slots of a hull.</summary>
public sealed class SlotWrapperController : SceneComponent, ISlotNumProvider
{
    /// <summary>In the order in which they lie below the wrapper.</summary>
    public IReadOnlyList<Slot> Slots { get; private set; } = [];

    public void StaticInitialise() => Slots = SceneObject.GetComponentsInChildren<Slot>(includeInactive: true);

    public SlotAccessor Initialise(ICruiser parentCruiser) => new(SlotInitialiser.InitialiseSlots(parentCruiser, Slots));

    public int GetSlotCount(SlotType type) => Slots.Count(slot => slot.Type == type);
}

/// <summary>Puts a hull's slots in order.</summary>
public static class SlotInitialiser
{
    /// <summary>
    /// Makes neighbours of slots that follow each other, hides them all, and returns them by kind, each kind from the
    /// bow.
    /// </summary>
    public static IReadOnlyDictionary<SlotType, IReadOnlyList<Slot>> InitialiseSlots(ICruiser parentCruiser, IEnumerable<Slot> slots)
    {
        List<Slot> sortedSlots = [.. slots.OrderBy(slot => slot.Index)];
        for (int i = 0; i < sortedSlots.Count; i++)
        {
            List<Slot> neighbours = [];
            if (i > 0)
                neighbours.Add(sortedSlots[i - 1]);
            if (i < sortedSlots.Count - 1)
                neighbours.Add(sortedSlots[i + 1]);

            sortedSlots[i].Initialise(parentCruiser, i, neighbours);
            sortedSlots[i].IsVisible = false;
        }

        return Enum.GetValues<SlotType>().ToDictionary(
            type => type, IReadOnlyList<Slot> (type) => sortedSlots.FindAll(slot => slot.Type == type));
    }
}

/// <summary>Counts a hull's slots.</summary>
public interface ISlotNumProvider
{
    int GetSlotCount(SlotType type);
}

/// <summary>Counts the slots of several hulls that fight as one.</summary>
public sealed class CompositeSlotNumProvider(params ISlotNumProvider[] slotNumProviders) : ISlotNumProvider
{
    public int GetSlotCount(SlotType type) => slotNumProviders.Sum(provider => provider.GetSlotCount(type));
}

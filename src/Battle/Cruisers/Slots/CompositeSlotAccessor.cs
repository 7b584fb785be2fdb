namespace Ironwake.Cruisers.Slots;

/// <summary>Finds the slots of several hulls that fight as one, hull by hull.</summary>
public sealed class CompositeSlotAccessor(params SlotAccessor[] accessors) : SlotAccessor(Combine(accessors))
{
    private static Dictionary<SlotType, IReadOnlyList<Slot>> Combine(SlotAccessor[] accessors) =>
        Enum.GetValues<SlotType>().ToDictionary(
            type => type, IReadOnlyList<Slot> (type) => [.. accessors.SelectMany(accessor => accessor.GetAllSlots(type))]);
}

namespace Ironwake.Cruisers.Slots;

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

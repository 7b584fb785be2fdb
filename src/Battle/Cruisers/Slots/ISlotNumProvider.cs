namespace Ironwake.Cruisers.Slots;

/// <summary>Counts a hull's slots.</summary>
public interface ISlotNumProvider
{
    int GetSlotCount(SlotType type);
}

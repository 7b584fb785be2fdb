namespace Ironwake.Cruisers.Slots;

/// <summary>Counts the slots of several hulls that fight as one.</summary>
public sealed class CompositeSlotNumProvider(params ISlotNumProvider[] slotNumProviders) : ISlotNumProvider
{
    public int GetSlotCount(SlotType type) => slotNumProviders.Sum(provider => provider.GetSlotCount(type));
}

using Ironwake.Cruisers.Slots;
using Ironwake.Engine;

namespace Ironwake.Tutorial.Providers;

/// <summary>The free slot that suits a building when it is first asked for. It stays that one, also once it is taken.</summary>
public sealed class SlotProvider(SlotAccessor slotAccessor, ISlotSpecification slotSpecification) : IItemProvider<Slot>
{
    private Slot? _slot;

    public Slot FindItem() => _slot.Exists() ? _slot : _slot = slotAccessor.GetFreeSlot(slotSpecification);
}

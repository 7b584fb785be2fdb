using Ironwake.Engine;

namespace Ironwake.Cruisers.Slots;

/// <summary>Holds all slots of a hull.</summary>
public class SlotWrapperController : SceneComponent, ISlotNumProvider
{
    /// <summary>In the order in which they lie below the wrapper.</summary>
    public IReadOnlyList<Slot> Slots { get; private set; } = [];

    public void StaticInitialise() => Slots = SceneObject.GetComponentsInChildren<Slot>(includeInactive: true);

    public SlotAccessor Initialise(ICruiser parentCruiser) => new(SlotInitialiser.InitialiseSlots(parentCruiser, Slots));

    public int GetSlotCount(SlotType type) => Slots.Count(slot => slot.Type == type);
}

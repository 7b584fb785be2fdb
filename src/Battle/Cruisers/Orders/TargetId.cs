using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Cruisers.Slots;

namespace Ironwake.Cruisers.Orders;

/// <summary>Names a hull or a building on every device.</summary>
/// <param name="Placement">Which of the slot's buildings, from 1, so that a late order doesn't reach the next one.</param>
public readonly record struct TargetId(SlotId Slot, int Placement)
{
    private const int HullNumber = -1;

    /// <summary>Nothing for a unit, a template, or a building that has left its slot.</summary>
    public static TargetId? Of(ITarget target) => target switch
    {
        ICruiser cruiser => OfHull(cruiser),
        IBuilding building when building.ParentCruiser?.SlotAccessor.GetSlot(building) is { } slot =>
            new TargetId(slot.Id, slot.NumOfPlacements),
        _ => null,
    };

    /// <summary>What it names, if that is this cruiser or stands on it, and isn't destroyed.</summary>
    public ITarget? FindOn(ICruiser cruiser)
    {
        if (cruiser.IsDestroyed)
            return null;
        if (this == OfHull(cruiser))
            return cruiser;

        Slot? slot = cruiser.SlotAccessor.FindSlot(Slot);
        return slot?.NumOfPlacements == Placement && slot.Building.Value is { IsDestroyed: false } building ? building : null;
    }

    private static TargetId OfHull(ICruiser cruiser) => new(new SlotId(cruiser.Faction, HullNumber), Placement: 0);
}

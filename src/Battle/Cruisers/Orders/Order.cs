using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers.Slots;

namespace Ironwake.Cruisers.Orders;

/// <summary>
/// One thing that a crew is told to do, in plain values that mean the same on every device. Buildings and units go by the
/// names of their templates, and are built as the variant that the commander's loadout holds.
/// </summary>
public abstract record Order
{
    private Order() { }

    /// <summary>Begins a building on a free slot.</summary>
    public sealed record PlaceBuilding(SlotId Slot, string Building) : Order;

    /// <summary>Replaces a drone station with a bigger one.</summary>
    public sealed record UpgradeDroneStation(TargetId Station, string Upgrade) : Order;

    public sealed record DeleteBuilding(TargetId Building) : Order;

    /// <summary>Lets a factory make this unit from now on.</summary>
    public sealed record StartBuildingUnit(TargetId Factory, string Unit) : Order;

    public sealed record PauseBuildingUnit(TargetId Factory) : Order;

    public sealed record ResumeBuildingUnit(TargetId Factory) : Order;

    /// <summary>Sends drones to a building's construction or a factory's units, or back.</summary>
    public sealed record ToggleDroneFocus(TargetId Building) : Order;

    /// <summary>Sends drones to repair the hull or a building, or back.</summary>
    public sealed record ToggleRepair(TargetId Damaged) : Order;

    /// <summary>Makes the enemy's hull or building the target of all weapons, or lets them choose again.</summary>
    public sealed record ToggleTarget(TargetId Target) : Order;
}

/// <summary>Names a slot on every device.</summary>
/// <param name="Number">Counted from the bow, from 0.</param>
public readonly record struct SlotId(Faction Side, int Number);

/// <summary>Names a hull or a building on every device.</summary>
/// <param name="Placement">Which of the slot's buildings, from 1, so that a late order doesn't reach the next one.</param>
public readonly record struct TargetId(SlotId Slot, int Placement)
{
    private const int HullNumber = -1;

    /// <summary>
    /// Nothing for a unit, a template, or a building that has left its slot. A boss's ship goes by the name of its cruiser.
    /// </summary>
    public static TargetId? Of(ITarget target) => target switch
    {
        ICruiser cruiser => OfHull(cruiser),
        IBuilding building when building.ParentCruiser?.SlotAccessor.GetSlot(building) is { } slot =>
            new TargetId(slot.Id, slot.NumOfPlacements),
        IUnit { TargetType: TargetType.Cruiser, ParentCruiser: { } cruiser } => OfHull(cruiser),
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

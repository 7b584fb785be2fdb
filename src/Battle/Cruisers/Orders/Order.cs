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

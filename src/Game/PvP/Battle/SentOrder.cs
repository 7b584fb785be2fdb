/*
 * Flattens an order into a verb, a target id and a name, and builds the order again from them. Of
 * and ToOrder mirror each other, so a new kind of order needs a verb and a case in both; without
 * its case, either one throws.
 */
using Ironwake.Cruisers.Orders;

namespace Ironwake.PvP.Battle;

/// <summary>An order as it travels. A chosen target goes by the match record instead.</summary>
/// <param name="Subject">For a placement only its slot counts.</param>
/// <param name="Name">Of the building or unit to be made, if there is one.</param>
public readonly record struct SentOrder(SentOrder.Verb What, TargetId Subject, string Name = "")
{
    /// <summary>
    /// The numbers follow from the order of the names, Place 0 to Repair 7, so a verb put in
    /// between renumbers those after it.
    /// </summary>
    public enum Verb
    {
        Place,
        Upgrade,
        Delete,
        StartUnit,
        Pause,
        Resume,
        Focus,
        Repair,
    }

    /// <summary>
    /// Verbs that make nothing leave the name empty. A null order matches no case and throws as
    /// well.
    /// </summary>
    public static SentOrder Of(Order order) => order switch
    {
        Order.PlaceBuilding place => new(Verb.Place, new TargetId(place.Slot, Placement: 0), place.Building),
        Order.UpgradeDroneStation upgrade => new(Verb.Upgrade, upgrade.Station, upgrade.Upgrade),
        Order.DeleteBuilding delete => new(Verb.Delete, delete.Building),
        Order.StartBuildingUnit start => new(Verb.StartUnit, start.Factory, start.Unit),
        Order.PauseBuildingUnit pause => new(Verb.Pause, pause.Factory),
        Order.ResumeBuildingUnit resume => new(Verb.Resume, resume.Factory),
        Order.ToggleDroneFocus focus => new(Verb.Focus, focus.Building),
        Order.ToggleRepair repair => new(Verb.Repair, repair.Damaged),
        _ => throw new ArgumentOutOfRangeException(nameof(order), order, null),
    };

    /// <summary>
    /// A placement in slot 3 comes back with slot 3 and its building's name; the Placement of 0 is
    /// dropped.
    /// </summary>
    public Order ToOrder() => What switch
    {
        Verb.Place => new Order.PlaceBuilding(Subject.Slot, Name),
        Verb.Upgrade => new Order.UpgradeDroneStation(Subject, Name),
        Verb.Delete => new Order.DeleteBuilding(Subject),
        Verb.StartUnit => new Order.StartBuildingUnit(Subject, Name),
        Verb.Pause => new Order.PauseBuildingUnit(Subject),
        Verb.Resume => new Order.ResumeBuildingUnit(Subject),
        Verb.Focus => new Order.ToggleDroneFocus(Subject),
        Verb.Repair => new Order.ToggleRepair(Subject),
        _ => throw new InvalidOperationException($"There is no order {What}."),
    };
}

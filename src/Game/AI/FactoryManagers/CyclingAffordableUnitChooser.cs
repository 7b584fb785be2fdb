using Ironwake.Buildables;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers.Drones;

namespace Ironwake.AI.FactoryManagers;

/// <summary>Goes round a list and skips what it can't afford. If that is everything, it waits with the cheapest.</summary>
public sealed class CyclingAffordableUnitChooser : UnitChooser
{
    private readonly IReadOnlyList<IBuildableWrapper<IUnit>> _unitsInCycleOrder;
    private int _cycleIndex;

    public CyclingAffordableUnitChooser(IReadOnlyList<IBuildableWrapper<IUnit>> unitsInCycleOrder, DroneManager droneManager)
        : base(droneManager)
    {
        _unitsInCycleOrder = unitsInCycleOrder;
        Choose();
    }

    public override void OnUnitBuilt()
    {
        _cycleIndex++;
        Choose();
    }

    protected override IBuildableWrapper<IUnit>? FindBestUnit()
    {
        int count = _unitsInCycleOrder.Count;
        if (count == 0)
            return null;

        int cheapest = Enumerable.Range(0, count).MinBy(i => _unitsInCycleOrder[i].Buildable.NumOfDronesRequired);
        _cycleIndex = Enumerable.Range(_cycleIndex, count)
            .Select(i => i % count)
            .FirstOrDefault(i => IsAffordable(_unitsInCycleOrder[i]), cheapest);
        return _unitsInCycleOrder[_cycleIndex];
    }
}

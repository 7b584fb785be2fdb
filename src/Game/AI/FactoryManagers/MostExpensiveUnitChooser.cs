using Ironwake.Buildables;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers.Drones;

namespace Ironwake.AI.FactoryManagers;

/// <summary>Chooses the unit that keeps the most drones busy.</summary>
public sealed class MostExpensiveUnitChooser : UnitChooser
{
    private readonly IReadOnlyList<IBuildableWrapper<IUnit>> _units;

    public MostExpensiveUnitChooser(IReadOnlyList<IBuildableWrapper<IUnit>> units, DroneManager droneManager) : base(droneManager)
    {
        _units = units;
        Choose();
    }

    protected override IBuildableWrapper<IUnit>? FindBestUnit() => _units.Where(IsAffordable).MaxBy(unit => unit.Buildable.NumOfDronesRequired);
}

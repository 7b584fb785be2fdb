using Ironwake.Buildables;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers.Drones;

namespace Ironwake.AI.FactoryManagers;

/// <summary>Draws lots for each unit.</summary>
public sealed class RandomAffordableUnitChooser : UnitChooser
{
    private readonly IReadOnlyList<IBuildableWrapper<IUnit>> _units;

    public RandomAffordableUnitChooser(IReadOnlyList<IBuildableWrapper<IUnit>> units, DroneManager droneManager) : base(droneManager)
    {
        _units = units;
        Choose();
    }

    public override void OnUnitBuilt() => Choose();

    protected override IBuildableWrapper<IUnit>? FindBestUnit() => Draw([.. _units.Where(IsAffordable)]);
}

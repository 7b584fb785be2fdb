using Ironwake.AI.ThreatMonitors;
using Ironwake.Buildables;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers.Drones;
using Ironwake.Utils;

namespace Ironwake.AI.FactoryManagers;

/// <summary>Says what factories are to make next, and thinks again when the cruiser's drones or a threat change.</summary>
public abstract class UnitChooser : IManagedDisposable
{
    private readonly DroneManager _droneManager;
    private readonly BaseThreatMonitor[] _threatMonitors;

    /// <summary>A chooser's own constructor ends with its first <see cref="Choose"/>.</summary>
    protected UnitChooser(DroneManager droneManager, params BaseThreatMonitor[] threatMonitors)
    {
        _droneManager = droneManager;
        _threatMonitors = threatMonitors;
        _droneManager.DroneNumChanged += OnCircumstancesChanged;
        foreach (BaseThreatMonitor monitor in _threatMonitors)
            monitor.ThreatLevelChanged += OnCircumstancesChanged;
    }

    public event EventHandler? ChosenUnitChanged;

    public IBuildableWrapper<IUnit>? ChosenUnit
    {
        get;
        private set
        {
            if (value == field)
                return;

            field = value;
            ChosenUnitChanged?.Invoke(this, EventArgs.Empty);
        }
    }

    public virtual void OnUnitBuilt() { }

    public void DisposeManagedState()
    {
        _droneManager.DroneNumChanged -= OnCircumstancesChanged;
        foreach (BaseThreatMonitor monitor in _threatMonitors)
            monitor.ThreatLevelChanged -= OnCircumstancesChanged;
    }

    protected static IBuildableWrapper<IUnit>? Draw(List<IBuildableWrapper<IUnit>> pool) =>
        pool.Count == 0 ? null : RandomGenerator.RandomItem(pool);

    protected abstract IBuildableWrapper<IUnit>? FindBestUnit();

    protected void Choose() => ChosenUnit = FindBestUnit();

    protected bool IsAffordable(IBuildableWrapper<IUnit> unit) => _droneManager.CanSupportDroneConsumer(unit.Buildable.NumOfDronesRequired);

    private void OnCircumstancesChanged(object? sender, EventArgs e) => Choose();
}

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

/// <summary>Draws lots for each ship: no flak under an empty sky, and twice the chance of a frigate against both arms.</summary>
public sealed class ThreatAwareRandomNavalChooser : UnitChooser
{
    private const string AntiAirShipName = "FlakTurtle";
    private const string AllRoundShipName = "Frigate";

    private readonly IReadOnlyList<IBuildableWrapper<IUnit>> _units;
    private readonly BaseThreatMonitor _airThreat;
    private readonly BaseThreatMonitor _navalThreat;

    public ThreatAwareRandomNavalChooser(
        IReadOnlyList<IBuildableWrapper<IUnit>> units, DroneManager droneManager, BaseThreatMonitor airThreat, BaseThreatMonitor navalThreat)
        : base(droneManager, airThreat, navalThreat)
    {
        _units = units;
        _airThreat = airThreat;
        _navalThreat = navalThreat;
        Choose();
    }

    public override void OnUnitBuilt() => Choose();

    protected override IBuildableWrapper<IUnit>? FindBestUnit()
    {
        List<IBuildableWrapper<IUnit>> affordable = [.. _units.Where(IsAffordable)];
        if (_airThreat.CurrentThreatLevel == ThreatLevel.None)
            return Draw(affordable.FindAll(unit => !IsCalled(unit, AntiAirShipName))) ?? Draw(affordable);

        return _navalThreat.CurrentThreatLevel == ThreatLevel.None
            ? Draw(affordable)
            : Draw([.. affordable, .. affordable.Where(unit => IsCalled(unit, AllRoundShipName))]);
    }

    private static bool IsCalled(IBuildableWrapper<IUnit> unit, string name) => unit.Buildable.PrefabName.Contains(name, StringComparison.Ordinal);
}

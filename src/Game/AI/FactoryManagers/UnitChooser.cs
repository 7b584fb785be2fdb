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

/*
 * Keeps the list of a cruiser's living units and announces their start, completion and loss. It
 * waits for the building monitor to report a finished factory and then listens to that factory
 * until it is destroyed. Units that started there, and units handed in through
 * RegisterExternalUnit, all pass through Track, which lists them and watches for their
 * destruction.
 */
using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Buildables.Units;
using Ironwake.Engine;
using Ironwake.Utils;

namespace Ironwake.Cruisers.Construction;

/// <summary>Follows the units of a cruiser's finished factories, also after a factory is lost.</summary>
public sealed class CruiserUnitMonitor : ICruiserUnitMonitor, IManagedDisposable
{
    private readonly ICruiserBuildingMonitor _buildingMonitor;
    private readonly List<IUnit> _aliveUnits = [];

    public CruiserUnitMonitor(ICruiserBuildingMonitor buildingMonitor)
    {
        _buildingMonitor = buildingMonitor;
        _buildingMonitor.BuildingCompleted += OnBuildingCompleted;
    }

    public event EventHandler<UnitStartedEventArgs>? UnitStarted;

    public event EventHandler<UnitCompletedEventArgs>? UnitCompleted;

    public event EventHandler<UnitDestroyedEventArgs>? UnitDestroyed;

    public IReadOnlyList<IUnit> AliveUnits => _aliveUnits;

    /// <summary>
    /// A unit already destroyed is refused, because only a later Destroyed event would take it off
    /// the list again.
    /// </summary>
    public void RegisterExternalUnit(IUnit unit)
    {
        if (unit.Exists() && !unit.IsDestroyed)
            Track(unit);
    }

    /// <summary>
    /// Factories already subscribed to keep reporting; only newly finished ones are no longer
    /// noticed.
    /// </summary>
    public void DisposeManagedState() => _buildingMonitor.BuildingCompleted -= OnBuildingCompleted;

    private void OnBuildingCompleted(object? sender, BuildingCompletedEventArgs e)
    {
        if (e.CompletedBuilding is not IFactory factory)
            return;

        factory.UnitStarted += OnUnitStarted;
        factory.UnitCompleted += OnUnitCompleted;
        factory.Destroyed += OnFactoryDestroyed;
    }

    /// <summary>
    /// Units of the lost factory stay listed, because their own Destroyed events, not the
    /// factory's, remove them.
    /// </summary>
    private void OnFactoryDestroyed(object? sender, DestroyedEventArgs e)
    {
        IFactory factory = (IFactory)e.DestroyedTarget;
        factory.UnitStarted -= OnUnitStarted;
        factory.UnitCompleted -= OnUnitCompleted;
        factory.Destroyed -= OnFactoryDestroyed;
    }

    private void OnUnitStarted(object? sender, UnitStartedEventArgs e) => Track(e.StartedUnit);

    private void OnUnitCompleted(object? sender, UnitCompletedEventArgs e) => UnitCompleted?.Invoke(this, e);

    private void Track(IUnit unit)
    {
        // The same unit may arrive both from a factory and from outside. The second arrival must
        // not attach another handler or announce another start.
        if (_aliveUnits.Contains(unit))
            return;

        _aliveUnits.Add(unit);
        unit.Destroyed += OnUnitDestroyed;
        UnitStarted?.Invoke(this, new UnitStartedEventArgs(unit));
    }

    private void OnUnitDestroyed(object? sender, DestroyedEventArgs e)
    {
        IUnit unit = (IUnit)e.DestroyedTarget;
        unit.Destroyed -= OnUnitDestroyed;
        // The unit leaves the list before the event is raised, so a listener that counts
        // AliveUnits gets the number without it.
        if (_aliveUnits.Remove(unit))
            UnitDestroyed?.Invoke(this, new UnitDestroyedEventArgs(unit));
    }
}

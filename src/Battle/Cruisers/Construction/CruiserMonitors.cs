/*
 * Keeps lists of a cruiser's living buildings and units and announces their start, completion and
 * loss. The abstract base owns the list and the subscription to Destroyed, while the derived
 * classes choose what to pass to Track and which events to raise. Buildings come from the
 * cruiser's own BuildingStarted event. Units come from factories, which the unit monitor discovers
 * through the building monitor's BuildingCompleted, so the building monitor has to be created
 * first. The list is updated before a start or a loss is announced.
 */
using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Buildables.Units;
using Ironwake.Engine;
using Ironwake.Utils;

namespace Ironwake.Cruisers.Construction;

/// <summary>Keeps what a cruiser builds, from the start of its construction to its loss.</summary>
public abstract class CruiserBuildableMonitor<TBuildable> : IManagedDisposable where TBuildable : class, IBuildable
{
    /// <summary>
    /// Only Track adds and only OnDestroyed removes, so what is listed here is also what this class
    /// is subscribed to.
    /// </summary>
    private readonly List<TBuildable> _alive = [];

    protected IReadOnlyList<TBuildable> Alive => _alive;

    public abstract void DisposeManagedState();

    /// <summary>
    /// A buildable that is already listed is ignored, so its start is not announced twice and its
    /// Destroyed handler is not attached twice.
    /// </summary>
    protected void Track(TBuildable buildable)
    {
        if (_alive.Contains(buildable))
            return;

        _alive.Add(buildable);
        buildable.Destroyed += OnDestroyed;
        OnStarted(buildable);
    }

    /// <summary>
    /// Called once when a buildable is taken in; it is already in Alive by then.
    /// </summary>
    protected abstract void OnStarted(TBuildable buildable);

    /// <summary>
    /// Called after the buildable has left Alive, so a count made from here no longer includes it.
    /// </summary>
    protected abstract void OnLost(TBuildable buildable);

    private void OnDestroyed(object? sender, DestroyedEventArgs e)
    {
        TBuildable buildable = (TBuildable)e.DestroyedTarget;
        buildable.Destroyed -= OnDestroyed;
        // The result of Remove decides whether a loss is announced, so one entry leads to one call
        // of OnLost.
        if (_alive.Remove(buildable))
            OnLost(buildable);
    }
}

/// <summary>Knows a cruiser's buildings, also those still under construction.</summary>
public interface ICruiserBuildingMonitor
{
    event EventHandler<BuildingStartedEventArgs>? BuildingStarted;

    event EventHandler<BuildingCompletedEventArgs>? BuildingCompleted;

    event EventHandler<BuildingDestroyedEventArgs>? BuildingDestroyed;

    IReadOnlyList<IBuilding> AliveBuildings { get; }
}

/// <summary>Follows the buildings that a cruiser begins.</summary>
public sealed class CruiserBuildingMonitor : CruiserBuildableMonitor<IBuilding>, ICruiserBuildingMonitor
{
    private readonly ICruiserController _cruiser;

    public CruiserBuildingMonitor(ICruiserController cruiser)
    {
        _cruiser = cruiser;
        _cruiser.BuildingStarted += OnBuildingStarted;
    }

    public event EventHandler<BuildingStartedEventArgs>? BuildingStarted;

    public event EventHandler<BuildingCompletedEventArgs>? BuildingCompleted;

    public event EventHandler<BuildingDestroyedEventArgs>? BuildingDestroyed;

    public IReadOnlyList<IBuilding> AliveBuildings => Alive;

    /// <summary>
    /// Ends only the intake of new buildings. Those already tracked still report their completion
    /// and loss.
    /// </summary>
    public override void DisposeManagedState() => _cruiser.BuildingStarted -= OnBuildingStarted;

    protected override void OnStarted(IBuilding buildable)
    {
        buildable.CompletedBuildable += OnBuildingCompleted;
        BuildingStarted?.Invoke(this, new BuildingStartedEventArgs(buildable));
    }

    protected override void OnLost(IBuilding buildable)
    {
        // Needed for a building lost before it was finished; after completion the handler is
        // already gone and this does nothing.
        buildable.CompletedBuildable -= OnBuildingCompleted;
        BuildingDestroyed?.Invoke(this, new BuildingDestroyedEventArgs(buildable));
    }

    private void OnBuildingStarted(object? sender, BuildingStartedEventArgs e) => Track(e.StartedBuilding);

    private void OnBuildingCompleted(object? sender, EventArgs e)
    {
        IBuilding building = (IBuilding)sender!;
        // Detached at the first completion, so one building is announced as completed only once.
        building.CompletedBuildable -= OnBuildingCompleted;
        BuildingCompleted?.Invoke(this, new BuildingCompletedEventArgs(building));
    }
}

/// <summary>Knows a cruiser's units, also those still under construction.</summary>
public interface ICruiserUnitMonitor
{
    event EventHandler<UnitStartedEventArgs>? UnitStarted;

    event EventHandler<UnitCompletedEventArgs>? UnitCompleted;

    /// <summary>Raised for every unit that is gone. One that nobody has destroyed still has health.</summary>
    event EventHandler<UnitDestroyedEventArgs>? UnitDestroyed;

    IReadOnlyList<IUnit> AliveUnits { get; }

    /// <summary>Takes in a unit that no factory of the cruiser has made.</summary>
    void RegisterExternalUnit(IUnit unit);
}

/// <summary>Follows the units of a cruiser's finished factories, also after a factory is lost.</summary>
public sealed class CruiserUnitMonitor : CruiserBuildableMonitor<IUnit>, ICruiserUnitMonitor
{
    private readonly ICruiserBuildingMonitor _buildingMonitor;

    /// <summary>
    /// Factories finished before this subscription are not picked up, so create the monitor before
    /// the cruiser completes its first factory.
    /// </summary>
    public CruiserUnitMonitor(ICruiserBuildingMonitor buildingMonitor)
    {
        _buildingMonitor = buildingMonitor;
        _buildingMonitor.BuildingCompleted += OnBuildingCompleted;
    }

    public event EventHandler<UnitStartedEventArgs>? UnitStarted;

    public event EventHandler<UnitCompletedEventArgs>? UnitCompleted;

    public event EventHandler<UnitDestroyedEventArgs>? UnitDestroyed;

    public IReadOnlyList<IUnit> AliveUnits => Alive;

    /// <summary>
    /// A unit already destroyed is refused, because only a later Destroyed event would take it off
    /// the list. An accepted unit raises UnitStarted like one from a factory, but this class raises
    /// UnitCompleted only when a factory reports it.
    /// </summary>
    public void RegisterExternalUnit(IUnit unit)
    {
        if (unit.Exists() && !unit.IsDestroyed)
            Track(unit);
    }

    /// <summary>
    /// Stops new factories from being picked up. Those already subscribed to go on reporting units
    /// until they are destroyed.
    /// </summary>
    public override void DisposeManagedState() => _buildingMonitor.BuildingCompleted -= OnBuildingCompleted;

    protected override void OnStarted(IUnit buildable) => UnitStarted?.Invoke(this, new UnitStartedEventArgs(buildable));

    protected override void OnLost(IUnit buildable) => UnitDestroyed?.Invoke(this, new UnitDestroyedEventArgs(buildable));

    private void OnBuildingCompleted(object? sender, BuildingCompletedEventArgs e)
    {
        // Other buildings make no units. Factories are subscribed to here, at completion, and not
        // when their construction starts.
        if (e.CompletedBuilding is not IFactory factory)
            return;

        factory.UnitStarted += OnUnitStarted;
        factory.UnitCompleted += OnUnitCompleted;
        factory.Destroyed += OnFactoryDestroyed;
    }

    /// <summary>
    /// Detaches from the factory alone. Its units stay in Alive, since each has its own Destroyed
    /// subscription made in Track.
    /// </summary>
    private void OnFactoryDestroyed(object? sender, DestroyedEventArgs e)
    {
        IFactory factory = (IFactory)e.DestroyedTarget;
        factory.UnitStarted -= OnUnitStarted;
        factory.UnitCompleted -= OnUnitCompleted;
        factory.Destroyed -= OnFactoryDestroyed;
    }

    private void OnUnitStarted(object? sender, UnitStartedEventArgs e) => Track(e.StartedUnit);

    /// <summary>
    /// The factory's arguments are passed on as they are, but the sender becomes this monitor. The
    /// list does not change, as the unit was added when it started.
    /// </summary>
    private void OnUnitCompleted(object? sender, UnitCompletedEventArgs e) => UnitCompleted?.Invoke(this, e);
}

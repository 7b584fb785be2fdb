using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Buildables.Units;
using Ironwake.Engine;
using Ironwake.Utils;

namespace Ironwake.Cruisers.Construction;

/// <summary>Knows a cruiser's buildings, also those still under construction.</summary>
public interface ICruiserBuildingMonitor
{
    event EventHandler<BuildingStartedEventArgs>? BuildingStarted;

    event EventHandler<BuildingCompletedEventArgs>? BuildingCompleted;

    event EventHandler<BuildingDestroyedEventArgs>? BuildingDestroyed;

    IReadOnlyList<IBuilding> AliveBuildings { get; }
}

/// <summary>Follows every building from the start of its construction to its loss.</summary>
public sealed class CruiserBuildingMonitor : ICruiserBuildingMonitor, IManagedDisposable
{
    private readonly ICruiserController _cruiser;
    private readonly List<IBuilding> _aliveBuildings = [];

    public CruiserBuildingMonitor(ICruiserController cruiser)
    {
        _cruiser = cruiser;
        _cruiser.BuildingStarted += OnBuildingStarted;
    }

    public event EventHandler<BuildingStartedEventArgs>? BuildingStarted;

    public event EventHandler<BuildingCompletedEventArgs>? BuildingCompleted;

    public event EventHandler<BuildingDestroyedEventArgs>? BuildingDestroyed;

    public IReadOnlyList<IBuilding> AliveBuildings => _aliveBuildings;

    public void DisposeManagedState() => _cruiser.BuildingStarted -= OnBuildingStarted;

    private void OnBuildingStarted(object? sender, BuildingStartedEventArgs e)
    {
        IBuilding building = e.StartedBuilding;
        _aliveBuildings.Add(building);
        building.CompletedBuildable += OnBuildingCompleted;
        building.Destroyed += OnBuildingDestroyed;
        BuildingStarted?.Invoke(this, new BuildingStartedEventArgs(building));
    }

    private void OnBuildingCompleted(object? sender, EventArgs e)
    {
        IBuilding building = (IBuilding)sender!;
        building.CompletedBuildable -= OnBuildingCompleted;
        BuildingCompleted?.Invoke(this, new BuildingCompletedEventArgs(building));
    }

    private void OnBuildingDestroyed(object? sender, DestroyedEventArgs e)
    {
        IBuilding building = (IBuilding)e.DestroyedTarget;
        building.CompletedBuildable -= OnBuildingCompleted;
        building.Destroyed -= OnBuildingDestroyed;
        _aliveBuildings.Remove(building);
        BuildingDestroyed?.Invoke(this, new BuildingDestroyedEventArgs(building));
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

    public void RegisterExternalUnit(IUnit unit)
    {
        if (unit.Exists() && !unit.IsDestroyed)
            Track(unit);
    }

    public void DisposeManagedState() => _buildingMonitor.BuildingCompleted -= OnBuildingCompleted;

    private void OnBuildingCompleted(object? sender, BuildingCompletedEventArgs e)
    {
        if (e.CompletedBuilding is not IFactory factory)
            return;

        factory.UnitStarted += OnUnitStarted;
        factory.UnitCompleted += OnUnitCompleted;
        factory.Destroyed += OnFactoryDestroyed;
    }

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
        if (_aliveUnits.Remove(unit))
            UnitDestroyed?.Invoke(this, new UnitDestroyedEventArgs(unit));
    }
}

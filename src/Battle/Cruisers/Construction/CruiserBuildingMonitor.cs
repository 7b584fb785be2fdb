/*
 * Turns the cruiser's BuildingStarted event into a list of living buildings and three events of
 * its own. A started building is listed and subscribed to; its completion is passed on, and its
 * destruction takes it off the list. The list changes before a start or a loss is announced, so a
 * listener that reads AliveBuildings then sees the new state.
 */
using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Utils;

namespace Ironwake.Cruisers.Construction;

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

    /// <summary>
    /// Ends only the intake of new buildings. Those already listed keep their handlers and are
    /// still reported until they are destroyed.
    /// </summary>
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
        // A building lost during construction still has this handler. For a finished one it is
        // already gone, and removing it again does nothing.
        building.CompletedBuildable -= OnBuildingCompleted;
        building.Destroyed -= OnBuildingDestroyed;
        _aliveBuildings.Remove(building);
        BuildingDestroyed?.Invoke(this, new BuildingDestroyedEventArgs(building));
    }
}

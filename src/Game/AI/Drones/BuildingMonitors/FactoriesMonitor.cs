using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Cruisers.Construction;
using Ironwake.Utils;

namespace Ironwake.AI.Drones.BuildingMonitors;

/// <summary>Keeps a monitor for each of a cruiser's completed factories.</summary>
public sealed class FactoriesMonitor : IManagedDisposable
{
    private const int LeastDesiredUnits = 2;
    private const int MostDesiredUnits = 4;

    private readonly ICruiserBuildingMonitor _buildingMonitor;
    private readonly List<FactoryMonitor> _completedFactories = [];

    public FactoriesMonitor(ICruiserBuildingMonitor buildingMonitor)
    {
        _buildingMonitor = buildingMonitor;
        _buildingMonitor.BuildingCompleted += OnBuildingCompleted;
        _buildingMonitor.BuildingDestroyed += OnBuildingDestroyed;
    }

    public IReadOnlyList<FactoryMonitor> CompletedFactories => _completedFactories;

    public void DisposeManagedState()
    {
        _buildingMonitor.BuildingCompleted -= OnBuildingCompleted;
        _buildingMonitor.BuildingDestroyed -= OnBuildingDestroyed;
        _completedFactories.Clear();
    }

    private void OnBuildingCompleted(object? sender, BuildingCompletedEventArgs e)
    {
        if (e.CompletedBuilding is IFactory factory)
            _completedFactories.Add(new FactoryMonitor(factory, RandomGenerator.Range(LeastDesiredUnits, MostDesiredUnits)));
    }

    private void OnBuildingDestroyed(object? sender, BuildingDestroyedEventArgs e) =>
        _completedFactories.RemoveAll(monitor => monitor.Factory == e.DestroyedBuilding);
}

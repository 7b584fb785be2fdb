using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Buildables.Variants;
using Ironwake.Cruisers.Construction;
using Ironwake.Cruisers.Drones;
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

/// <summary>
/// Counts a factory's units until it has had its share of the drones. It serves the opponent; the hints have one of
/// their own.
/// </summary>
public sealed class FactoryMonitor
{
    private readonly int _desiredNumOfUnits;
    private int _numOfCompletedUnits;

    public FactoryMonitor(IFactory factory, int desiredNumOfUnits)
    {
        Factory = factory;
        _desiredNumOfUnits = desiredNumOfUnits;
        factory.UnitCompleted += (_, _) => _numOfCompletedUnits++;
    }

    public IFactory Factory { get; }

    public bool HasFactoryBuiltDesiredNumOfUnits => _numOfCompletedUnits >= _desiredNumOfUnits;
}

/// <summary>Says whether a factory holds drones that buildings should have.</summary>
public sealed class FactoryAnalyzer(FactoriesMonitor factoriesMonitor, IFilter<FactoryMonitor> wastingDronesFilter)
{
    public bool AreAnyFactoriesWronglyUsingDrones => factoriesMonitor.CompletedFactories.Any(wastingDronesFilter.IsMatch);
}

/// <summary>Matches a factory that has made its units and still holds drones.</summary>
public sealed class FactoryWastingDronesFilter : IFilter<FactoryMonitor>
{
    public bool IsMatch(FactoryMonitor element) =>
        element is { HasFactoryBuiltDesiredNumOfUnits: true, Factory.DroneConsumer.State: not DroneConsumerState.Idle };

    public bool IsMatch(FactoryMonitor element, VariantPrefab? variant) => false;
}

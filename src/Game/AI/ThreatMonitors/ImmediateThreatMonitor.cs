using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Drones;

namespace Ironwake.AI.ThreatMonitors;

/// <summary>Measures a threat by the buildings that the enemy begins. It listens for as long as that cruiser lasts.</summary>
public abstract class ImmediateThreatMonitor : BaseThreatMonitor
{
    private readonly ThreatEvaluator _threatEvaluator;

    protected ImmediateThreatMonitor(ICruiserController enemyCruiser, ThreatEvaluator threatEvaluator)
    {
        _threatEvaluator = threatEvaluator;
        enemyCruiser.BuildingStarted += (_, e) => OnBuildingStarted(e.StartedBuilding);
    }

    protected abstract void OnBuildingStarted(IBuilding building);

    protected abstract float FindThreatEvaluationParameter();

    protected void EvaluateThreatLevel() => CurrentThreatLevel = _threatEvaluator.FindThreatLevel(FindThreatEvaluationParameter());
}

/// <summary>Counts the drones that build the enemy's factories of one kind, or work in them.</summary>
public sealed class FactoryThreatMonitor(ICruiserController enemyCruiser, ThreatEvaluator threatEvaluator, UnitCategory threatCategory)
    : ImmediateThreatMonitor(enemyCruiser, threatEvaluator)
{
    private readonly List<IFactory> _factories = [];

    protected override void OnBuildingStarted(IBuilding building)
    {
        if (building is not IFactory factory || factory.UnitCategory != threatCategory)
            return;

        _factories.Add(factory);
        factory.Destroyed += OnFactoryDestroyed;
        factory.DroneNumChanged += OnDroneNumChanged;
        EvaluateThreatLevel();
    }

    protected override float FindThreatEvaluationParameter() => _factories.Sum(factory => factory.NumOfDrones);

    private void OnDroneNumChanged(object? sender, DroneNumChangedEventArgs e) => EvaluateThreatLevel();

    private void OnFactoryDestroyed(object? sender, DestroyedEventArgs e)
    {
        IFactory factory = (IFactory)e.DestroyedTarget;
        factory.Destroyed -= OnFactoryDestroyed;
        factory.DroneNumChanged -= OnDroneNumChanged;
        _factories.Remove(factory);
        EvaluateThreatLevel();
    }
}

/// <summary>Adds up how far the enemy's buildings of one class have come. It notices each when it is half built.</summary>
public sealed class BuildingThreatMonitor<TBuilding>(ICruiserController enemyCruiser, ThreatEvaluator threatEvaluator)
    : ImmediateThreatMonitor(enemyCruiser, threatEvaluator)
    where TBuilding : class, IBuilding
{
    private const float BUILD_PROGRESS_CONSIDERED_THREAT = 0.5f;

    private readonly List<IBuildable> _buildings = [];

    protected override void OnBuildingStarted(IBuilding building)
    {
        if (building is not TBuilding)
            return;

        _buildings.Add(building);
        building.BuildableProgress += OnProgress;
        building.CompletedBuildable += OnCompleted;
        building.Destroyed += OnDestroyed;
    }

    protected override float FindThreatEvaluationParameter() => _buildings.Sum(building => building.BuildProgress);

    private void OnProgress(object? sender, BuildProgressEventArgs e)
    {
        if (e.Buildable.BuildProgress < BUILD_PROGRESS_CONSIDERED_THREAT)
            return;

        e.Buildable.BuildableProgress -= OnProgress;
        EvaluateThreatLevel();
    }

    private void OnCompleted(object? sender, EventArgs e) => EvaluateThreatLevel();

    private void OnDestroyed(object? sender, DestroyedEventArgs e)
    {
        IBuildable building = (IBuildable)e.DestroyedTarget;
        building.BuildableProgress -= OnProgress;
        building.CompletedBuildable -= OnCompleted;
        building.Destroyed -= OnDestroyed;
        _buildings.Remove(building);
        EvaluateThreatLevel();
    }
}

/// <summary>Turns a measure of a threat into its level.</summary>
public sealed class ThreatEvaluator(float valueRequiredForHighThreatLevel)
{
    public ThreatLevel FindThreatLevel(float value)
    {
        if (value <= 0)
            return ThreatLevel.None;

        return value < valueRequiredForHighThreatLevel ? ThreatLevel.Low : ThreatLevel.High;
    }
}

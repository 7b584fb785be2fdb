using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Drones;

namespace Ironwake.AI.ThreatMonitors;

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

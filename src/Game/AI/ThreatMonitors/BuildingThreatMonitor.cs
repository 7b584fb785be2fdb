using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Cruisers;

namespace Ironwake.AI.ThreatMonitors;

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

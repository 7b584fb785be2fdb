using Ironwake.Buildables.Buildings;
using Ironwake.Cruisers;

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

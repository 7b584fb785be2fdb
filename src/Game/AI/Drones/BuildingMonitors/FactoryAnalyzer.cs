using Ironwake.Utils;

namespace Ironwake.AI.Drones.BuildingMonitors;

/// <summary>Says whether a factory holds drones that buildings should have.</summary>
public sealed class FactoryAnalyzer(FactoriesMonitor factoriesMonitor, IFilter<FactoryMonitor> wastingDronesFilter)
{
    public bool AreAnyFactoriesWronglyUsingDrones => factoriesMonitor.CompletedFactories.Any(wastingDronesFilter.IsMatch);
}

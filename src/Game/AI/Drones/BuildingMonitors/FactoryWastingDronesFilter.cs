using Ironwake.Buildables.Variants;
using Ironwake.Cruisers.Drones;
using Ironwake.Utils;

namespace Ironwake.AI.Drones.BuildingMonitors;

/// <summary>Matches a factory that has made its units and still holds drones.</summary>
public sealed class FactoryWastingDronesFilter : IFilter<FactoryMonitor>
{
    public bool IsMatch(FactoryMonitor element) =>
        element is { HasFactoryBuiltDesiredNumOfUnits: true, Factory.DroneConsumer.State: not DroneConsumerState.Idle };

    public bool IsMatch(FactoryMonitor element, VariantPrefab? variant) => false;
}

using Ironwake.Buildables.Buildings.Factories;

namespace Ironwake.AI.Drones.BuildingMonitors;

/// <summary>Counts a factory's units until it has had its share of the drones.</summary>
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

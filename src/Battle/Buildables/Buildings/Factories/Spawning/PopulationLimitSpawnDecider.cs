using Ironwake.Buildables.Units;
using Ironwake.Cruisers.Construction;

namespace Ironwake.Buildables.Buildings.Factories.Spawning;

/// <summary>Waits while the cruiser has as many units as it may.</summary>
public sealed class PopulationLimitSpawnDecider(ICruiserUnitMonitor unitMonitor, int populationLimit) : IUnitSpawnDecider
{
    public bool CanSpawnUnit(IUnit unitToSpawn) => unitMonitor.AliveUnits.Count < populationLimit;
}

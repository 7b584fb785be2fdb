using System.Numerics;
using Ironwake.Buildables.Units;

namespace Ironwake.Buildables.Buildings.Factories.Spawning;

/// <summary>Says where in the world a factory builds a unit.</summary>
public interface IUnitSpawnPositionFinder
{
    Vector3 FindSpawnPosition(IUnit unitToSpawn);
}

using System.Numerics;
using Ironwake.Buildables.Units;

namespace Ironwake.Buildables.Buildings.Factories.Spawning;

/// <summary>A little above the factory's roof.</summary>
public sealed class AirFactorySpawnPositionFinder(IFactory factory) : IUnitSpawnPositionFinder
{
    private const float FactoryHeights = 0.7f;

    public Vector3 FindSpawnPosition(IUnit unitToSpawn) =>
        factory.Transform.Position + new Vector3((FactoryHeights * factory.Size.Y + unitToSpawn.Size.Y / 2) * factory.Transform.Up, 0);
}

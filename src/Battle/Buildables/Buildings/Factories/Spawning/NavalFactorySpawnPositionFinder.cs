using System.Numerics;
using Ironwake.Buildables.Units;
using Ironwake.Utils;

namespace Ironwake.Buildables.Buildings.Factories.Spawning;

/// <summary>In the water a little before the factory, however high that stands.</summary>
public sealed class NavalFactorySpawnPositionFinder(IFactory factory) : IUnitSpawnPositionFinder
{
    private const float FactoryWidths = 0.6f;

    public Vector3 FindSpawnPosition(IUnit unitToSpawn)
    {
        float distance = FactoryWidths * factory.Size.X + unitToSpawn.Size.X / 2;
        Vector3 position = factory.Transform.Position;
        return position with
        {
            X = position.X + (factory.Transform.Right.X >= 0 ? distance : -distance),
            Y = Constants.WATER_LINE + unitToSpawn.YSpawnOffset,
        };
    }
}

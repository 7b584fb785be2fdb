using Ironwake.Buildables.Units;

namespace Ironwake.Buildables.Buildings.Factories.Spawning;

/// <summary>Agrees when all its deciders do. Those after the first that refuses aren't asked.</summary>
public sealed class CompositeSpawnDecider(params IUnitSpawnDecider[] spawnDeciders) : IUnitSpawnDecider
{
    public bool CanSpawnUnit(IUnit unitToSpawn)
    {
        foreach (IUnitSpawnDecider decider in spawnDeciders)
        {
            if (!decider.CanSpawnUnit(unitToSpawn))
                return false;
        }

        return true;
    }
}

using Ironwake.Buildables.Units;

namespace Ironwake.Buildables.Buildings.Factories.Spawning;

/// <summary>Says whether a factory may begin its next unit now.</summary>
public interface IUnitSpawnDecider
{
    /// <param name="unitToSpawn">The template of the chosen kind.</param>
    bool CanSpawnUnit(IUnit unitToSpawn);
}

using Ironwake.Buildables.Units;

namespace Ironwake.Buildables.Buildings.Factories.Spawning;

/// <summary>Makes a short break between two units, but answers a new choice at once.</summary>
public sealed class CooldownSpawnDecider(IUnitSpawnTimer unitSpawnTimer) : IUnitSpawnDecider
{
    private const float MIN_BUILD_BREAK_IN_S = 0.5f;

    public bool CanSpawnUnit(IUnit unitToSpawn) =>
        unitSpawnTimer.TimeSinceUnitWasChosenInS < MIN_BUILD_BREAK_IN_S
        || unitSpawnTimer.TimeSinceFactoryWasClearInS > MIN_BUILD_BREAK_IN_S;
}

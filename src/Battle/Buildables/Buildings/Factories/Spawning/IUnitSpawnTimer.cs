namespace Ironwake.Buildables.Buildings.Factories.Spawning;

/// <summary>Knows how long ago things happened in a factory.</summary>
public interface IUnitSpawnTimer
{
    /// <summary>Since the last unit was completed, or lost unfinished.</summary>
    float TimeSinceFactoryWasClearInS { get; }

    float TimeSinceUnitWasChosenInS { get; }
}

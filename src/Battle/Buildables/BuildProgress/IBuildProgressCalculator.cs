namespace Ironwake.Buildables.BuildProgress;

/// <summary>A side's rule for how fast drones work.</summary>
public interface IBuildProgressCalculator
{
    /// <summary>The drone-seconds of work that are done in so many seconds.</summary>
    float CalculateBuildProgressInDroneS(IBuildable buildableUnderConstruction, float deltaTime);
}

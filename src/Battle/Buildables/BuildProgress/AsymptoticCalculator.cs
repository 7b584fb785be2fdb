namespace Ironwake.Buildables.BuildProgress;

/// <summary>Comes ever closer to completion and never gets there, so that the tutorial can explain in peace.</summary>
public sealed class AsymptoticCalculator : IBuildProgressCalculator
{
    private const float PROPORTION_OF_REMAINING_PROGRESS = 0.05f;
    private const float MAX_BUILD_PROGRESS = 0.95f;

    public float CalculateBuildProgressInDroneS(IBuildable buildableUnderConstruction, float deltaTime) =>
        buildableUnderConstruction.BuildProgress >= MAX_BUILD_PROGRESS
            ? 0
            : buildableUnderConstruction.CostInDroneS
                * (1 - buildableUnderConstruction.BuildProgress)
                * PROPORTION_OF_REMAINING_PROGRESS
                * deltaTime;
}

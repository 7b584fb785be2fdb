using Ironwake.Data.Settings;
using Ironwake.Utils;

namespace Ironwake.Buildables.BuildProgress;

/// <summary>Makes the rules by which the two cruisers build.</summary>
public sealed class BuildProgressCalculatorFactory(BuildSpeedCalculator buildSpeedCalculator, SettingsManager settingsManager)
{
    public IBuildProgressCalculator CreatePlayerCruiserCalculator() => CreateLinear(BuildSpeedMultipliers.DEFAULT);

    public IBuildProgressCalculator CreateAICruiserCalculator(Difficulty difficulty) =>
        CreateLinear(buildSpeedCalculator.FindAIBuildSpeed(difficulty));

    public IBuildProgressCalculator CreateIncrementalAICruiserCalculator(Difficulty difficulty, int levelNum, bool isSideQuest) =>
        CreateLinear(buildSpeedCalculator.FindIncrementalAICruiserBuildSpeed(difficulty, levelNum, isSideQuest));

    /// <summary>Builds at the given speed until it is told to hurry.</summary>
    public CompositeCalculator CreateCompositeCalculator(float defaultBuildSpeedMultiplier) => new(
        CreateLinear(defaultBuildSpeedMultiplier),
        CreateLinear(BuildSpeedMultipliers.FAST),
        CreateLinear(BuildSpeedMultipliers.VERY_FAST))
    {
        BuildSpeed = BuildSpeed.InfinitelySlow,
    };

    private LinearCalculator CreateLinear(float multiplier) => new(multiplier, settingsManager);
}

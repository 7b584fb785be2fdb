using Ironwake.Data.Settings;
using Ironwake.Utils;
using Ironwake.Utils.Factories;

namespace Ironwake.Buildables.BuildProgress;

/// <summary>A side's rule for how fast drones work.</summary>
public interface IBuildProgressCalculator
{
    /// <summary>The drone-seconds of work that are done in so many seconds.</summary>
    float CalculateBuildProgressInDroneS(IBuildable buildableUnderConstruction, float deltaTime);
}

/// <summary>Twice the drones do twice the work.</summary>
public sealed class LinearCalculator(float buildSpeedMultiplier, SettingsManager settingsManager) : IBuildProgressCalculator
{
    /// <summary>The speed of both sides while the turbo setting is on.</summary>
    private const float TURBO_MULTIPLIER = 10;

    private readonly bool _isTurboSet = settingsManager.TurboMode;

    private float BuildMultiplier => _isTurboSet && FactoryProvider.Rules.AllowsCheatSettings ? TURBO_MULTIPLIER : buildSpeedMultiplier;

    public float CalculateBuildProgressInDroneS(IBuildable buildableUnderConstruction, float deltaTime) =>
        BuildMultiplier
        * buildableUnderConstruction.BuildProgressBoostable.BoostMultiplier
        * (buildableUnderConstruction.DroneConsumer?.NumOfDrones ?? 0)
        * deltaTime;
}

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

/// <summary>Builds at one of three speeds, until it is told another.</summary>
public sealed class CompositeCalculator(
    IBuildProgressCalculator slowCalculator, IBuildProgressCalculator normalCalculator, IBuildProgressCalculator fastCalculator)
    : IBuildProgressCalculator
{
    private IBuildProgressCalculator? _chosenCalculator;

    /// <summary>Normal at first.</summary>
    public BuildSpeed BuildSpeed
    {
        set => _chosenCalculator = value switch
        {
            BuildSpeed.InfinitelySlow => slowCalculator,
            BuildSpeed.Normal => normalCalculator,
            BuildSpeed.VeryFast => fastCalculator,
            _ => throw new ArgumentOutOfRangeException(nameof(value), value, null),
        };
    }

    public float CalculateBuildProgressInDroneS(IBuildable buildableUnderConstruction, float deltaTime) =>
        (_chosenCalculator ?? normalCalculator).CalculateBuildProgressInDroneS(buildableUnderConstruction, deltaTime);
}

/// <summary>The speeds between which the tutorial switches.</summary>
public enum BuildSpeed
{
    InfinitelySlow = 0,
    Normal = 1,
    VeryFast = 2,
}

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

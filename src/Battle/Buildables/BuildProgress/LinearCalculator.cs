using Ironwake.Data.Settings;
using Ironwake.Utils.Factories;

namespace Ironwake.Buildables.BuildProgress;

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

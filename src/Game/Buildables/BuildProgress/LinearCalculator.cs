using Ironwake.Data.Settings;

namespace Ironwake.Buildables.BuildProgress;

/// <summary>Twice the drones do twice the work.</summary>
public sealed class LinearCalculator(float buildSpeedMultiplier, SettingsManager settingsManager) : IBuildProgressCalculator
{
    /// <summary>The speed of both sides while the turbo setting is on.</summary>
    private const float TURBO_MULTIPLIER = 10;

    private readonly float _buildMultiplier = settingsManager.TurboMode ? TURBO_MULTIPLIER : buildSpeedMultiplier;

    public float CalculateBuildProgressInDroneS(IBuildable buildableUnderConstruction, float deltaTime) =>
        _buildMultiplier
        * buildableUnderConstruction.BuildProgressBoostable.BoostMultiplier
        * (buildableUnderConstruction.DroneConsumer?.NumOfDrones ?? 0)
        * deltaTime;
}

using Ironwake.Data.Settings;
using Ironwake.Utils.PlatformAbstractions;
using Ironwake.Utils.PlatformAbstractions.Time;

namespace Ironwake.UI.Cameras.Helpers.Calculators;

/// <summary>How far the camera moves in a frame with the pointer at the screen's edge.</summary>
public class EdgeScrollCalculator(
    ICamera camera, ITime time, CameraCalculatorSettings settings, SettingsManager settingsManager,
    LevelToMultiplierConverter levelToMultiplierConverter, float scrollMultiplier)
{
    public virtual float FindCameraPositionDeltaMagnitudeInM() =>
        camera.OrthographicSize / settings.ValidOrthographicSizes.Max
        * scrollMultiplier
        * time.UnscaledDeltaTime
        * levelToMultiplierConverter.LevelToMultiplier(settingsManager.ScrollSpeedLevel);
}

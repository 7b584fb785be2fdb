using Ironwake.Data.Settings;
using Ironwake.Utils.PlatformAbstractions;
using Ironwake.Utils.PlatformAbstractions.Time;

namespace Ironwake.UI.Cameras.Helpers.Calculators;

/// <summary>How far a drag moves the camera: against the drag, so that the sea goes with the finger.</summary>
public class ScrollCalculator(
    ICamera camera, ITime time, CameraCalculatorSettings settings, SettingsManager settingsManager,
    LevelToMultiplierConverter levelToMultiplierConverter, float scrollMultiplier)
{
    /// <param name="swipeDeltaX">In pixels.</param>
    public virtual float FindScrollDelta(float swipeDeltaX) =>
        -scrollMultiplier
        * (swipeDeltaX * camera.OrthographicSize / settings.ValidOrthographicSizes.Max)
        * time.UnscaledDeltaTime
        * levelToMultiplierConverter.LevelToMultiplier(settingsManager.ScrollSpeedLevel);
}

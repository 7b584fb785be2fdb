using Ironwake.Data.Settings;
using Ironwake.Utils.PlatformAbstractions;
using Ironwake.Utils.PlatformAbstractions.Time;

namespace Ironwake.UI.Cameras.Helpers.Calculators;

/// <summary>How far a movement of the wheel or of the fingers zooms. Closer views change in smaller steps.</summary>
/// <param name="zoomScale">Suits the kind of input: fingers report many pixels, a wheel small numbers.</param>
public class ZoomCalculator(
    ICamera camera, ITime time, CameraCalculatorSettings settings, float zoomScale, SettingsManager settingsManager,
    LevelToMultiplierConverter levelToMultiplierConverter)
{
    /// <returns>The change of the camera's size, never negative.</returns>
    public virtual float FindSizeDelta(float inputDelta) =>
        levelToMultiplierConverter.LevelToMultiplier(settingsManager.ZoomSpeedLevel)
        * MathF.Abs(inputDelta)
        * (camera.OrthographicSize / settings.ValidOrthographicSizes.Max)
        * zoomScale
        * time.UnscaledDeltaTime;
}

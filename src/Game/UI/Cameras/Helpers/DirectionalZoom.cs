using System.Numerics;
using Ironwake.Data.Settings;
using Ironwake.UI.Cameras.Targets;
using Ironwake.Utils;
using Ironwake.Utils.DataStructures;
using Ironwake.Utils.PlatformAbstractions;
using Ironwake.Utils.PlatformAbstractions.Time;

namespace Ironwake.UI.Cameras.Helpers;

/// <summary>Finds where a zoom leads. Changes of size are never negative.</summary>
public sealed class DirectionalZoom(ICamera camera, CameraCalculator calculator, CameraCalculatorSettings settings)
{
    public CameraTarget ZoomOut(float orthographicSizeDelta)
    {
        float size = ClampSize(camera.OrthographicSize + orthographicSizeDelta);
        IRange<float> validXPositions = calculator.FindValidCameraXPositions(size);
        return calculator.FindTarget(camera.Position.X.ClampLowFirst(validXPositions.Min, validXPositions.Max), size);
    }

    /// <param name="screenPoint">What is shown there stays there.</param>
    public CameraTarget ZoomIn(float orthographicSizeDelta, Vector3 screenPoint)
    {
        float size = ClampSize(camera.OrthographicSize - orthographicSizeDelta);
        Vector3 zoomTarget = camera.ScreenToWorldPoint(screenPoint);
        Vector3 viewportPoint = camera.WorldToViewportPoint(zoomTarget);
        Vector3 anchored = calculator.FindZoomingCameraPosition(
            new Vector2(zoomTarget.X, zoomTarget.Y), new Vector2(viewportPoint.X, viewportPoint.Y), size, camera.Aspect,
            camera.Position.Z);

        // No more is seen than before, so nothing has to hold the camera back.
        return calculator.FindTarget(anchored.X, size);
    }

    private float ClampSize(float size) =>
        size.ClampLowFirst(settings.ValidOrthographicSizes.Min, settings.ValidOrthographicSizes.Max);
}

/// <summary>How far a movement of the wheel or of the fingers zooms. Closer views change in smaller steps.</summary>
/// <param name="zoomScale">Suits the kind of input: fingers report many pixels, a wheel small numbers.</param>
public sealed class ZoomCalculator(
    ICamera camera, ITime time, CameraCalculatorSettings settings, float zoomScale, SettingsManager settingsManager,
    LevelToMultiplierConverter levelToMultiplierConverter)
{
    /// <returns>The change of the camera's size, never negative.</returns>
    public float FindSizeDelta(float inputDelta) =>
        levelToMultiplierConverter.LevelToMultiplier(settingsManager.ZoomSpeedLevel)
        * MathF.Abs(inputDelta)
        * (camera.OrthographicSize / settings.ValidOrthographicSizes.Max)
        * zoomScale
        * time.UnscaledDeltaTime;
}

/// <summary>What a speed level of the settings, from 1 to 9, means.</summary>
public sealed class LevelToMultiplierConverter
{
    private static readonly float[] Multipliers = [0.2f, 0.4f, 0.6f, 0.8f, 1, 1.5f, 2, 4, 8];

    public float LevelToMultiplier(int level)
    {
        if (level < 1 || level > Multipliers.Length)
            throw new ArgumentOutOfRangeException(nameof(level), level, $"Levels go from 1 to {Multipliers.Length}.");
        return Multipliers[level - 1];
    }
}

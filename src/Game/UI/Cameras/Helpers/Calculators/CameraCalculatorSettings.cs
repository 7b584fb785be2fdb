using System.Diagnostics.CodeAnalysis;
using Ironwake.Data.Settings;
using Ironwake.Utils.DataStructures;

namespace Ironwake.UI.Cameras.Helpers.Calculators;

/// <summary>The measures of the battle's view. Sizes are half the height of the view, all in metres.</summary>
public sealed class CameraCalculatorSettings
{
    public const float DEFAULT_ASPECT_RATIO = 1.333f;
    public const float DEFAULT_MAX_ORTHOGRAPHIC_SIZE = 38;
    public const float DEFAULT_MIN_ORTHOGRAPHIC_SIZE = 3;

    private readonly SettingsManager _settingsManager;
    private readonly SizeRange _validSizes = new();

    /// <param name="cameraAspectRatio">Width divided by height. A narrower view may grow higher, so that all see as wide.</param>
    public CameraCalculatorSettings(SettingsManager settingsManager, float cameraAspectRatio)
    {
        _settingsManager = settingsManager;
        Reset(cameraAspectRatio);
    }

    /// <summary>How much wider than a cruiser the view of it is.</summary>
    public float CruiserWidthMultiplier => 1.2f;

    /// <summary>The height of the water line in the world.</summary>
    public float MaxWaterPositionY => -1.5f;

    /// <summary>The share of the view's height below the water line.</summary>
    public float WaterProportion => 0.35f;

    public float ScrollSpeedGradient => 1.43f;

    public float ScrollSpeedConstant => 2.86f;

    /// <summary>How far the view of a cruiser leans towards the other one, as a share of its width.</summary>
    public float CruiserCameraPositionAdjustmentMultiplier => 0.08f;

    public float ScrollSpeed => _settingsManager.ScrollSpeedLevel;

    /// <summary>Always the same object, so that whoever keeps it follows the window's shape.</summary>
    public IRange<float> ValidOrthographicSizes => _validSizes;

    /// <summary>The part of the sea that may ever be in view.</summary>
    public IRange<float> CameraVisibleXRange { get; private set; }

    /// <summary>The usual measures for a view of this shape.</summary>
    [MemberNotNull(nameof(CameraVisibleXRange))]
    public void Reset(float cameraAspectRatio)
    {
        _validSizes.Max = DEFAULT_ASPECT_RATIO / cameraAspectRatio * DEFAULT_MAX_ORTHOGRAPHIC_SIZE;
        CameraVisibleXRange = FindCameraVisibleXRange(cameraAspectRatio, 0);
    }

    public void SetMaxOrthographicSize(float newMax, float cameraAspectRatio, float visibleCentreX = 0)
    {
        _validSizes.Max = newMax;
        RecentreCameraVisibleXRange(visibleCentreX, cameraAspectRatio);
    }

    public void RecentreCameraVisibleXRange(float centreX, float cameraAspectRatio) =>
        CameraVisibleXRange = FindCameraVisibleXRange(cameraAspectRatio, centreX);

    public IRange<float> FindCameraVisibleXRange(float cameraAspectRatio, float centreX)
    {
        float halfWidth = ValidOrthographicSizes.Max * cameraAspectRatio;
        return new Range<float>(centreX - halfWidth, centreX + halfWidth);
    }

    private sealed class SizeRange : IRange<float>
    {
        public float Min => DEFAULT_MIN_ORTHOGRAPHIC_SIZE;

        public float Max { get; set; }
    }
}

using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Ironwake.Cruisers;
using Ironwake.Data.Settings;
using Ironwake.UI.Cameras.Targets;
using Ironwake.Utils;
using Ironwake.Utils.DataStructures;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.UI.Cameras.Helpers;

/// <summary>
/// The geometry of the battle's view. The camera's height follows from its size, so that the water line always lies at
/// the same share of the screen.
/// </summary>
public sealed class CameraCalculator(ICamera camera, CameraCalculatorSettings settings)
{
    /// <summary>A boss that is no hull of its own is framed as if it were at least this wide.</summary>
    private const float MIN_WIDTH_OF_OTHERS_IN_M = 30;

    private const float SPACE_ABOVE_CRUISER_IN_M = 0.5f;

    public float FindCameraYPosition(float orthographicSize) =>
        orthographicSize + settings.MaxWaterPositionY - 2 * orthographicSize * settings.WaterProportion;

    public float FindCameraTopY(float orthographicSize) => FindCameraYPosition(orthographicSize) + orthographicSize;

    public CameraTarget FindTarget(float x, float orthographicSize) =>
        new(new Vector3(x, FindCameraYPosition(orthographicSize), camera.Position.Z), orthographicSize);

    /// <summary>The most similar view that shows no more than the visible sea.</summary>
    public CameraTarget FindValidTarget(CameraTarget target)
    {
        float size = Clamp(target.OrthographicSize, settings.ValidOrthographicSizes);
        return FindTarget(Clamp(target.Position.X, FindValidCameraXPositions(size)), size);
    }

    /// <summary>The size that shows a whole cruiser with its masts.</summary>
    public float FindCameraOrthographicSize(ICruiser cruiser)
    {
        float width = cruiser.Size.X * settings.CruiserWidthMultiplier;
        if (!cruiser.IsCruiser)
            width = MathF.Max(width, MIN_WIDTH_OF_OTHERS_IN_M);
        float size = width / camera.Aspect * 0.5f;

        float top = cruiser.GetCameraFocusBounds().Max.Y + SPACE_ABOVE_CRUISER_IN_M;
        if (FindCameraTopY(size) < top)
            size = MathF.Max(size, FindSizeThatReaches(top));
        if (cruiser.FocusOrthographicSizeOverride > 0)
            size = MathF.Max(size, cruiser.FocusOrthographicSizeOverride);
        return Clamp(size, settings.ValidOrthographicSizes);
    }

    /// <summary>Where the camera looks at a cruiser and a little at the sea between the two.</summary>
    public Vector3 FindCruiserCameraPosition(ICruiser cruiser, float orthographicSize, float zPosition)
    {
        float lean = cruiser.Size.X * settings.CruiserCameraPositionAdjustmentMultiplier;
        float x = cruiser.Position.X + (cruiser.IsOnTheLeft() ? lean : -lean);
        return new Vector3(x, FindCameraYPosition(orthographicSize), zPosition);
    }

    /// <summary>Where the camera may stand without showing more than the visible sea.</summary>
    public IRange<float> FindValidCameraXPositions(float orthographicSize)
    {
        float halfWidth = Clamp(orthographicSize, settings.ValidOrthographicSizes) * camera.Aspect;
        return new Range<float>(
            settings.CameraVisibleXRange.Min + halfWidth, settings.CameraVisibleXRange.Max - halfWidth);
    }

    public float FindOverviewCentreX(ICruiser playerCruiser, ICruiser aiCruiser)
    {
        IRange<float> extents = FindCombinedCruiserHorizontalExtents(playerCruiser, aiCruiser);
        return (extents.Min + extents.Max) / 2;
    }

    /// <summary>From the outer end of one cruiser to that of the other, with a margin.</summary>
    public IRange<float> FindCombinedCruiserHorizontalExtents(ICruiser playerCruiser, ICruiser aiCruiser)
    {
        float minX = MathF.Min(FindCruiserMinX(playerCruiser), FindCruiserMinX(aiCruiser));
        float maxX = MathF.Max(FindCruiserMaxX(playerCruiser), FindCruiserMaxX(aiCruiser));
        float margin = (maxX - minX) * settings.CruiserCameraPositionAdjustmentMultiplier;
        return new Range<float>(minX - margin, maxX + margin);
    }

    public float FindRequiredOverviewOrthographicSize(ICruiser playerCruiser, ICruiser aiCruiser)
    {
        IRange<float> extents = FindCombinedCruiserHorizontalExtents(playerCruiser, aiCruiser);
        return (extents.Max - extents.Min) * 0.5f / camera.Aspect;
    }

    public Vector3 FindOverviewCameraPosition(
        ICruiser playerCruiser, ICruiser aiCruiser, float orthographicSize, float zPosition)
    {
        float x = Clamp(FindOverviewCentreX(playerCruiser, aiCruiser), FindValidCameraXPositions(orthographicSize));
        return new Vector3(x, FindCameraYPosition(orthographicSize), zPosition);
    }

    public float FindCruiserMinX(ICruiser cruiser) => cruiser.Position.X - cruiser.Size.X / 2;

    public float FindCruiserMaxX(ICruiser cruiser) => cruiser.Position.X + cruiser.Size.X / 2;

    /// <summary>Where the camera must stand for a point of the world to show at a given place of the view.</summary>
    public Vector3 FindZoomingCameraPosition(
        Vector2 zoomTarget, Vector2 viewportPosition, float newOrthographicSize, float cameraAspectRatio, float zPosition)
    {
        float height = 2 * newOrthographicSize;
        return new Vector3(
            FindDimension(height * cameraAspectRatio, zoomTarget.X, viewportPosition.X),
            FindDimension(height, zoomTarget.Y, viewportPosition.Y),
            zPosition);
    }

    public float FindScrollSpeed(float orthographicSize, float deltaTime) =>
        (orthographicSize * settings.ScrollSpeedGradient + settings.ScrollSpeedConstant) * deltaTime * settings.ScrollSpeed;

    private static float FindDimension(float dimension, float zoomTargetDimension, float viewportDimension) =>
        dimension * 0.5f + zoomTargetDimension - dimension * viewportDimension;

    private static float Clamp(float value, IRange<float> range) => value.ClampLowFirst(range.Min, range.Max);

    /// <summary>Solves <see cref="FindCameraTopY"/> for the size.</summary>
    private float FindSizeThatReaches(float topY) =>
        (topY - settings.MaxWaterPositionY) / (2 * (1 - settings.WaterProportion));
}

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

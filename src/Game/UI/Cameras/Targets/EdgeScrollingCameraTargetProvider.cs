using Ironwake.Data.Settings;
using Ironwake.UI.Cameras.Helpers;
using Ironwake.Utils;
using Ironwake.Utils.BattleScene;
using Ironwake.Utils.DataStructures;
using Ironwake.Utils.PlatformAbstractions;
using Ironwake.Utils.PlatformAbstractions.Time;

namespace Ironwake.UI.Cameras.Targets;

/// <summary>The pointer at the left or right edge of the screen moves the camera that way.</summary>
public sealed class EdgeScrollingCameraTargetProvider : UserInputCameraTargetProvider
{
    private readonly EdgeScrollCalculator _scrollCalculator;
    private readonly ICamera _camera;
    private readonly CameraCalculator _cameraCalculator;
    private readonly EdgeDetector _edgeDetector;

    public EdgeScrollingCameraTargetProvider(
        IUpdater updater, EdgeScrollCalculator scrollCalculator, ICamera camera, CameraCalculator cameraCalculator,
        EdgeDetector edgeDetector)
    {
        _scrollCalculator = scrollCalculator;
        _camera = camera;
        _cameraCalculator = cameraCalculator;
        _edgeDetector = edgeDetector;
        updater.Updated += OnUpdated;
    }

    public override int Priority => CameraTargetPriorities.EdgeScrolling;

    private void OnUpdated(object? sender, EventArgs e)
    {
        bool isRight = _edgeDetector.IsCursorAtRightEdge();
        if (!isRight && !_edgeDetector.IsCursorAtLeftEdge())
        {
            UserInputEnd();
            return;
        }

        float step = _scrollCalculator.FindCameraPositionDeltaMagnitudeInM();
        IRange<float> validXPositions = _cameraCalculator.FindValidCameraXPositions(_camera.OrthographicSize);
        float from = _camera.Position.X;
        float wanted = from + (isRight ? step : -step);
        float x = Follow(from, wanted, wanted.ClampLowFirst(validXPositions.Min, validXPositions.Max));
        Target = new CameraTarget(_camera.Position with { X = x }, _camera.OrthographicSize);
    }
}

/// <summary>Tells when the pointer is at the left or right edge of the screen, but not when it has left the window.</summary>
public sealed class EdgeDetector(IInput input, ICamera camera, int edgeRegionWidthInPixels)
{
    public bool IsCursorAtLeftEdge() =>
        input.MousePosition.X is >= 0 and var x && x < edgeRegionWidthInPixels;

    public bool IsCursorAtRightEdge() =>
        input.MousePosition.X is var x && x > camera.PixelWidth - edgeRegionWidthInPixels && x <= camera.PixelWidth;
}

/// <summary>How far the camera moves in a frame with the pointer at the screen's edge.</summary>
public sealed class EdgeScrollCalculator(
    ICamera camera, ITime time, CameraCalculatorSettings settings, SettingsManager settingsManager,
    LevelToMultiplierConverter levelToMultiplierConverter, float scrollMultiplier)
{
    public float FindCameraPositionDeltaMagnitudeInM() =>
        camera.OrthographicSize / settings.ValidOrthographicSizes.Max
        * scrollMultiplier
        * time.UnscaledDeltaTime
        * levelToMultiplierConverter.LevelToMultiplier(settingsManager.ScrollSpeedLevel);
}

using Ironwake.UI.Cameras.Helpers;
using Ironwake.UI.Cameras.Helpers.Calculators;
using Ironwake.Utils.BattleScene.Update;
using Ironwake.Utils.Clamping;
using Ironwake.Utils.DataStructures;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.UI.Cameras.Targets.Providers;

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
        float x = _camera.Position.X + (isRight ? step : -step);
        Target = new CameraTarget(
            _camera.Position with { X = x.ClampLowFirst(validXPositions.Min, validXPositions.Max) }, _camera.OrthographicSize);
    }
}

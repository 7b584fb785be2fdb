using System.Numerics;
using Ironwake.UI.Cameras.Helpers;
using Ironwake.UI.Cameras.Helpers.Calculators;
using Ironwake.Utils.Clamping;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.UI.Cameras.Targets.Providers;

/// <summary>Drags on the battle view scroll sideways; on a touch screen, upright ones zoom.</summary>
public sealed class SwipeCameraTargetProvider : UserInputCameraTargetProvider
{
    private readonly ZoomCalculator _zoomCalculator;
    private readonly ScrollCalculator _scrollCalculator;
    private readonly ICamera _camera;
    private readonly CameraCalculator _cameraCalculator;
    private readonly IDirectionalZoom _directionalZoom;
    private readonly IScrollRecogniser _scrollRecogniser;
    private readonly BufferClamper _cameraXPositionClamper;

    public SwipeCameraTargetProvider(
        DragTracker dragTracker, ZoomCalculator zoomCalculator, ScrollCalculator scrollCalculator, ICamera camera,
        CameraCalculator cameraCalculator, IDirectionalZoom directionalZoom, IScrollRecogniser scrollRecogniser,
        BufferClamper cameraXPositionClamper)
    {
        _zoomCalculator = zoomCalculator;
        _scrollCalculator = scrollCalculator;
        _camera = camera;
        _cameraCalculator = cameraCalculator;
        _directionalZoom = directionalZoom;
        _scrollRecogniser = scrollRecogniser;
        _cameraXPositionClamper = cameraXPositionClamper;
        dragTracker.Drag += OnDrag;
        dragTracker.DragEnd += (_, _) => UserInputEnd();
    }

    public override int Priority => CameraTargetPriorities.Swipe;

    private void OnDrag(object? sender, DragEventArgs e)
    {
        Vector2 delta = e.PointerEventData.Delta;
        Target = _scrollRecogniser.IsScroll(delta) ? Scroll(delta.X) : Zoom(delta.Y, e.PointerEventData.Position);
    }

    /// <summary>A swipe may go a little beyond the sea's end.</summary>
    private CameraTarget Scroll(float deltaX)
    {
        float x = _cameraXPositionClamper.Clamp(
            _camera.Position.X + _scrollCalculator.FindScrollDelta(deltaX),
            _cameraCalculator.FindValidCameraXPositions(_camera.OrthographicSize));
        return new CameraTarget(_camera.Position with { X = x }, _camera.OrthographicSize);
    }

    private CameraTarget Zoom(float deltaY, Vector2 position)
    {
        float sizeDelta = _zoomCalculator.FindSizeDelta(deltaY);
        return deltaY > 0
            ? _directionalZoom.ZoomIn(sizeDelta, new Vector3(position, 0))
            : _directionalZoom.ZoomOut(sizeDelta);
    }
}

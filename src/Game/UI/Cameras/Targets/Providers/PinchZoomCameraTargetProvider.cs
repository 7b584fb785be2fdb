using System.Numerics;
using Ironwake.UI.Cameras.Helpers;
using Ironwake.UI.Cameras.Helpers.Calculators;

namespace Ironwake.UI.Cameras.Targets.Providers;

/// <summary>Two fingers zoom.</summary>
public sealed class PinchZoomCameraTargetProvider : UserInputCameraTargetProvider
{
    private readonly ZoomCalculator _zoomCalculator;
    private readonly IDirectionalZoom _directionalZoom;

    public PinchZoomCameraTargetProvider(
        ZoomCalculator zoomCalculator, IDirectionalZoom directionalZoom, PinchTracker pinchTracker)
    {
        _zoomCalculator = zoomCalculator;
        _directionalZoom = directionalZoom;
        pinchTracker.Pinch += OnPinch;
        pinchTracker.PinchEnd += (_, _) => UserInputEnd();
    }

    public override int Priority => CameraTargetPriorities.PinchZoom;

    private void OnPinch(object? sender, PinchEventArgs e)
    {
        float sizeDelta = _zoomCalculator.FindSizeDelta(e.DeltaInPixels);
        Target = e.DeltaInPixels < 0
            ? _directionalZoom.ZoomOut(sizeDelta)
            : _directionalZoom.ZoomIn(sizeDelta, new Vector3(e.Position, 0));
    }
}

using System.Numerics;
using Ironwake.UI.Cameras.Helpers;
using Ironwake.Utils.BattleScene;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.UI.Cameras.Targets;

/// <summary>Two fingers zoom.</summary>
public sealed class PinchZoomCameraTargetProvider : UserInputCameraTargetProvider
{
    private readonly ZoomCalculator _zoomCalculator;
    private readonly DirectionalZoom _directionalZoom;

    public PinchZoomCameraTargetProvider(
        ZoomCalculator zoomCalculator, DirectionalZoom directionalZoom, PinchTracker pinchTracker)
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

/// <summary>Reports pinches: all the time that exactly two fingers are on the screen.</summary>
public sealed class PinchTracker
{
    private readonly IInput _input;
    private float _lastDistanceInPixels;
    private bool _isPinching;

    public PinchTracker(IInput input, IUpdater updater)
    {
        _input = input;
        updater.Updated += OnUpdated;
    }

    public event EventHandler? PinchStart;

    public event EventHandler<PinchEventArgs>? Pinch;

    public event EventHandler? PinchEnd;

    private bool IsPinching
    {
        set
        {
            if (_isPinching == value)
                return;
            _isPinching = value;
            (value ? PinchStart : PinchEnd)?.Invoke(this, EventArgs.Empty);
        }
    }

    private void OnUpdated(object? sender, EventArgs e)
    {
        if (_input.TouchCount != 2)
        {
            IsPinching = false;
            return;
        }

        Vector2 firstTouch = _input.GetTouchPosition(0);
        float distanceInPixels = Vector2.Distance(firstTouch, _input.GetTouchPosition(1));
        float deltaInPixels = distanceInPixels - _lastDistanceInPixels;
        _lastDistanceInPixels = distanceInPixels;
        if (_isPinching)
            Pinch?.Invoke(this, new PinchEventArgs(firstTouch, deltaInPixels));
        else
            IsPinching = true;
    }
}

/// <summary>Two fingers that move apart or together.</summary>
/// <param name="Position">The first finger, in screen pixels.</param>
/// <param name="DeltaInPixels">How much farther apart they are than a frame ago.</param>
public readonly record struct PinchEventArgs(Vector2 Position, float DeltaInPixels);

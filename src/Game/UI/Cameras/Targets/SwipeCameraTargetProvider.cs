using System.Numerics;
using Ironwake.Data.Settings;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.UI.Cameras.Helpers;
using Ironwake.Utils;
using Ironwake.Utils.PlatformAbstractions;
using Ironwake.Utils.PlatformAbstractions.Time;

namespace Ironwake.UI.Cameras.Targets;

/// <summary>Drags on the battle view scroll sideways; on a touch screen, upright ones zoom.</summary>
public sealed class SwipeCameraTargetProvider : UserInputCameraTargetProvider
{
    private readonly ZoomCalculator _zoomCalculator;
    private readonly ScrollCalculator _scrollCalculator;
    private readonly ICamera _camera;
    private readonly CameraCalculator _cameraCalculator;
    private readonly DirectionalZoom _directionalZoom;
    private readonly IScrollRecogniser _scrollRecogniser;
    private readonly BufferClamper _cameraXPositionClamper;

    public SwipeCameraTargetProvider(
        DragTracker dragTracker, ZoomCalculator zoomCalculator, ScrollCalculator scrollCalculator, ICamera camera,
        CameraCalculator cameraCalculator, DirectionalZoom directionalZoom, IScrollRecogniser scrollRecogniser,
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
        float from = _camera.Position.X;
        float wanted = from + _scrollCalculator.FindScrollDelta(deltaX);
        float x = Follow(
            from, wanted, _cameraXPositionClamper.Clamp(wanted, _cameraCalculator.FindValidCameraXPositions(_camera.OrthographicSize)));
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

/// <summary>Tells drags that scroll from drags that zoom.</summary>
public interface IScrollRecogniser
{
    bool IsScroll(Vector2 delta);
}

/// <summary>A drag scrolls when it is clearly a sideways one.</summary>
public sealed class ScrollRecogniser : IScrollRecogniser
{
    private const float SCROLL_RATIO = 2;

    public bool IsScroll(Vector2 delta) => MathF.Abs(delta.X) >= SCROLL_RATIO * MathF.Abs(delta.Y);
}

/// <summary>Gives every drag the same answer.</summary>
public sealed class StaticScrollRecogniser(bool isScroll) : IScrollRecogniser
{
    public bool IsScroll(Vector2 delta) => isScroll;
}

/// <summary>
/// Reports drags on the battle view. Its object carries a <see cref="PointerBackground"/>, which also brings it the
/// drags that begin on a ship.
/// </summary>
public class DragTracker : SceneComponent, IBeginDrag, IDrag, IEndDrag
{
    public event EventHandler<DragEventArgs>? DragStart;

    public event EventHandler<DragEventArgs>? Drag;

    public event EventHandler<DragEventArgs>? DragEnd;

    public virtual void OnBeginDrag(PointerEvent pointer) => Raise(DragStart, pointer);

    public virtual void OnDrag(PointerEvent pointer) => Raise(Drag, pointer);

    public virtual void OnEndDrag(PointerEvent pointer) => Raise(DragEnd, pointer);

    private void Raise(EventHandler<DragEventArgs>? listeners, PointerEvent pointer) =>
        listeners?.Invoke(this, new DragEventArgs(new PointerEventDataIW(pointer)));
}

/// <summary>Reports drags while a permission holds.</summary>
public sealed class TogglableDragTracker : DragTracker
{
    private IBroadcastingFilter? _enabledFilter;

    private bool IsPermitted => _enabledFilter is { IsMatch: true };

    public void Initialise(IBroadcastingFilter enabledFilter) => _enabledFilter = enabledFilter;

    public override void OnBeginDrag(PointerEvent pointer)
    {
        if (IsPermitted)
            base.OnBeginDrag(pointer);
    }

    public override void OnDrag(PointerEvent pointer)
    {
        if (IsPermitted)
            base.OnDrag(pointer);
    }

    public override void OnEndDrag(PointerEvent pointer)
    {
        if (IsPermitted)
            base.OnEndDrag(pointer);
    }
}

/// <summary>A drag on the battle view.</summary>
public sealed class DragEventArgs(PointerEventDataIW pointerEventData) : EventArgs
{
    public PointerEventDataIW PointerEventData { get; } = pointerEventData;
}

/// <summary>How far a drag moves the camera: against the drag, so that the sea goes with the finger in windows of any width.</summary>
public sealed class ScrollCalculator(
    ICamera camera, ITime time, CameraCalculatorSettings settings, SettingsManager settingsManager,
    LevelToMultiplierConverter levelToMultiplierConverter, float scrollMultiplier)
{
    /// <param name="swipeDeltaX">In pixels.</param>
    public float FindScrollDelta(float swipeDeltaX) =>
        -scrollMultiplier
        * (swipeDeltaX * GameScreen.DesignSize.X / camera.PixelWidth * camera.OrthographicSize / settings.ValidOrthographicSizes.Max)
        * time.UnscaledDeltaTime
        * levelToMultiplierConverter.LevelToMultiplier(settingsManager.ScrollSpeedLevel);
}

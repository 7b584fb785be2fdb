using System.Numerics;
using Ironwake.Engine.Input;

namespace Ironwake.Engine.Interface;

/// <summary>
/// Turns the pointer's state into events: to the interface first, then to world objects, then to the background.
/// </summary>
public sealed class PointerRouter
{
    private const float LeastDragThreshold = 10;

    /// <summary>
    /// For how many frames a new screen can't be hit where the click before it was. That is half a second, of which none
    /// passes while the machine is busy making the screen.
    /// </summary>
    private const int DoubleClickFrames = 30;

    /// <summary>How long after a click another one can be the rest of a double click.</summary>
    internal const float DoubleClickTimeInS = 0.5f;

    private const float DragThresholdsInClickReach = 4;

    private static readonly Vector2 Nowhere = new(float.PositiveInfinity);

    private readonly PointerPress[] _presses =
    [
        new(PointerButton.Primary),
        new(PointerButton.Secondary),
        new(PointerButton.Middle),
    ];

    private readonly List<PointerBackground> _backgrounds = [];
    private readonly WorldPointer _world = new();
    private SceneObject? _hovered;
    private Vector2 _lastClick = Nowhere;

    // The click before a new screen appeared, and for how long another one there isn't meant for that screen.
    private Vector2 _clickBeforeScreen;
    private int _doubleClickFramesLeft;

    // The world object that was clicked last, where in the world that was, and when.
    private SceneObject? _clicked;
    private Vector2 _clickedPlace;
    private float _clickTime;

    internal PointerRouter() { }

    /// <summary>
    /// A press that moved farther than this, in pixels, is a drag and no click. Where all is shown with more pixels, a
    /// hand that isn't quite still crosses more of them.
    /// </summary>
    internal static float DragThreshold
    {
        get
        {
            Vector2 scales = GameHost.Current.Screen.Size / GameScreen.DesignSize;
            return LeastDragThreshold * Math.Max(1, Math.Min(scales.X, scales.Y));
        }
    }

    /// <summary>So near to a click, in pixels, the next is meant for the same spot: a finger doesn't hit it twice.</summary>
    internal static float ClickReach => DragThresholdsInClickReach * DragThreshold;

    /// <summary>The layers on which world objects are hit. Take out those that only serve to find targets.</summary>
    public LayerMask WorldLayers { get; set; } = LayerMask.All;

    /// <summary>The topmost object under the pointer, as of this frame.</summary>
    public SceneObject? Hit { get; private set; }

    /// <summary>Whether the pointer is over the interface, which shields everything behind it.</summary>
    public bool IsOverInterface { get; private set; }

    /// <summary>Clicks an object from code: all its components that listen are told, also while it is hidden.</summary>
    public static void Click(SceneObject target) => PointerDelivery.Send<IPointerClick>(
        target, default, static (listener, e) => listener.OnPointerClick(e), includeIdle: true);

    /// <summary>To be called when another screen appears: the rest of a double click isn't meant for what now lies there.</summary>
    public void IgnoreRestOfDoubleClick() => (_clickBeforeScreen, _doubleClickFramesLeft) = (_lastClick, DoubleClickFrames);

    internal bool IsOverWorldObject => !IsOverInterface && Hit != Background;

    internal void Add(PointerBackground background) => _backgrounds.Add(background);

    internal void Remove(PointerBackground background) => _backgrounds.Remove(background);

    internal void Dispatch()
    {
        InputState input = GameHost.Current.Input;

        // A click after Escape has led back to another screen is no rest of a double click.
        if (input.PressedKeys.Count > 0)
            _lastClick = Nowhere;
        GameHost.Current.Interface.BeginFrame();
        _doubleClickFramesLeft = Math.Max(0, _doubleClickFramesLeft - 1);
        FindHit(input.PointerPosition);
        PointerEvent pointer = new()
        {
            Position = input.PointerPosition,
            Delta = input.PointerDelta,
            Scroll = input.WheelDelta,
            Time = GameHost.Current.Clock.RealTime,
            Hit = Hit,
            Pressed = _presses[0].Pressed,
            Dragged = _presses[0].Dragged,
        };

        if (input.WasReleased(PointerButton.Primary))
            (_lastClick, _clicked) = (input.PointerPosition, null);
        Hover(pointer);
        foreach (PointerPress press in _presses)
            press.Advance(input, pointer, this);
        if (_presses[0].Clicked is { } clicked)
            RememberClick(clicked);
        if (input.WheelDelta != Vector2.Zero)
            PointerDelivery.Send<IScroll>(FindReceiver<IScroll>(), pointer, static (listener, e) => listener.OnScroll(e));
    }

    /// <summary>
    /// Who gets a drag or the wheel: what is hit or, if nothing there listens, the background behind world objects.
    /// So the view can also be dragged by a ship.
    /// </summary>
    internal SceneObject? FindReceiver<T>() where T : class, IPointerListener =>
        PointerDelivery.FindListener<T>(Hit)
        ?? (IsOverInterface ? null : PointerDelivery.FindListener<T>(Background));

    private SceneObject? Background => _backgrounds.Count == 0 ? null : _backgrounds[^1].SceneObject;

    private void FindHit(Vector2 position)
    {
        if (_doubleClickFramesLeft > 0 && Vector2.Distance(position, _clickBeforeScreen) <= ClickReach)
        {
            Hit = null;
            IsOverInterface = true;
            return;
        }

        Hit = GameHost.Current.Interface.FindHit(position);
        IsOverInterface = Hit is not null;
        Hit ??= FindWhatFlewAway(position) ?? _world.FindHit(position, WorldLayers) ?? Background;
    }

    private void RememberClick(SceneObject clicked)
    {
        // What lay behind a panel that this click has closed is a new screen too.
        if (IsOverInterface && !clicked.IsActiveInHierarchy)
            IgnoreRestOfDoubleClick();

        if (IsOverInterface || clicked == Background || GameHost.Current.Drawing.MainCamera is not { } camera)
            return;

        _clicked = clicked;
        _clickedPlace = camera.ScreenToWorld(_lastClick);
        _clickTime = GameHost.Current.Clock.RealTime;
    }

    /// <summary>What was clicked a moment ago at this spot of the screen, if the view has left it since.</summary>
    private SceneObject? FindWhatFlewAway(Vector2 position)
    {
        bool isRestOfDoubleClick = _clicked.Exists()
            && GameHost.Current.Clock.RealTime - _clickTime <= DoubleClickTimeInS
            && Vector2.Distance(position, _lastClick) <= ClickReach
            && GameHost.Current.Drawing.MainCamera is { } camera
            && Vector2.Distance(camera.WorldToScreen(_clickedPlace), _lastClick) > DragThreshold;
        return isRestOfDoubleClick ? _clicked : null;
    }

    private void Hover(PointerEvent pointer)
    {
        SceneObject? hovered = PointerDelivery.FindListener<IHoverListener>(Hit);
        if (hovered == _hovered)
            return;

        SceneObject? left = _hovered;
        _hovered = hovered;
        PointerDelivery.Send<IPointerExit>(left, pointer, static (listener, e) => listener.OnPointerExit(e));
        PointerDelivery.Send<IPointerEnter>(hovered, pointer, static (listener, e) => listener.OnPointerEnter(e));
    }
}

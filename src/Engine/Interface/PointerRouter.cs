using System.Numerics;
using Ironwake.Engine.Input;

namespace Ironwake.Engine.Interface;

/// <summary>
/// Turns the pointer's state into events: to the interface first, then to world objects, then to the background.
/// </summary>
public sealed class PointerRouter
{
    private const float LeastDragThreshold = 10;

    private const float DragThresholdsInClickReach = 4;

    private readonly PointerPress[] _presses =
    [
        new(PointerButton.Primary),
        new(PointerButton.Secondary),
        new(PointerButton.Middle),
    ];

    private readonly List<PointerBackground> _backgrounds = [];
    private readonly WorldPointer _world = new();
    private SceneObject? _hovered;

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

    internal LastClick LastClick { get; } = new();

    /// <summary>Clicks an object from code: all its components that listen are told, also while it is hidden.</summary>
    public static void Click(SceneObject target) => PointerDelivery.Send<IPointerClick>(
        target, default, static (listener, e) => listener.OnPointerClick(e), includeIdle: true);

    /// <summary>To be called when another screen appears: the rest of a double click isn't meant for what now lies there.</summary>
    public void IgnoreRestOfDoubleClick() => LastClick.IgnoreRest();

    internal bool IsOverWorldObject => !IsOverInterface && Hit != Background;

    internal void Add(PointerBackground background) => _backgrounds.Add(background);

    internal void Remove(PointerBackground background) => _backgrounds.Remove(background);

    internal void Dispatch()
    {
        InputState input = GameHost.Current.Input;
        LastClick.BeginFrame(input);
        GameHost.Current.Interface.BeginFrame();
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
            LastClick.LetGo(input.PointerPosition);
        Hover(pointer);
        foreach (PointerPress press in _presses)
            press.Advance(input, pointer, this);

        // What lay behind a panel that this click has closed is a new screen too.
        if (IsOverInterface && _presses[0].Clicked is { IsActiveInHierarchy: false })
            IgnoreRestOfDoubleClick();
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
        Hit = GameHost.Current.Interface.FindHit(position);
        IsOverInterface = Hit is not null;

        // Whoever drags or turns the wheel there means what they see, so the background still gets that.
        if (LastClick.IsRestToIgnore(position))
            Hit = null;
        else
            Hit ??= FindInWorld(position);
    }

    /// <summary>
    /// The rest of a double click is meant for what its first half hit, also where that has moved on or the view has left it.
    /// </summary>
    private SceneObject? FindInWorld(Vector2 position)
    {
        SceneObject? clicked = LastClick.FindWorldObject(position);
        return clicked is not null && LastClick.HasViewLeft()
            ? clicked
            : _world.FindHit(position, WorldLayers) ?? clicked ?? Background;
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

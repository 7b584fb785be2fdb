using System.Numerics;
using Ironwake.Engine.Input;

namespace Ironwake.Engine.Interface;

/// <summary>
/// Turns the pointer's state into events: to the interface first, then to world objects, then to the background.
/// </summary>
public sealed class PointerRouter
{
    private const float LeastDragThreshold = 10;

    private readonly PointerPress[] _presses =
    [
        new(PointerButton.Primary),
        new(PointerButton.Secondary),
        new(PointerButton.Middle),
    ];

    private readonly List<PointerBackground> _backgrounds = [];
    private readonly WorldPointer _world = new();
    private readonly LastClick _lastClick = new();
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

    /// <summary>The layers on which world objects are hit. Take out those that only serve to find targets.</summary>
    public LayerMask WorldLayers { get; set; } = LayerMask.All;

    /// <summary>What a click would hit in this frame: the topmost object under the pointer, as a rule.</summary>
    public SceneObject? Hit { get; private set; }

    /// <summary>Whether the pointer is over the interface, which shields everything behind it.</summary>
    public bool IsOverInterface { get; private set; }

    /// <summary>Clicks an object from code: all its components that listen are told, also while it is hidden.</summary>
    public static void Click(SceneObject target) => PointerDelivery.Send<IPointerClick>(
        target, default, static (listener, e) => listener.OnPointerClick(e), includeIdle: true);

    /// <summary>
    /// What comes under the pointer right after a click is safe from the rest of a double click. To be called for what isn't:
    /// a scene that took its time to load, and a button that has another meaning now, such as the next words to close.
    /// </summary>
    public void IgnoreRestOfDoubleClick() => _lastClick.Forget();

    internal bool IsOverWorldObject => !IsOverInterface && Hit != Background;

    internal void Add(PointerBackground background) => _backgrounds.Add(background);

    internal void Remove(PointerBackground background) => _backgrounds.Remove(background);

    /// <summary>Whoever has missed a ship and hit the water may try again at once.</summary>
    internal void RememberClick(SceneObject? clicked, Vector2 place)
    {
        if (clicked is not null && clicked != Background)
            _lastClick.Remember(clicked, place);
    }

    internal void Dispatch()
    {
        InputState input = GameHost.Current.Input;
        _lastClick.BeginFrame();
        GameHost.Current.Interface.BeginFrame();
        SceneObject? topmost = FindTopmost(input.PointerPosition);
        Hit = _lastClick.FindMeant(topmost, IsOverInterface, input.PointerPosition);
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

        Hover(pointer);
        foreach (PointerPress press in _presses)
            press.Advance(input, pointer, this);
        if (input.WheelDelta != Vector2.Zero)
            PointerDelivery.Send<IScroll>(FindReceiver<IScroll>(topmost), pointer, static (listener, e) => listener.OnScroll(e));
    }

    /// <summary>
    /// Who gets a drag or the wheel: what is hit or, if nothing there listens, the background behind world objects.
    /// So the view can also be dragged by a ship.
    /// </summary>
    internal SceneObject? FindReceiver<T>(SceneObject? hit) where T : class, IPointerListener =>
        PointerDelivery.FindListener<T>(hit)
        ?? (IsOverInterface ? null : PointerDelivery.FindListener<T>(Background));

    private SceneObject? Background => _backgrounds.Count == 0 ? null : _backgrounds[^1].SceneObject;

    private SceneObject? FindTopmost(Vector2 position)
    {
        SceneObject? hit = GameHost.Current.Interface.FindHit(position);
        IsOverInterface = hit is not null;
        return hit ?? _world.FindHit(position, WorldLayers) ?? Background;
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

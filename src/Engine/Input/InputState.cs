using System.Numerics;
using System.Text;

namespace Ironwake.Engine.Input;

public enum PointerButton
{
    Primary,
    Secondary,
    Middle,
}

/// <summary>
/// Pointer, wheel and keyboard as they stand in this frame. The window (or a test) reports what happens at any time;
/// it takes effect at the start of the next frame, so that nothing changes within one. What one frame can't tell
/// apart, such as two clicks or a press and a release at different places, is spread over several, in its order.
/// </summary>
public sealed class InputState
{
    /// <summary>Wheel steps this many pixels apart share a frame, or a spinning wheel on a moving mouse would lag.</summary>
    private const float WheelSlack = 10;

    private readonly HashSet<KeyCode> _heldKeys = [];
    private readonly HashSet<KeyCode> _pressedKeys = [];
    private readonly HashSet<KeyCode> _releasedKeys = [];
    private readonly ButtonState[] _buttons = new ButtonState[Enum.GetValues<PointerButton>().Length];
    private readonly Queue<Report> _reports = [];
    private readonly StringBuilder _typed = new();
    private readonly List<Vector2> _touches = [];
    private Vector2 _reportedPointer = OffScreen;
    private int _framesToSpreadOver;

    // What this frame has taken so far.
    private bool _isPointerPinned;
    private PointerButton? _changedButton;

    internal InputState() { }

    /// <summary>Where the pointer is reported while it isn't on the screen.</summary>
    public static readonly Vector2 OffScreen = new(-1, -1);

    /// <summary>The pointer in screen pixels from the lower left.</summary>
    public Vector2 PointerPosition { get; private set; } = OffScreen;

    /// <summary>How far the pointer moved since the last frame.</summary>
    public Vector2 PointerDelta { get; private set; }

    /// <summary>Where fingers touch the screen, in screen pixels from the lower left.</summary>
    public IReadOnlyList<Vector2> Touches => _touches;

    /// <summary>The wheel's movement in this frame, in notches; up is positive.</summary>
    public Vector2 WheelDelta { get; private set; }

    /// <summary>What was typed in this frame, as text.</summary>
    public string TypedText { get; private set; } = "";

    /// <summary>The keys that went down in this frame.</summary>
    public IReadOnlySet<KeyCode> PressedKeys => _pressedKeys;

    /// <summary>The pointer doesn't run ahead of what still waits for a frame.</summary>
    private Vector2 NextPosition => _reports.TryPeek(out Report next) ? next.Position : _reportedPointer;

    public bool IsHeld(PointerButton button) => _buttons[(int)button].IsHeld;

    public bool WasPressed(PointerButton button) => _buttons[(int)button].WasPressed;

    public bool WasReleased(PointerButton button) => _buttons[(int)button].WasReleased;

    public bool IsHeld(KeyCode key) => _heldKeys.Contains(key);

    public bool WasPressed(KeyCode key) => _pressedKeys.Contains(key);

    public bool WasReleased(KeyCode key) => _releasedKeys.Contains(key);

    /// <summary>Hides what a key did in this frame from all who ask later.</summary>
    internal void Swallow(KeyCode key)
    {
        _pressedKeys.Remove(key);
        _releasedKeys.Remove(key);
    }

    public void ReportPointer(Vector2 position) => _reportedPointer = position;

    /// <summary>
    /// Says that so many frames will run on what has been reported. A drag then goes its way in equal steps, as it would
    /// have on a faster screen, and all else that was reported takes effect in the last of them.
    /// </summary>
    public void SpreadDragOver(int frames) => _framesToSpreadOver = frames;

    /// <summary>Reports all fingers that touch the screen now.</summary>
    public void ReportTouches(params Vector2[] positions) => Add(_ =>
    {
        _touches.Clear();
        _touches.AddRange(positions);
        return true;
    });

    /// <summary>The wheel turns where the pointer was last reported.</summary>
    public void ReportWheel(Vector2 notches) => Add(position => TryTakeWheel(notches, position));

    /// <summary>The button changes where the pointer was last reported.</summary>
    public void ReportButton(PointerButton button, bool isDown) => Add(position => TryTakeButton(button, isDown, position));

    public void ReportKey(KeyCode key, bool isDown) => Add(_ => TryTakeKey(key, isDown));

    public void ReportText(string text) => Add(_ => TryTakeText(text));

    internal void BeginFrame()
    {
        WheelDelta = Vector2.Zero;
        _pressedKeys.Clear();
        _releasedKeys.Clear();
        _isPointerPinned = false;
        _changedButton = null;
        foreach (ref ButtonState button in _buttons.AsSpan())
            button.BeginFrame();

        Vector2 before = PointerPosition;
        if (_framesToSpreadOver > 1 && IsHeld(PointerButton.Primary) && NextPosition != OffScreen)
            PointerPosition += (NextPosition - before) / _framesToSpreadOver--;
        else
            TakeReports();

        // A drag that is let go outside the window has not jumped to its corner.
        PointerDelta = PointerPosition == OffScreen ? Vector2.Zero : PointerPosition - before;

        TypedText = _typed.Length == 0 ? "" : _typed.ToString();
        _typed.Clear();
    }

    private void Add(Func<Vector2, bool> tryTake) => _reports.Enqueue(new Report(_reportedPointer, tryTake));

    private void TakeReports()
    {
        _framesToSpreadOver = 0;
        while (_reports.TryPeek(out Report report) && report.TryTake(report.Position))
            _reports.Dequeue();
        if (!_isPointerPinned)
            PointerPosition = NextPosition;
    }

    /// <summary>A frame has one position, so the first thing that happens at a place settles it.</summary>
    private bool TryPinPointer(Vector2 position, float slack = 0)
    {
        if (_isPointerPinned)
            return Vector2.Distance(position, PointerPosition) <= slack;
        _isPointerPinned = true;
        PointerPosition = position;
        return true;
    }

    private bool TryTakeWheel(Vector2 notches, Vector2 position)
    {
        bool turnsBack = Vector2.Dot(WheelDelta, notches) < 0;
        if (turnsBack || !TryPinPointer(position, WheelSlack))
            return false;
        WheelDelta += notches;
        return true;
    }

    private bool TryTakeButton(PointerButton button, bool isDown, Vector2 position)
    {
        if (isDown == IsHeld(button))
            return true;

        bool isRepeated = isDown ? WasPressed(button) : WasReleased(button);
        bool followsAnother = _changedButton is not null && _changedButton != button;
        if (isRepeated || followsAnother || !TryPinPointer(position))
            return false;
        _changedButton = button;
        _buttons[(int)button].Change(isDown);
        return true;
    }

    // A frame handles keys first, then text, then the pointer; what came in another order waits. A key stays held for
    // the frame of its press, so that Ctrl still counts when its C is seen.
    private bool TryTakeKey(KeyCode key, bool isDown)
    {
        bool isRepeated = isDown && _releasedKeys.Contains(key);
        if (isRepeated || _changedButton is not null || _typed.Length > 0 && isDown || _pressedKeys.Count > 0 && !isDown)
            return false;

        if (isDown && _heldKeys.Add(key))
            _pressedKeys.Add(key);
        else if (!isDown && _heldKeys.Remove(key))
            _releasedKeys.Add(key);
        return true;
    }

    private bool TryTakeText(string text)
    {
        if (_changedButton is not null)
            return false;
        _typed.Append(text);
        return true;
    }

    /// <param name="Position">Where the pointer was when it happened.</param>
    /// <param name="TryTake">Makes it part of this frame, or says that it must wait for the next.</param>
    private readonly record struct Report(Vector2 Position, Func<Vector2, bool> TryTake);

    private struct ButtonState
    {
        public bool IsHeld { get; private set; }

        public bool WasPressed { get; private set; }

        public bool WasReleased { get; private set; }

        public void BeginFrame()
        {
            WasPressed = false;
            WasReleased = false;
        }

        public void Change(bool isDown)
        {
            IsHeld = isDown;
            WasPressed |= isDown;
            WasReleased |= !isDown;
        }
    }
}

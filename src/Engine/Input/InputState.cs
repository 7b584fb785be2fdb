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
/// it takes effect at the start of the next frame, so that nothing changes within one.
/// </summary>
public sealed class InputState
{
    private readonly HashSet<KeyCode> _heldKeys = [];
    private readonly HashSet<KeyCode> _pressedKeys = [];
    private readonly HashSet<KeyCode> _releasedKeys = [];
    private readonly ButtonState[] _buttons = new ButtonState[Enum.GetValues<PointerButton>().Length];
    private readonly List<Action> _reports = [];
    private readonly StringBuilder _typed = new();
    private readonly List<Vector2> _touches = [];
    private Vector2 _reportedPointer = OffScreen;
    private int _framesToSpreadOver;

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
    public void ReportTouches(params Vector2[] positions) => _reports.Add(() =>
    {
        _touches.Clear();
        _touches.AddRange(positions);
    });

    public void ReportWheel(Vector2 notches) => _reports.Add(() => WheelDelta += notches);

    public void ReportButton(PointerButton button, bool isDown) =>
        _reports.Add(() => _buttons[(int)button].Report(isDown));

    public void ReportKey(KeyCode key, bool isDown) => _reports.Add(() =>
    {
        if (isDown && _heldKeys.Add(key))
            _pressedKeys.Add(key);
        else if (!isDown && _heldKeys.Remove(key))
            _releasedKeys.Add(key);
    });

    public void ReportText(string text) => _reports.Add(() => _typed.Append(text));

    internal void BeginFrame()
    {
        WheelDelta = Vector2.Zero;
        _pressedKeys.Clear();
        _releasedKeys.Clear();
        foreach (ref ButtonState button in _buttons.AsSpan())
            button.BeginFrame();

        Vector2 before = PointerPosition;
        if (_framesToSpreadOver > 1 && IsHeld(PointerButton.Primary) && _reportedPointer != OffScreen)
            PointerPosition += (_reportedPointer - before) / _framesToSpreadOver--;
        else
            TakeReports();

        // A drag that is let go outside the window has not jumped to its corner.
        PointerDelta = PointerPosition == OffScreen ? Vector2.Zero : PointerPosition - before;

        TypedText = _typed.Length == 0 ? "" : _typed.ToString();
        _typed.Clear();
    }

    private void TakeReports()
    {
        _framesToSpreadOver = 0;
        PointerPosition = _reportedPointer;
        foreach (Action report in _reports)
            report();
        _reports.Clear();
    }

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

        public void Report(bool isDown)
        {
            if (isDown == IsHeld)
                return;
            IsHeld = isDown;
            WasPressed |= isDown;
            WasReleased |= !isDown;
        }
    }
}

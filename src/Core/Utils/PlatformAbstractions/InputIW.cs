using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Input;
using Ironwake.Engine.Interface;

namespace Ironwake.Utils.PlatformAbstractions;

/// <summary>The input of the running host.</summary>
public sealed class InputIW : IInput
{
    /// <summary>The speed of zooming is made for wheels that report this much for a notch.</summary>
    private const float WHEEL_DELTA_OF_NOTCH = 0.1f;

    private static IInput? _instance;

    private InputIW() { }

    public static IInput Instance => _instance ??= new InputIW();

    /// <summary>The keys that a player may choose as hotkeys. Of several at once, the first in this order counts.</summary>
    public static IReadOnlyList<KeyCode> ValidHotkeys { get; } =
    [
        .. Keys(KeyCode.A, KeyCode.Z),
        .. Keys(KeyCode.UpArrow, KeyCode.PageDown),
        KeyCode.Backspace, KeyCode.Tab, KeyCode.Clear, KeyCode.Return, KeyCode.Pause, KeyCode.Space,
        .. Keys(KeyCode.Exclaim, KeyCode.Slash),
        .. Keys(KeyCode.Semicolon, KeyCode.At),
        .. Keys(KeyCode.LeftBracket, KeyCode.BackQuote),
        .. Keys(KeyCode.F1, KeyCode.F15),
        .. Keys(KeyCode.Alpha0, KeyCode.Alpha9),
        .. Keys(KeyCode.Keypad0, KeyCode.Keypad9),
    ];

    public Vector3 MousePosition => new(State.PointerPosition, 0);

    public Vector2 MouseScrollDelta => State.WheelDelta * WHEEL_DELTA_OF_NOTCH;

    public int TouchCount => State.Touches.Count;

    private static InputState State => GameHost.Current.Input;

    public Vector2 GetTouchPosition(int touchIndex) => State.Touches[touchIndex];

    public bool GetKeyUp(KeyCode key) => State.WasReleased(key);

    public KeyCode GetFirstKeyDown()
    {
        for (int i = 0; i < ValidHotkeys.Count; i++)
        {
            if (State.WasPressed(ValidHotkeys[i]))
                return ValidHotkeys[i];
        }

        return KeyCode.None;
    }

    private static IEnumerable<KeyCode> Keys(KeyCode first, KeyCode last) =>
        Enumerable.Range((int)first, last - first + 1).Select(static code => (KeyCode)code);
}

/// <summary>Pointer, wheel, touches and keyboard as they stand in this frame. Positions are screen pixels.</summary>
public interface IInput
{
    /// <summary>The pointer; z is 0.</summary>
    Vector3 MousePosition { get; }

    /// <summary>How far the wheel was turned in this frame.</summary>
    Vector2 MouseScrollDelta { get; }

    int TouchCount { get; }

    /// <param name="touchIndex">Below <see cref="TouchCount"/>.</param>
    Vector2 GetTouchPosition(int touchIndex);

    /// <summary>Whether the key was released in this frame.</summary>
    bool GetKeyUp(KeyCode key);

    /// <summary>The first key in the order of <see cref="InputIW.ValidHotkeys"/> that went down in this frame, or none.</summary>
    KeyCode GetFirstKeyDown();
}

/// <summary>What the pointer did, in screen pixels.</summary>
public sealed class PointerEventDataIW(PointerEvent platformEvent)
{
    /// <summary>The movement since the last event.</summary>
    public Vector2 Delta => platformEvent.Delta;

    public Vector2 Position => platformEvent.Position;
}

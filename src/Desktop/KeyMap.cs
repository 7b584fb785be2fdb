using Ironwake.Engine.Input;
using Raylib_cs;

namespace Ironwake.Desktop;

/// <summary>The game's key codes by the keys of the window library.</summary>
internal static class KeyMap
{
    private static readonly Dictionary<KeyboardKey, KeyCode> Codes = Build();

    /// <summary>The code of a key, or none for one that the game doesn't know.</summary>
    public static KeyCode? Find(KeyboardKey key) => Codes.TryGetValue(key, out KeyCode code) ? code : null;

    private static Dictionary<KeyboardKey, KeyCode> Build()
    {
        Dictionary<KeyboardKey, KeyCode> codes = new()
        {
            [KeyboardKey.Space] = KeyCode.Space,
            [KeyboardKey.Apostrophe] = KeyCode.Quote,
            [KeyboardKey.Comma] = KeyCode.Comma,
            [KeyboardKey.Minus] = KeyCode.Minus,
            [KeyboardKey.Period] = KeyCode.Period,
            [KeyboardKey.Slash] = KeyCode.Slash,
            [KeyboardKey.Semicolon] = KeyCode.Semicolon,
            [KeyboardKey.Equal] = KeyCode.Equals,
            [KeyboardKey.LeftBracket] = KeyCode.LeftBracket,
            [KeyboardKey.Backslash] = KeyCode.Backslash,
            [KeyboardKey.RightBracket] = KeyCode.RightBracket,
            [KeyboardKey.Grave] = KeyCode.BackQuote,
            [KeyboardKey.Escape] = KeyCode.Escape,
            [KeyboardKey.Enter] = KeyCode.Return,
            [KeyboardKey.Tab] = KeyCode.Tab,
            [KeyboardKey.Backspace] = KeyCode.Backspace,
            [KeyboardKey.Insert] = KeyCode.Insert,
            [KeyboardKey.Delete] = KeyCode.Delete,
            [KeyboardKey.Right] = KeyCode.RightArrow,
            [KeyboardKey.Left] = KeyCode.LeftArrow,
            [KeyboardKey.Down] = KeyCode.DownArrow,
            [KeyboardKey.Up] = KeyCode.UpArrow,
            [KeyboardKey.PageUp] = KeyCode.PageUp,
            [KeyboardKey.PageDown] = KeyCode.PageDown,
            [KeyboardKey.Home] = KeyCode.Home,
            [KeyboardKey.End] = KeyCode.End,
            [KeyboardKey.Pause] = KeyCode.Pause,
            [KeyboardKey.KpDecimal] = KeyCode.KeypadPeriod,
            [KeyboardKey.KpDivide] = KeyCode.KeypadDivide,
            [KeyboardKey.KpMultiply] = KeyCode.KeypadMultiply,
            [KeyboardKey.KpSubtract] = KeyCode.KeypadMinus,
            [KeyboardKey.KpAdd] = KeyCode.KeypadPlus,
            [KeyboardKey.KpEnter] = KeyCode.KeypadEnter,
            [KeyboardKey.KpEqual] = KeyCode.KeypadEquals,
            [KeyboardKey.LeftShift] = KeyCode.LeftShift,
            [KeyboardKey.LeftControl] = KeyCode.LeftControl,
            [KeyboardKey.LeftAlt] = KeyCode.LeftAlt,
            [KeyboardKey.RightShift] = KeyCode.RightShift,
            [KeyboardKey.RightControl] = KeyCode.RightControl,
            [KeyboardKey.RightAlt] = KeyCode.RightAlt,
        };
        AddRun(codes, KeyboardKey.A, KeyCode.A, 26);
        AddRun(codes, KeyboardKey.Zero, KeyCode.Alpha0, 10);
        AddRun(codes, KeyboardKey.Kp0, KeyCode.Keypad0, 10);
        AddRun(codes, KeyboardKey.F1, KeyCode.F1, 12);
        return codes;
    }

    private static void AddRun(Dictionary<KeyboardKey, KeyCode> codes, KeyboardKey firstKey, KeyCode firstCode, int count)
    {
        for (int i = 0; i < count; i++)
            codes.Add(firstKey + i, firstCode + i);
    }
}

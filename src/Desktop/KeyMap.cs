using Ironwake.Engine.Input;
using SDL;
using static SDL.SDL_Keycode;

namespace Ironwake.Desktop;

/// <summary>The game's key codes by the keys of the window library. Both name a key by what the keyboard's layout prints on it.</summary>
internal static class KeyMap
{
    /// <summary>The code of a key, or none for one that the game doesn't know.</summary>
    public static KeyCode? Find(SDL_Keycode key) => key switch
    {
        > SDLK_UNKNOWN and <= SDLK_DELETE when Enum.IsDefined((KeyCode)key) => (KeyCode)key,
        >= SDLK_F1 and <= SDLK_F12 => KeyCode.F1 + (int)(key - SDLK_F1),
        >= SDLK_F13 and <= SDLK_F15 => KeyCode.F13 + (int)(key - SDLK_F13),
        >= SDLK_KP_1 and <= SDLK_KP_9 => KeyCode.Keypad1 + (int)(key - SDLK_KP_1),
        SDLK_KP_0 => KeyCode.Keypad0,
        SDLK_KP_PERIOD => KeyCode.KeypadPeriod,
        SDLK_KP_DIVIDE => KeyCode.KeypadDivide,
        SDLK_KP_MULTIPLY => KeyCode.KeypadMultiply,
        SDLK_KP_MINUS => KeyCode.KeypadMinus,
        SDLK_KP_PLUS => KeyCode.KeypadPlus,
        SDLK_KP_ENTER => KeyCode.KeypadEnter,
        SDLK_KP_EQUALS => KeyCode.KeypadEquals,
        SDLK_UP => KeyCode.UpArrow,
        SDLK_DOWN => KeyCode.DownArrow,
        SDLK_RIGHT => KeyCode.RightArrow,
        SDLK_LEFT => KeyCode.LeftArrow,
        SDLK_INSERT => KeyCode.Insert,
        SDLK_HOME => KeyCode.Home,
        SDLK_END => KeyCode.End,
        SDLK_PAGEUP => KeyCode.PageUp,
        SDLK_PAGEDOWN => KeyCode.PageDown,
        SDLK_PAUSE => KeyCode.Pause,
        SDLK_CLEAR => KeyCode.Clear,
        SDLK_LSHIFT => KeyCode.LeftShift,
        SDLK_RSHIFT => KeyCode.RightShift,
        SDLK_LCTRL => KeyCode.LeftControl,
        SDLK_RCTRL => KeyCode.RightControl,
        // A Mac copies and pastes with the Command key.
        SDLK_LGUI or SDLK_RGUI when OperatingSystem.IsMacOS() => KeyCode.LeftControl,
        SDLK_LALT => KeyCode.LeftAlt,
        SDLK_RALT => KeyCode.RightAlt,
        _ => null,
    };
}

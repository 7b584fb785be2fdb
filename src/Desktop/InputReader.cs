using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Input;
using SDL;
using static SDL.SDL_EventType;

namespace Ironwake.Desktop;

/// <summary>
/// Passes on what the player does with pointer, wheel, fingers and keyboard, event by event. The window library lets
/// the first finger work the pointer as well.
/// </summary>
internal sealed class InputReader(InputState input, GameScreen screen)
{
    private readonly OrderedDictionary<(SDL_TouchID, SDL_FingerID), Vector2> _fingers = [];
    private readonly HashSet<PointerButton> _heldButtons = [];

    /// <summary>The pixels in one of the units in which the system gives positions.</summary>
    public float PixelDensity { get; set; } = 1;

    public void Read(in SDL_Event happened)
    {
        switch (happened.Type)
        {
            case SDL_EVENT_MOUSE_MOTION:
                input.ReportPointer(ToScreen(happened.motion.x, happened.motion.y));
                break;
            case SDL_EVENT_WINDOW_MOUSE_LEAVE or SDL_EVENT_WINDOW_FOCUS_LOST when _heldButtons.Count > 0:
                LetGo();
                break;
            case SDL_EVENT_WINDOW_MOUSE_LEAVE:
                input.ReportPointer(InputState.OffScreen);
                break;
            case SDL_EVENT_MOUSE_BUTTON_DOWN or SDL_EVENT_MOUSE_BUTTON_UP:
                ReadButton(happened.button);
                break;
            case SDL_EVENT_MOUSE_WHEEL:
                input.ReportPointer(ToScreen(happened.wheel.mouse_x, happened.wheel.mouse_y));
                input.ReportWheel(new Vector2(-happened.wheel.x, happened.wheel.y));
                break;
            case SDL_EVENT_FINGER_DOWN or SDL_EVENT_FINGER_MOTION or SDL_EVENT_FINGER_UP or SDL_EVENT_FINGER_CANCELED:
                ReadFinger(happened.tfinger);
                break;
            case SDL_EVENT_KEY_DOWN or SDL_EVENT_KEY_UP when !happened.key.repeat && KeyMap.Find(happened.key.key) is { } key:
                input.ReportKey(key, happened.Type == SDL_EVENT_KEY_DOWN);
                break;
            case SDL_EVENT_TEXT_INPUT when happened.text.GetText() is { } text:
                input.ReportText(text);
                break;
        }
    }

    private static PointerButton? Find(SDLButton button) => button switch
    {
        SDLButton.SDL_BUTTON_LEFT => PointerButton.Primary,
        SDLButton.SDL_BUTTON_RIGHT => PointerButton.Secondary,
        SDLButton.SDL_BUTTON_MIDDLE => PointerButton.Middle,
        _ => null,
    };

    /// <summary>
    /// As a rule the window hears of a held button wherever the pointer goes. Where another program prevents that, nobody
    /// will tell when it is let go, so the drag ends here, over nothing.
    /// </summary>
    private void LetGo()
    {
        input.ReportPointer(InputState.OffScreen);
        foreach (PointerButton button in _heldButtons)
            input.ReportButton(button, isDown: false);
        _heldButtons.Clear();
    }

    private Vector2 ToScreen(float x, float yFromTop) => new(x * PixelDensity, screen.Size.Y - yFromTop * PixelDensity);

    private void ReadButton(in SDL_MouseButtonEvent change)
    {
        if (Find(change.Button) is not { } button)
            return;

        bool isDown = change.type == SDL_EVENT_MOUSE_BUTTON_DOWN;
        Vector2 position = ToScreen(change.x, change.y);
        input.ReportPointer(position);
        input.ReportButton(button, isDown);
        if (isDown)
        {
            _heldButtons.Add(button);
            return;
        }

        // Neither a lifted finger nor a drag that ends outside may go on hovering, or scrolling at the screen's edge.
        _heldButtons.Remove(button);
        bool isOutside = position != Vector2.Clamp(position, Vector2.Zero, screen.Size);
        if (_heldButtons.Count == 0 && (isOutside || change.which == SDL3.SDL_TOUCH_MOUSEID))
            input.ReportPointer(InputState.OffScreen);
    }

    private void ReadFinger(in SDL_TouchFingerEvent finger)
    {
        if (finger.type is SDL_EVENT_FINGER_DOWN or SDL_EVENT_FINGER_MOTION)
            _fingers[(finger.touchID, finger.fingerID)] = new Vector2(finger.x, 1 - finger.y) * screen.Size;
        else
            _fingers.Remove((finger.touchID, finger.fingerID));
        input.ReportTouches([.. _fingers.Values]);
    }
}

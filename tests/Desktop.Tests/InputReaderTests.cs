using System.Numerics;
using Ironwake.Engine.Input;
using Ironwake.Engine.Tests;
using SDL;
using static SDL.SDL_EventType;

namespace Ironwake.Desktop.Tests;

/// <summary>What a virtual screen doesn't have: fingers and dense pixels.</summary>
public sealed class InputReaderTests : HostFixture
{
    private readonly InputReader _reader;

    public InputReaderTests()
    {
        Host.Screen.Resize(new Vector2(2000, 1000));
        _reader = new InputReader(Host.Input, Host.Screen) { PixelDensity = 2 };
    }

    [Theory]
    [InlineData(100, false, true)]
    [InlineData(100, true, false)]
    [InlineData(1200, false, false)]
    public void AClickIsAtItsPixelAndOnlyAMouseInTheWindowStays(float x, bool isFinger, bool stays)
    {
        SDL_MouseID device = isFinger ? SDL3.SDL_TOUCH_MOUSEID : default;
        foreach (SDL_EventType type in new[] { SDL_EVENT_MOUSE_BUTTON_DOWN, SDL_EVENT_MOUSE_BUTTON_UP })
            _reader.Read(new SDL_Event { button = new() { type = type, which = device, button = 1, x = x, y = 50 } });

        Host.Advance();
        Assert.True(Host.Input.WasPressed(PointerButton.Primary) && Host.Input.WasReleased(PointerButton.Primary));
        Assert.Equal(new Vector2(2 * x, 900), Host.Input.PointerPosition);

        Host.Advance();
        Assert.Equal(stays, Host.Input.PointerPosition != InputState.OffScreen);
    }

    /// <summary>Nobody will tell of its release.</summary>
    [Theory]
    [InlineData(SDL_EVENT_WINDOW_FOCUS_LOST)]
    [InlineData(SDL_EVENT_WINDOW_MOUSE_LEAVE)]
    public void AHeldButtonIsLetGoWhenTheWindowLosesIt(SDL_EventType loss)
    {
        _reader.Read(new SDL_Event { button = new() { type = SDL_EVENT_MOUSE_BUTTON_DOWN, button = 1, x = 100, y = 50 } });
        Host.Advance();

        _reader.Read(new SDL_Event { window = new() { type = loss } });
        Host.Advance();

        Assert.False(Host.Input.IsHeld(PointerButton.Primary));
        Assert.Equal(InputState.OffScreen, Host.Input.PointerPosition);
    }

    [Fact]
    public void FingersAreTouchesInTheOrderInWhichTheyCame()
    {
        Finger(SDL_EVENT_FINGER_DOWN, 7, x: 0.5f);
        Finger(SDL_EVENT_FINGER_DOWN, 3, x: 0.75f);
        Finger(SDL_EVENT_FINGER_MOTION, 7, x: 0.25f);
        Host.Advance();
        Assert.Equal([new Vector2(500, 750), new Vector2(1500, 750)], Host.Input.Touches);

        Finger(SDL_EVENT_FINGER_UP, 7, x: 0);
        Finger(SDL_EVENT_FINGER_CANCELED, 3, x: 0);
        Host.Advance();
        Assert.Empty(Host.Input.Touches);
    }

    [Fact]
    public void EveryKeyOfTheGameCanBePressed() => Assert.Equal(
        Enum.GetValues<KeyCode>().Skip(1),
        Enum.GetValues<SDL_Keycode>().Select(KeyMap.Find).OfType<KeyCode>().Distinct().Order());

    private void Finger(SDL_EventType type, ulong finger, float x) =>
        _reader.Read(new SDL_Event { tfinger = new() { type = type, fingerID = (SDL_FingerID)finger, x = x, y = 0.25f } });
}

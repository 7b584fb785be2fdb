using System.Numerics;
using System.Text;
using Ironwake.Engine.Input;
using Raylib_cs;

namespace Ironwake.Desktop;

/// <summary>Passes on what the player does with pointer, wheel and keyboard. Only changes are reported.</summary>
internal sealed class InputReader(InputState input)
{
    private readonly HashSet<KeyboardKey> _heldKeys = [];
    private readonly List<KeyboardKey> _releasedKeys = [];
    private readonly StringBuilder _typed = new();
    private Vector2 _pointer = new(float.NaN);

    /// <summary>Reads everything that has happened since the last call.</summary>
    public void Read(float screenHeight)
    {
        ReadPointer(screenHeight);
        ReadButton(MouseButton.Left, PointerButton.Primary);
        ReadButton(MouseButton.Right, PointerButton.Secondary);
        ReadButton(MouseButton.Middle, PointerButton.Middle);
        ReadKeys();
        ReadText();
    }

    private void ReadPointer(float screenHeight)
    {
        Vector2 fromTop = Raylib.GetMousePosition();
        bool isDragging = Raylib.IsMouseButtonDown(MouseButton.Left);
        Vector2 position = Raylib.IsCursorOnScreen() || isDragging
            ? new Vector2(fromTop.X, screenHeight - fromTop.Y)
            : InputState.OffScreen;
        if (position != _pointer)
            input.ReportPointer(position);
        _pointer = position;

        Vector2 wheel = Raylib.GetMouseWheelMoveV();
        if (wheel != Vector2.Zero)
            input.ReportWheel(wheel);
    }

    private void ReadButton(MouseButton button, PointerButton reported)
    {
        if (Raylib.IsMouseButtonPressed(button))
            input.ReportButton(reported, true);
        if (Raylib.IsMouseButtonReleased(button))
            input.ReportButton(reported, false);
    }

    // Presses come from a queue, so that a tap between two looks at the keyboard isn't lost.
    private void ReadKeys()
    {
        while (Raylib.GetKeyPressed() is var number and not 0)
        {
            KeyboardKey key = (KeyboardKey)number;
            if (KeyMap.Find(key) is { } code && _heldKeys.Add(key))
                input.ReportKey(code, true);
        }

        foreach (KeyboardKey key in _heldKeys)
        {
            if (!Raylib.IsKeyDown(key))
                _releasedKeys.Add(key);
        }

        foreach (KeyboardKey key in _releasedKeys)
        {
            _heldKeys.Remove(key);
            input.ReportKey(KeyMap.Find(key)!.Value, false);
        }

        _releasedKeys.Clear();
    }

    private void ReadText()
    {
        while (Raylib.GetCharPressed() is var character and not 0)
        {
            if (Rune.IsValid(character))
                _typed.Append(new Rune(character).ToString());
        }

        if (_typed.Length == 0)
            return;
        input.ReportText(_typed.ToString());
        _typed.Clear();
    }
}

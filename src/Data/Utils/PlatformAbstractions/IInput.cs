using System.Numerics;
using Ironwake.Engine.Input;

namespace Ironwake.Utils.PlatformAbstractions;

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

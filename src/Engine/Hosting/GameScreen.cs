using System.Numerics;

namespace Ironwake.Engine;

/// <summary>The size of the picture that the game draws. Without a window it is that of the design.</summary>
public sealed class GameScreen
{
    /// <summary>The size for which screens are designed.</summary>
    public static readonly Vector2 DesignSize = new(1920, 1080);

    /// <summary>Raised after the size has changed.</summary>
    public event Action? Resized;

    /// <summary>Width and height in pixels, never below 1.</summary>
    public Vector2 Size { get; private set; } = DesignSize;

    public float Aspect => Size.X / Size.Y;

    /// <summary>The pixels that nothing of the device covers; in a window, all.</summary>
    public Rect SafeArea => Rect.FromCorners(Vector2.Zero, Size);

    public void Resize(Vector2 size)
    {
        size = Vector2.Max(size, Vector2.One);
        if (size == Size)
            return;
        Size = size;
        Listeners.Tell(Resized, nameof(Resized));
    }
}

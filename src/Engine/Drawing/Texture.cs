namespace Ironwake.Engine.Drawing;

/// <summary>
/// Pixels that a window can show: rows from the top, four bytes each in the order r, g, b, a, multiplied by the
/// opacity. The window keeps its own copy and renews it when <see cref="Version"/> has changed.
/// </summary>
public sealed class Texture(int width, int height, byte[] pixels)
{
    /// <summary>One white pixel, for everything that is drawn in plain colour.</summary>
    public static readonly Texture White = new(1, 1, [255, 255, 255, 255]);

    public int Width { get; } = width;

    public int Height { get; } = height;

    public byte[] Pixels { get; } = pixels;

    public int Version { get; private set; }

    /// <summary>Says that the pixels have been changed.</summary>
    public void Touch() => Version++;
}

/// <summary>
/// A part of a texture. The coordinates run from 0 to 1, from the texture's upper left corner to its lower right.
/// </summary>
public readonly record struct TextureRegion(Texture Texture, float Left, float Top, float Right, float Bottom)
{
    public static readonly TextureRegion White = new(Texture.White, 0, 0, 1, 1);

    public TextureRegion(Texture texture) : this(texture, 0, 0, 1, 1) { }
}

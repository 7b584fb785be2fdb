namespace Ironwake.Engine.Drawing;

/// <summary>
/// Pixels that a window can show: rows from the top, four bytes each in the order r, g, b, a, multiplied by the
/// opacity. The window keeps its own copy and renews it when <see cref="Version"/> has changed.
/// </summary>
public sealed class Texture(int width, int height, byte[] pixels)
{
    /// <summary>One white pixel, for everything that is drawn in plain colour.</summary>
    public static readonly Texture White = new(1, 1, [255, 255, 255, 255]);

    private int _firstChangedRow;
    private int _endOfChangedRows = height;

    public int Width { get; } = width;

    public int Height { get; } = height;

    /// <summary>Empty once the atlas has let go of the texture.</summary>
    public byte[] Pixels { get; private set; } = pixels;

    public int Version { get; private set; }

    /// <summary>Whether it is about to go or has gone, so that pictures on it need another place.</summary>
    internal bool IsRetired { get; private set; }

    internal bool IsReleased => Pixels.Length == 0;

    /// <summary>The number of the last frame that showed it, as the atlas counts them.</summary>
    internal long LastDrawn { get; set; }

    /// <summary>Says that the pixels have been changed.</summary>
    public void Touch() => Touch(0, Height);

    /// <summary>Says that the pixels of some rows have been changed.</summary>
    public void Touch(int firstRow, int rowCount)
    {
        _firstChangedRow = Math.Min(_firstChangedRow, firstRow);
        _endOfChangedRows = Math.Max(_endOfChangedRows, firstRow + rowCount);
        Version++;
    }

    /// <summary>The rows that have changed since the last call; for the window, which needs to renew only these.</summary>
    public (int First, int Count) TakeChangedRows()
    {
        (int First, int Count) changed = (_firstChangedRow, Math.Max(0, _endOfChangedRows - _firstChangedRow));
        _firstChangedRow = Height;
        _endOfChangedRows = 0;
        return changed;
    }

    internal void Retire() => IsRetired = true;

    /// <summary>Frees the pixels, whoever still remembers the texture.</summary>
    internal void Release()
    {
        Retire();
        Pixels = [];
    }
}

/// <summary>
/// A part of a texture. The coordinates run from 0 to 1, from the texture's upper left corner to its lower right.
/// </summary>
public readonly record struct TextureRegion(Texture Texture, float Left, float Top, float Right, float Bottom)
{
    public static readonly TextureRegion White = new(Texture.White, 0, 0, 1, 1);

    public TextureRegion(Texture texture) : this(texture, 0, 0, 1, 1) { }
}

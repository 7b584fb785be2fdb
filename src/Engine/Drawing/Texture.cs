using Ironwake.Engine.Drawing.Pictures;

namespace Ironwake.Engine.Drawing;

/// <summary>
/// Pixels that a window can show: rows from the top, four bytes each in the order r, g, b, a, multiplied by the
/// opacity. The window keeps its own copy and renews it when <see cref="Version"/> has changed.
/// </summary>
public sealed class Texture
{
    /// <summary>One white pixel, for everything that is drawn in plain colour.</summary>
    public static readonly Texture White = new(1, 1, [255, 255, 255, 255]);

    private readonly PixelImage _image;
    private int _firstChangedRow;
    private int _endOfChangedRows;

    public Texture(int width, int height, ReadOnlySpan<byte> pixels) : this(new PixelImage(width, height)) =>
        pixels.CopyTo(Pixels);

    /// <summary>Takes the image over.</summary>
    internal Texture(PixelImage image)
    {
        _image = image;
        _endOfChangedRows = image.Height;
    }

    public int Width => _image.Width;

    public int Height => _image.Height;

    /// <summary>Empty once the atlas has let go of the texture.</summary>
    public Span<byte> Pixels => _image.Pixels;

    public int Version { get; private set; }

    /// <summary>Whether it is about to go or has gone, so that pictures on it need another place.</summary>
    internal bool IsRetired { get; private set; }

    /// <summary>Whether it is gone for good, so that the window needs its copy no more.</summary>
    public bool IsReleased => Pixels.IsEmpty;

    /// <summary>The number of the last frame that showed it, as the atlas counts them.</summary>
    internal long LastDrawn { get; set; }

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
        _image.Dispose();
    }
}

/// <summary>
/// A part of a texture. The coordinates run from 0 to 1, from the texture's upper left corner to its lower right.
/// </summary>
public readonly record struct TextureRegion(Texture Texture, float Left, float Top, float Right, float Bottom)
{
    public TextureRegion(Texture texture) : this(texture, 0, 0, 1, 1) { }
}

using System.Numerics;
using SkiaSharp;

namespace Ironwake.Engine.Drawing.Pictures;

/// <summary>
/// A sprite that is painted anew for each density that the screen asks for, in steps, so that zooming seldom paints.
/// The first time it is painted at once, unless it could be seen coming; later densities are painted on another thread while
/// the nearest one serves.
/// Its methods are for the main thread.
/// </summary>
public abstract class PaintedSprite : Sprite
{
    /// <summary>The longest side in pixels that is ever painted.</summary>
    private const int LongestSide = 4096;

    // The densities are powers of √2. Half as many would let thin lines flicker when they are shown a little smaller.
    private const int LevelsInDoubling = 2;
    private const int LowestLevel = -8;
    private const int LevelCount = 40;

    private static readonly HashSet<PaintedSprite> BeingPainted = [];

    private readonly TextureRegion?[] _levels = new TextureRegion?[LevelCount];
    private Task<PixelImage>? _painting;
    private int _paintingLevel;
    private float _lastDensity = float.NaN;
    private TextureRegion _lastRegion;

    protected PaintedSprite(string name) => Name = name;

    public override string Name { get; }

    /// <summary>The density in pixels to the metre above which painting adds nothing.</summary>
    protected virtual float GreatestDensity => float.PositiveInfinity;

    public sealed override TextureRegion GetRegion(float pixelsPerMetre)
    {
        if (pixelsPerMetre == _lastDensity && !_lastRegion.Texture.IsRetired)
            return _lastRegion;

        int level = LevelFor(pixelsPerMetre);
        TakePainted();
        if (Find(level) is { } exact)
        {
            _lastDensity = pixelsPerMetre;
            _lastRegion = exact;
            return exact;
        }

        if (Nearest(level) is { } nearest)
        {
            StartPainting(level);
            return nearest;
        }

        if (_painting is { } painting)
        {
            _painting = null;
            return Store(_paintingLevel, painting.Result);
        }

        return Store(level, PaintAt(DensityOf(level)));
    }

    /// <summary>Has the picture painted on another thread, if it never has been, because it will be shown soon.</summary>
    public void PaintAhead(float pixelsPerMetre)
    {
        int level = LevelFor(pixelsPerMetre);
        if (_painting is null && Nearest(level) is null)
            StartPainting(level);
    }

    /// <summary>The picture for others than the game: r, g, b, a, with the colours not multiplied. Works on any thread.</summary>
    public byte[] PaintUnmultiplied(int width, int height)
    {
        using SKBitmap bitmap = new(width, height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        using SKCanvas canvas = new(bitmap);
        canvas.Clear();
        canvas.Scale(width / Size.X, height / Size.Y);
        Paint(canvas);
        return bitmap.Bytes;
    }

    /// <summary>Hands what other threads have painted to the atlas, which lets it go if it is never shown.</summary>
    internal static void TakeAllPainted() => BeingPainted.RemoveWhere(static sprite =>
    {
        sprite.TakePainted();
        return sprite._painting is null;
    });

    /// <summary>
    /// Paints the picture: one unit is a metre, from the upper left corner, y down. Runs on any thread.
    /// </summary>
    protected internal abstract void Paint(SKCanvas canvas);

    private int LevelFor(float density)
    {
        float longest = Math.Max(Size.X, Size.Y);
        density = Math.Min(Math.Min(density, GreatestDensity), LongestSide / longest);
        // The small part lets a density that is meant to be a step stay on it in spite of rounding.
        int level = (int)MathF.Ceiling(MathF.Log2(Math.Max(density, 0.01f)) * LevelsInDoubling - 0.01f);
        return Math.Clamp(level - LowestLevel, 0, LevelCount - 1);
    }

    private float DensityOf(int level)
    {
        float density = MathF.Pow(2, (float)(level + LowestLevel) / LevelsInDoubling);
        return Math.Min(density, LongestSide / Math.Max(Size.X, Size.Y));
    }

    /// <summary>The picture of a level, unless there is none or the atlas has let it go.</summary>
    private TextureRegion? Find(int level) => _levels[level] = _levels[level] switch
    {
        { Texture.IsReleased: true } => null,
        { Texture.IsRetired: true } old => TextureAtlas.Shared.Move(old),
        var present => present,
    };

    /// <summary>The next denser picture, or else the densest of the coarser ones.</summary>
    private TextureRegion? Nearest(int level)
    {
        for (int i = level + 1; i < LevelCount; i++)
        {
            if (Find(i) is { } denser)
                return denser;
        }

        for (int i = level - 1; i >= 0; i--)
        {
            if (Find(i) is { } coarser)
                return coarser;
        }

        return null;
    }

    private void StartPainting(int level)
    {
        if (_painting is not null)
            return;
        _paintingLevel = level;
        float density = DensityOf(level);
        _painting = Task.Run(() => PaintAt(density));
        BeingPainted.Add(this);
    }

    private void TakePainted()
    {
        if (_painting is not { IsCompleted: true } painting)
            return;
        _painting = null;
        Store(_paintingLevel, painting.Result);
    }

    private TextureRegion Store(int level, PixelImage image)
    {
        TextureRegion region = TextureAtlas.Shared.Add(image);
        _levels[level] = region;
        return region;
    }

    private PixelImage PaintAt(float density)
    {
        Vector2 size = Size;
        PixelImage image = new(
            Math.Max(1, (int)MathF.Round(size.X * density)), Math.Max(1, (int)MathF.Round(size.Y * density)));
        try
        {
            image.Paint(canvas =>
            {
                canvas.Scale(image.Width / size.X, image.Height / size.Y);
                Paint(canvas);
            });
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"Picture {Name}");
            image.Paint(canvas =>
            {
                canvas.Scale(image.Width / size.X, image.Height / size.Y);
                Placeholder.Paint(canvas, size);
            });
        }

        return image;
    }
}

using System.Runtime.InteropServices;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Drawing.Pictures;
using SkiaSharp;

namespace Ironwake.Engine.Text;

/// <summary>The picture of one sign.</summary>
/// <param name="Region">Its pixels; without a texture where there is nothing to see, as for a blank.</param>
/// <param name="Left">From the writing position to the picture's left edge, in its pixels.</param>
/// <param name="Bottom">From the base line up to its lower edge.</param>
[StructLayout(LayoutKind.Auto)]
internal readonly record struct GlyphPicture(TextureRegion Region, int Left, int Bottom, int Width, int Height)
{
    public bool IsEmpty => Width == 0;
}

/// <summary>Draws signs at the size in pixels at which they are shown, each once, into the shared atlas.</summary>
internal static class GlyphAtlas
{
    /// <summary>How many places within a pixel a sign can begin at.</summary>
    public const int Phases = 4;

    /// <summary>The greatest font size that is drawn; larger letters are stretched.</summary>
    public const float LargestSize = 384;

    private const float Slant = -0.2f;

    private static readonly AtlasCache<Key, GlyphPicture> _pictures = new();
    private static readonly SKFont _font = new() { Subpixel = true, Edging = SKFontEdging.Antialias, Hinting = SKFontHinting.Slight };
    private static readonly SKPaint _paint = new() { Color = SKColors.White, IsAntialias = true };
    private static readonly ushort[] _oneGlyph = new ushort[1];

    /// <summary>The nearest size that is drawn: so close that no one sees it, yet a slow zoom needs few.</summary>
    public static float RoundSize(float size)
    {
        float step = size < 32 ? 0.25f : size < 96 ? 1 : 4;
        return Math.Clamp(MathF.Round(size / step) * step, 1, LargestSize);
    }

    public static GlyphPicture Get(FontFace face, ushort glyph, float size, int phase, bool isItalic)
    {
        Key key = new(face.Id, glyph, size, (byte)phase, isItalic);
        return _pictures.TryGet(key, out GlyphPicture known) ? known : Draw(key, face);
    }

    private static GlyphPicture Draw(Key key, FontFace face)
    {
        _font.Typeface = face.Typeface;
        _font.Size = key.Size;
        _font.SkewX = key.IsItalic ? Slant : 0;
        _paint.Style = face.Thickening > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill;
        _paint.StrokeWidth = face.Thickening * key.Size;
        _oneGlyph[0] = key.Glyph;
        _font.GetGlyphWidths(_oneGlyph, out SKRect[] bounds, _paint);
        SKRect ink = bounds[0];
        if (ink.Width <= 0 || ink.Height <= 0)
            return _pictures.Keep(key, default);

        // One pixel more on each side than the outline needs, as smoothing may reach there.
        int left = (int)MathF.Floor(ink.Left) - 1;
        int top = (int)MathF.Floor(ink.Top) - 1;
        int width = (int)MathF.Ceiling(ink.Right) + 2 - left;
        int height = (int)MathF.Ceiling(ink.Bottom) + 1 - top;
        PixelImage image = new(width, height);
        float shift = (float)key.Phase / Phases;
        image.Paint(canvas =>
        {
            using SKTextBlobBuilder builder = new();
            builder.AddRun(_oneGlyph, _font, new SKPoint(shift - left, -top));
            using SKTextBlob text = builder.Build()!;
            canvas.DrawText(text, 0, 0, _paint);
        });
        TextureRegion region = TextureAtlas.Shared.Add(image);
        return _pictures.Keep(key, new GlyphPicture(region, left, -top - height, width, height));
    }

    private readonly record struct Key(int Face, ushort Glyph, float Size, byte Phase, bool IsItalic);
}

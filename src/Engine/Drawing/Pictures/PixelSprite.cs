using System.Numerics;
using SkiaSharp;

namespace Ironwake.Engine.Drawing.Pictures;

/// <summary>A sprite of given pixels, laid out as in <see cref="Texture"/>. Smaller ones are made as the screen needs them.</summary>
public sealed class PixelSprite : PaintedSprite
{
    private readonly SKImage _image;
    private readonly float _pixelsPerMetre;

    public PixelSprite(
        string name, int width, int height, ReadOnlySpan<byte> pixels, float pixelsPerMetre, Vector2? pivot = null)
        : base(name)
    {
        SKImageInfo info = new(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
        _image = SKImage.FromPixelCopy(info, pixels);
        _pixelsPerMetre = pixelsPerMetre;
        Size = new Vector2(width, height) / pixelsPerMetre;
        Pivot = pivot ?? new Vector2(0.5f, 0.5f);
    }

    public override Vector2 Size { get; }

    public override Vector2 Pivot { get; }

    protected override float GreatestDensity => _pixelsPerMetre;

    protected internal override void Paint(SKCanvas canvas) => canvas.DrawImage(
        _image, new SKRect(0, 0, Size.X, Size.Y), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
}

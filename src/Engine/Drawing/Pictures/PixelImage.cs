using SkiaSharp;

namespace Ironwake.Engine.Drawing.Pictures;

/// <summary>Pixels in memory, laid out as a <see cref="Texture"/> wants them.</summary>
/// <param name="isClear">Whether the pixels begin transparent, and not as anything.</param>
internal sealed class PixelImage(int width, int height, bool isClear = true) : IDisposable
{
    private readonly NativeArray<byte> _pixels = new(width * height * 4, isClear);

    public int Width { get; } = width;

    public int Height { get; } = height;

    /// <summary>Empty once it is disposed.</summary>
    public Span<byte> Pixels => _pixels.Values;

    /// <summary>Paints over the pixels. Works on any thread.</summary>
    public unsafe void Paint(Action<SKCanvas> paint)
    {
        SKImageInfo info = new(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        fixed (byte* pixels = Pixels)
        {
            using SKSurface surface = SKSurface.Create(info, (nint)pixels, Width * 4);
            paint(surface.Canvas);
        }
    }

    public void Dispose() => _pixels.Dispose();
}

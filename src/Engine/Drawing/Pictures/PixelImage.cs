using SkiaSharp;

namespace Ironwake.Engine.Drawing.Pictures;

/// <summary>Pixels in memory, laid out as a <see cref="Texture"/> wants them.</summary>
internal sealed class PixelImage(int width, int height) : IDisposable
{
    private readonly NativeArray<byte> _pixels = new(width * height * 4);

    public int Width { get; } = width;

    public int Height { get; } = height;

    /// <summary>Empty once it is disposed.</summary>
    public Span<byte> Pixels => _pixels.Values;

    /// <summary>Paints into the pixels, which begin transparent. Works on any thread.</summary>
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

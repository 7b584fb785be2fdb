using System.Numerics;
using SkiaSharp;

namespace Ironwake.Engine.Drawing;

/// <summary>
/// Draws lists without a window or graphics card, as a window would: for pictures in tests and tools. It is slow.
/// </summary>
public sealed class SoftwareCanvas(int width, int height)
{
    private const byte LeastMarkingOpacity = 128;

    private readonly Vector4[] _pixels = new Vector4[width * height];
    private readonly bool[] _marks = new bool[width * height];
    private bool _areMarksUsed;

    public int Width { get; } = width;

    public int Height { get; } = height;

    public void Play(DrawList list)
    {
        Array.Fill(_pixels, Vector4.UnitW);
        _areMarksUsed = true;
        foreach (ref readonly DrawBatch batch in list.Batches)
            Play(list, batch);
    }

    /// <summary>The colour of a pixel, counted from the lower left.</summary>
    public Colour GetPixel(int x, int y)
    {
        Vector4 pixel = _pixels[y * Width + x];
        return new Colour(pixel.X, pixel.Y, pixel.Z);
    }

    public void SavePng(string path)
    {
        using SKBitmap bitmap = new(Width, Height, SKColorType.Rgba8888, SKAlphaType.Opaque);
        Span<byte> bytes = bitmap.GetPixelSpan();
        for (int y = 0; y < Height; y++)
        {
            for (int x = 0; x < Width; x++)
                BitConverter.TryWriteBytes(bytes[((y * Width + x) * 4)..], GetPixel(x, Height - 1 - y).ToPremultiplied());
        }

        using FileStream file = File.Create(path);
        bitmap.Encode(file, SKEncodedImageFormat.Png, 100);
    }

    private void Play(DrawList list, in DrawBatch batch)
    {
        if (batch.Mask == MaskUse.Mark && _areMarksUsed)
            Array.Clear(_marks);
        if (batch.Mask != MaskUse.None)
            _areMarksUsed = batch.Mask != MaskUse.Mark;

        ReadOnlySpan<int> indices = list.Indices.Slice(batch.FirstIndex, batch.IndexCount);
        for (int i = 0; i < indices.Length; i += 3)
        {
            Corner a = new(list.Vertices[indices[i]], batch.ToScreen);
            Corner b = new(list.Vertices[indices[i + 1]], batch.ToScreen);
            Corner c = new(list.Vertices[indices[i + 2]], batch.ToScreen);
            double area = Side(a, b, c.X, c.Y);
            if (area > 0)
                Fill(a, b, c, area, batch);
            else if (area < 0)
                Fill(a, c, b, -area, batch);
        }
    }

    private void Fill(in Corner a, in Corner b, in Corner c, double area, in DrawBatch batch)
    {
        int left = Math.Max((int)Math.Floor(Math.Min(a.X, Math.Min(b.X, c.X))), (int)MathF.Round(batch.Clip.X));
        int bottom = Math.Max((int)Math.Floor(Math.Min(a.Y, Math.Min(b.Y, c.Y))), (int)MathF.Round(batch.Clip.Y));
        int right = Math.Min((int)Math.Ceiling(Math.Max(a.X, Math.Max(b.X, c.X))), (int)MathF.Round(batch.Clip.Max.X));
        int top = Math.Min((int)Math.Ceiling(Math.Max(a.Y, Math.Max(b.Y, c.Y))), (int)MathF.Round(batch.Clip.Max.Y));
        left = Math.Max(left, 0);
        bottom = Math.Max(bottom, 0);
        right = Math.Min(right, Width);
        top = Math.Min(top, Height);
        for (int y = bottom; y < top; y++)
        {
            for (int x = left; x < right; x++)
            {
                double toA = Side(b, c, x + 0.5, y + 0.5);
                double toB = Side(c, a, x + 0.5, y + 0.5);
                double toC = Side(a, b, x + 0.5, y + 0.5);
                if (!IsInside(toA, b, c) || !IsInside(toB, c, a) || !IsInside(toC, a, b))
                    continue;

                float shareA = (float)(toA / area);
                float shareB = (float)(toB / area);
                float shareC = 1 - shareA - shareB;
                Vector4 tint = a.Colour * shareA + b.Colour * shareB + c.Colour * shareC;
                Vector2 place = a.TexturePosition * shareA + b.TexturePosition * shareB + c.TexturePosition * shareC;
                Blend(y * Width + x, Sample(batch.Texture, place) * tint, batch);
            }
        }
    }

    private void Blend(int pixel, Vector4 colour, in DrawBatch batch)
    {
        if (batch.Mask == MaskUse.Mark)
        {
            _marks[pixel] |= colour.W * 255 >= LeastMarkingOpacity;
            return;
        }

        if (batch.Mask == MaskUse.Inside && !_marks[pixel])
            return;
        float kept = batch.Blend == BlendMode.Additive ? 1 : 1 - colour.W;
        _pixels[pixel] = Vector4.Min(colour + _pixels[pixel] * kept, Vector4.One);
    }

    /// <summary>Twice the area of the triangle from a line to a point; exactly opposite for the line turned round.</summary>
    private static double Side(in Corner from, in Corner to, double x, double y)
    {
        bool isTurned = from.X > to.X || (from.X == to.X && from.Y > to.Y);
        Corner first = isTurned ? to : from;
        Corner second = isTurned ? from : to;
        double side = (second.X - first.X) * (y - first.Y) - (second.Y - first.Y) * (x - first.X);
        return isTurned ? -side : side;
    }

    /// <summary>A pixel right on the line between two triangles belongs to one of them.</summary>
    private static bool IsInside(double side, in Corner from, in Corner to) =>
        side > 0 || (side == 0 && (to.Y < from.Y || (to.Y == from.Y && to.X < from.X)));

    /// <summary>Mixes the four nearest pixels; beyond the edge the edge goes on.</summary>
    private static Vector4 Sample(Texture texture, Vector2 place)
    {
        float x = place.X * texture.Width - 0.5f;
        float y = place.Y * texture.Height - 0.5f;
        int left = (int)MathF.Floor(x);
        int top = (int)MathF.Floor(y);
        Vector4 upper = Vector4.Lerp(Read(texture, left, top), Read(texture, left + 1, top), x - left);
        Vector4 lower = Vector4.Lerp(Read(texture, left, top + 1), Read(texture, left + 1, top + 1), x - left);
        return Vector4.Lerp(upper, lower, y - top);
    }

    private static Vector4 Read(Texture texture, int x, int y)
    {
        x = Math.Clamp(x, 0, texture.Width - 1);
        y = Math.Clamp(y, 0, texture.Height - 1);
        return Unpack(BitConverter.ToUInt32(texture.Pixels[((y * texture.Width + x) * 4)..]));
    }

    private static Vector4 Unpack(uint packed) =>
        new Vector4(packed & 0xff, packed >> 8 & 0xff, packed >> 16 & 0xff, packed >> 24) / 255;

    private readonly struct Corner(in Vertex vertex, in Matrix3x2 toScreen)
    {
        private readonly Vector2 _position = Vector2.Transform(vertex.Position, toScreen);

        public double X => _position.X;

        public double Y => _position.Y;

        public Vector2 TexturePosition { get; } = vertex.TexturePosition;

        public Vector4 Colour { get; } = Unpack(vertex.Colour);
    }
}

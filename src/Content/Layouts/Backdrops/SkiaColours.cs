using Ironwake.Engine.Drawing;
using SkiaSharp;

namespace Ironwake.Content.Layouts.Backdrops;

/// <summary>For the pictures of the sky, which are painted by code.</summary>
internal static class SkiaColours
{
    public static SKColor ToSkia(this Colour colour) => new(ToByte(colour.R), ToByte(colour.G), ToByte(colour.B), ToByte(colour.A));

    private static byte ToByte(float share) => (byte)(share * byte.MaxValue);
}

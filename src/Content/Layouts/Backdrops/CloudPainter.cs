using System.Numerics;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Drawing.Pictures;

namespace Ironwake.Content.Layouts.Backdrops;

/// <summary>Paints soft, streaky clouds that are lit from below, as a low sun does.</summary>
internal static class CloudPainter
{
    private const int Width = 768;
    private const int Height = 192;
    private const float PixelsPerMetre = 32;

    // Rows between the two densities whose difference tells how much light a spot gets.
    private const int LightReach = 9;

    /// <param name="seed">Each gives another cloud.</param>
    /// <param name="wisps">From 0 (one solid body) to 1 (loose streaks).</param>
    public static PixelSprite Paint(int seed, Colour shade, Colour edge, float wisps)
    {
        float[] density = new float[Width * Height];
        for (int y = 0; y < Height; y++)
        {
            for (int x = 0; x < Width; x++)
                density[y * Width + x] = DensityAt(seed, (x + 0.5f) / Width, (y + 0.5f) / Height, wisps);
        }

        byte[] pixels = new byte[density.Length * 4];
        for (int i = 0; i < density.Length; i++)
        {
            float here = density[i];
            int lower = i + LightReach * Width;
            float below = lower < density.Length ? density[lower] : 0;
            float light = Math.Clamp(0.25f + (here - below) * 2.4f, 0, 1);
            Colour colour = Colour.Lerp(shade, edge, light).WithAlpha(Smooth(here, 0.04f, 0.75f));
            BitConverter.TryWriteBytes(pixels.AsSpan(i * 4), colour.ToPremultiplied());
        }

        return new PixelSprite($"Cloud {seed}", Width, Height, pixels, PixelsPerMetre);
    }

    private static float DensityAt(int seed, float x, float y, float wisps)
    {
        // A lens with a flat belly; the noise eats into its rim.
        float across = (x - 0.5f) * 2;
        float up = y < 0.6f ? (0.6f - y) / 0.6f : (y - 0.6f) / 0.4f;
        float lens = 1 - across * across - up * up;
        if (lens <= 0)
            return 0;

        Vector2 place = new(x * 7, y * (3 + 5 * wisps));
        float noise = 0;
        float strength = 0.55f;
        for (int octave = 0; octave < 5; octave++)
        {
            noise += strength * Noise(seed + octave * 31, place);
            place *= new Vector2(1.9f, 2.1f);
            strength *= 0.52f;
        }

        float eaten = float.Lerp(0.32f, 0.5f, wisps);
        return Math.Clamp((noise - eaten) * 2.2f + lens * 0.55f - 0.25f, 0, 1) * Smooth(lens, 0, 0.35f);
    }

    private static float Noise(int seed, Vector2 place)
    {
        int x = (int)MathF.Floor(place.X);
        int y = (int)MathF.Floor(place.Y);
        float shareX = Smooth(place.X - x, 0, 1);
        float shareY = Smooth(place.Y - y, 0, 1);
        float top = float.Lerp(Hash(seed, x, y), Hash(seed, x + 1, y), shareX);
        float bottom = float.Lerp(Hash(seed, x, y + 1), Hash(seed, x + 1, y + 1), shareX);
        return float.Lerp(top, bottom, shareY);
    }

    private static float Hash(int seed, int x, int y)
    {
        uint hash = (uint)(seed * 374761393 + x * 668265263 + y * 2147483629);
        hash = (hash ^ hash >> 13) * 1274126177;
        return ((hash ^ hash >> 16) & 0xffff) / 65535f;
    }

    private static float Smooth(float value, float from, float to)
    {
        float share = Math.Clamp((value - from) / (to - from), 0, 1);
        return share * share * (3 - 2 * share);
    }
}

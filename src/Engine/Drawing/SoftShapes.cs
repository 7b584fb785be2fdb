using System.Numerics;

namespace Ironwake.Engine.Drawing;

/// <summary>
/// Holds every <see cref="SoftShape"/> in one texture, so that fire, smoke and sparks end up in few batches. The
/// pixels are worked out when a shape is first drawn.
/// </summary>
public static class SoftShapes
{
    private const int CellSize = 256;
    private const int Columns = 4;
    private const int Rows = 3;
    private const int NumOfLobes = 22;

    // Keeps the neighbouring cell out where a shape reaches its edge.
    private const float Margin = 2;

    private static readonly Lazy<Texture> Atlas = new(Paint);

    private static readonly Gradient Fire = new(
        new GradientKey(0, Colour.FromHex("#fffbe8")),
        new GradientKey(0.3f, Colour.FromHex("#ffd36b")),
        new GradientKey(0.6f, Colour.FromHex("#ff7a2fbf")),
        new GradientKey(1, Colour.FromHex("#e2401c00")));

    /// <summary>The balls of a billow, as middle and radius: on a spiral, and smaller towards the rim.</summary>
    private static readonly (Vector2 Middle, float Radius)[] Lobes = [.. Enumerable.Range(0, NumOfLobes).Select(PlaceLobe)];

    public static TextureRegion Region(SoftShape shape)
    {
        int column = (int)shape % Columns;
        int row = (int)shape / Columns;
        // A band is as long as whoever draws it wants; only its height is a picture.
        float marginX = shape is SoftShape.Band or SoftShape.Solid ? CellSize / 4f : Margin;
        float marginY = shape is SoftShape.Solid ? CellSize / 4f : Margin;
        return new TextureRegion(
            Atlas.Value,
            (column + marginX / CellSize) / Columns,
            (row + marginY / CellSize) / Rows,
            (column + 1 - marginX / CellSize) / Columns,
            (row + 1 - marginY / CellSize) / Rows);
    }

    private static Texture Paint()
    {
        byte[] pixels = new byte[CellSize * Columns * CellSize * Rows * 4];
        foreach (SoftShape shape in Enum.GetValues<SoftShape>())
            Paint(shape, pixels);
        return new Texture(CellSize * Columns, CellSize * Rows, pixels);
    }

    private static void Paint(SoftShape shape, byte[] pixels)
    {
        int left = (int)shape % Columns * CellSize;
        int top = (int)shape / Columns * CellSize;
        const float Half = CellSize / 2f;
        for (int y = 0; y < CellSize; y++)
        {
            Span<byte> row = pixels.AsSpan(((top + y) * CellSize * Columns + left) * 4, CellSize * 4);
            for (int x = 0; x < CellSize; x++)
            {
                Vector2 place = new((x + 0.5f - Half) / (Half - Margin), (y + 0.5f - Half) / (Half - Margin));
                BitConverter.TryWriteBytes(row[(x * 4)..], At(shape, place).ToPremultiplied());
            }
        }
    }

    /// <summary>The colour at a place whose parts run from -1 to 1.</summary>
    private static Colour At(SoftShape shape, Vector2 place)
    {
        float radius = place.Length();
        return shape switch
        {
            SoftShape.Glow => White(Square(Fall(radius, 0, 1))),
            SoftShape.Spark => White(MathF.Exp(-radius * radius * 28) + 0.35f * Square(Square(Fall(radius, 0, 1)))),
            SoftShape.Smoke => White(Fall(radius + Lumps(place), 0.55f, 1) * 0.9f),
            SoftShape.Ring => White(Fall(MathF.Abs(radius - 0.93f), 0, 0.06f) + 0.22f * Square(Square(radius)) * Fall(radius, 0.88f, 0.98f)),
            SoftShape.Fireball => Fire.Evaluate(radius),
            SoftShape.Flash => White(Rays(place, radius)),
            SoftShape.Band => White(Fall(MathF.Abs(place.Y), 0.35f, 1)),
            SoftShape.Solid => Colour.White,
            SoftShape.Billow => Billow(place),
            _ => throw new ArgumentOutOfRangeException(nameof(shape), shape, null),
        };
    }

    private static Colour White(float alpha) => Colour.White.WithAlpha(MathF.Min(alpha, 1));

    private static float Square(float value) => value * value;

    /// <summary>1 up to <paramref name="from"/>, then smoothly down to 0 at <paramref name="to"/>.</summary>
    private static float Fall(float value, float from, float to)
    {
        float share = Math.Clamp((to - value) / (to - from), 0, 1);
        return share * share * (3 - 2 * share);
    }

    /// <summary>Dents in the rim of a puff, so that turned puffs never look alike.</summary>
    private static float Lumps(Vector2 place)
    {
        float angle = MathF.Atan2(place.Y, place.X);
        return 0.05f + 0.03f * MathF.Sin(angle * 3 + 1) + 0.02f * MathF.Sin(angle * 5 + 2.5f);
    }

    private static (Vector2, float) PlaceLobe(int index)
    {
        const float GoldenAngle = 2.4f;
        float outwards = MathF.Sqrt(index / (NumOfLobes - 1f));
        (float sin, float cos) = MathF.SinCos(index * GoldenAngle);
        return (0.7f * outwards * new Vector2(cos, sin), float.Lerp(0.44f, 0.24f, outwards) + 0.05f * MathF.Sin(index * index));
    }

    /// <summary>The inner balls lie on top, and each is darker towards its edge.</summary>
    private static Colour Billow(Vector2 place)
    {
        float light = 0.7f, clear = 1;
        for (int i = Lobes.Length - 1; i >= 0; i--)
        {
            float outwards = Vector2.Distance(place, Lobes[i].Middle) / Lobes[i].Radius;
            float cover = Fall(outwards, 0.6f, 1);
            light = float.Lerp(light, float.Lerp(1, 0.84f, (float)i / NumOfLobes) - 0.24f * Square(outwards), cover);
            clear *= 1 - 0.8f * cover;
        }

        // Fire is redder in its folds, not greyer.
        return new Colour(MathF.Sqrt(light), light, light, (1 - clear) * Fall(place.Length(), 0.5f, 1.15f));
    }

    private static float Rays(Vector2 place, float radius)
    {
        float angle = MathF.Atan2(place.Y, place.X);
        float reach = 0.42f + 0.28f * MathF.Pow(MathF.Abs(MathF.Cos(angle * 2.5f)), 6) + 0.25f * MathF.Pow(MathF.Abs(MathF.Cos(angle * 1.5f + 0.4f)), 10);
        return Fall(radius, 0, reach) + 0.25f * Square(Fall(radius, 0, 1));
    }
}

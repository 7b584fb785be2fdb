/*
 * Keeps a checked, private copy of points and finds values between them by linear interpolation.
 * Smooth turns keys with slopes into many such points beforehand, so Evaluate needs to know only
 * straight lines. The JSON converter builds through the same constructor and therefore keeps the
 * same rules. Nothing changes after construction.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Ironwake.Engine.Drawing;

/// <summary>
/// A number that changes from 0 to 1 along straight lines between points. In a content row it is a list of
/// [place, value] pairs.
/// </summary>
[JsonConverter(typeof(Reader))]
public sealed class Curve
{
    private readonly Vector2[] _points;

    /// <param name="points">Place and value of at least one point, with ascending places.</param>
    public Curve(params ReadOnlySpan<Vector2> points)
    {
        if (points.IsEmpty)
            throw new ArgumentException("A curve needs a point.", nameof(points));
        // Equal places are allowed and make a jump in the value.
        for (int i = 1; i < points.Length; i++)
        {
            if (points[i].X < points[i - 1].X)
                throw new ArgumentException("The places of a curve must ascend.", nameof(points));
        }

        _points = points.ToArray();
        // Straight lines never rise above their ends, so the greatest point is the greatest value
        // of the whole curve.
        Max = float.MinValue;
        foreach (Vector2 point in points)
            Max = MathF.Max(Max, point.Y);
    }

    public Curve(float from, float to) : this(new Vector2(0, from), new Vector2(1, to)) { }

    /// <summary>The greatest value that the curve reaches.</summary>
    public float Max { get; }

    /// <summary>A curve that bends from key to key, in lines too short to be told from it.</summary>
    public static Curve Smooth(params ReadOnlySpan<CurveKey> keys)
    {
        // Two keys give 33 points: both keys and 31 between them.
        const int LinesBetweenKeys = 32;
        List<Vector2> points = [];
        for (int i = 0; i < keys.Length; i++)
        {
            points.Add(new Vector2(keys[i].Place, keys[i].Value));
            // The last key has no successor and adds only itself. Keys out of order are caught by
            // the constructor, as their points descend too.
            for (int line = 1; line < LinesBetweenKeys && i + 1 < keys.Length; line++)
                points.Add(Between(keys[i], keys[i + 1], line / (float)LinesBetweenKeys));
        }

        return new Curve([.. points]);
    }

    /// <summary>
    /// Searches from the start, so the cost grows with the number of points passed. Before the
    /// first point and from the last one on, the value stays that of the end point.
    /// </summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public float Evaluate(float at)
    {
        Vector2[] points = _points;
        if (at <= points[0].X)
            return points[0].Y;

        for (int i = 1; i < points.Length; i++)
        {
            // The strict comparison passes over stretches without width, so the division is never
            // by zero. With points (0, 1), (0.5, 1), (0.5, 3) and (1, 3), a place of 0.5 gives 3,
            // the value after the jump.
            if (at < points[i].X)
                return float.Lerp(points[i - 1].Y, points[i].Y, (at - points[i - 1].X) / (points[i].X - points[i - 1].X));
        }

        return points[^1].Y;
    }

    private static Vector2 Between(CurveKey from, CurveKey to, float share)
    {
        float width = to.Place - from.Place;
        float left = 1 - share;
        // Vanishes at both ends, so the keys' values are kept, while its slope there is SlopeOut
        // and SlopeIn. The width turns slopes per unit of place into slopes per share.
        float bend = width * share * left * (from.SlopeOut * left - to.SlopeIn * share);
        // The first term alone would be level at both keys. From value 0 with SlopeOut 2 to value
        // 1 with SlopeIn 0, one unit apart, the middle is 0.5 + 0.25 = 0.75.
        float value = float.Lerp(from.Value, to.Value, share * share * (3 - 2 * share)) + bend;
        return new Vector2(from.Place + width * share, value);
    }

    private sealed class Reader : JsonConverter<Curve>
    {
        public override Curve Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            const string Form = "A curve is a list of [place, value] pairs with ascending places.";
            float[][] pairs = JsonSerializer.Deserialize<float[][]>(ref reader, options) ?? [];
            // Checked here because a third number would otherwise be dropped unnoticed and a
            // missing one would fail as an index error.
            if (pairs.Any(pair => pair.Length != 2))
                throw new JsonException(Form);

            Vector2[] points = [.. pairs.Select(pair => new Vector2(pair[0], pair[1]))];
            try
            {
                return new Curve(points);
            }
            catch (ArgumentException exception)
            {
                // An empty list or descending places are refused by the constructor; the caller
                // gets them as a JSON error.
                throw new JsonException(Form, exception);
            }
        }

        public override void Write(Utf8JsonWriter writer, Curve value, JsonSerializerOptions options) =>
            throw new NotSupportedException();
    }
}

using System.Text.Json;
using System.Text.Json.Serialization;

namespace Ironwake.Engine.Sound.Synthesis;

/// <summary>
/// A value that may change with time. In a description it is one number, or a list of [seconds, value] pairs.
/// </summary>
[JsonConverter(typeof(Reader))]
public sealed class TimedValue
{
    private readonly (float Time, float Value)[] _points;

    public TimedValue(float value) => _points = [(0, value)];

    private TimedValue((float, float)[] points) => _points = points;

    public float Start => _points[0].Value;

    public bool IsConstant => _points.Length == 1;

    public static implicit operator TimedValue(float value) => new(value);

    /// <summary>The value at a time, with even steps in pitch between the points.</summary>
    public float At(float time)
    {
        (float Time, float Value) before = _points[0];
        if (IsConstant || time <= before.Time)
            return before.Value;

        for (int i = 1; i < _points.Length; i++)
        {
            (float Time, float Value) after = _points[i];
            if (time < after.Time)
                return before.Value * MathF.Pow(after.Value / before.Value, (time - before.Time) / (after.Time - before.Time));
            before = after;
        }

        return before.Value;
    }

    private sealed class Reader : JsonConverter<TimedValue>
    {
        public override TimedValue Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            if (reader.TokenType == JsonTokenType.Number)
                return Check([(0, reader.GetSingle())]);

            float[][] pairs = JsonSerializer.Deserialize<float[][]>(ref reader, options) ?? [];
            if (pairs.Length == 0 || pairs.Any(pair => pair.Length != 2))
                throw new JsonException("It is a number or a list of [seconds, value] pairs.");
            return Check([.. pairs.Select(pair => (pair[0], pair[1]))]);
        }

        public override void Write(Utf8JsonWriter writer, TimedValue value, JsonSerializerOptions options) =>
            throw new NotSupportedException();

        private static TimedValue Check((float Time, float Value)[] points)
        {
            for (int i = 0; i < points.Length; i++)
            {
                if (points[i].Value <= 0)
                    throw new JsonException("Values must be above 0.");
                if (i > 0 && points[i].Time <= points[i - 1].Time)
                    throw new JsonException("Times must rise.");
            }

            return new TimedValue(points);
        }
    }
}

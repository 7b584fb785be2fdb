using System.Text.Json;
using System.Text.Json.Serialization;

namespace Ironwake.Engine.Drawing.Particles;

/// <summary>
/// Bounds between which each particle draws its own value. In a content row it is one number, or [least, greatest].
/// </summary>
[JsonConverter(typeof(Reader))]
public readonly record struct ValueRange(float Min, float Max)
{
    public static implicit operator ValueRange(float value) => new(value, value);

    private sealed class Reader : JsonConverter<ValueRange>
    {
        public override ValueRange Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            if (reader.TokenType == JsonTokenType.Number)
                return reader.GetSingle();

            float[] bounds = JsonSerializer.Deserialize<float[]>(ref reader, options) ?? [];
            return bounds is [var min, var max] && min <= max
                ? new ValueRange(min, max)
                : throw new JsonException("A range is a number or [least, greatest].");
        }

        public override void Write(Utf8JsonWriter writer, ValueRange value, JsonSerializerOptions options) =>
            throw new NotSupportedException();
    }
}

using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Ironwake.Engine.Drawing;

/// <summary>A colour with opacity, each part from 0 to 1, not multiplied by the opacity. In a content row it is "#rrggbb" or "#rrggbbaa".</summary>
[JsonConverter(typeof(Reader))]
public readonly record struct Colour(float R, float G, float B, float A = 1)
{
    public static readonly Colour White = new(1, 1, 1);
    public static readonly Colour Black = new(0, 0, 0);
    public static readonly Colour Clear = new(0, 0, 0, 0);

    public static Colour FromBytes(int r, int g, int b, int a = 255) => new(r / 255f, g / 255f, b / 255f, a / 255f);

    /// <summary>Reads "#rrggbb" or "#rrggbbaa"; the sign may be missing.</summary>
    public static Colour FromHex(string text)
    {
        ReadOnlySpan<char> digits = text.AsSpan().TrimStart('#');
        uint value = uint.Parse(digits, NumberStyles.HexNumber, CultureInfo.InvariantCulture);
        if (digits.Length == 6)
            value = value << 8 | 0xff;
        else if (digits.Length != 8)
            throw new FormatException($"\"{text}\" is no colour.");
        return FromBytes((int)(value >> 24), (int)(value >> 16 & 0xff), (int)(value >> 8 & 0xff), (int)(value & 0xff));
    }

    public Colour WithAlpha(float alpha) => this with { A = alpha };

    public static Colour Lerp(Colour from, Colour to, float share) => new(
        float.Lerp(from.R, to.R, share),
        float.Lerp(from.G, to.G, share),
        float.Lerp(from.B, to.B, share),
        float.Lerp(from.A, to.A, share));

    public static Colour operator *(Colour left, Colour right) =>
        new(left.R * right.R, left.G * right.G, left.B * right.B, left.A * right.A);

    /// <summary>Four bytes in the order r, g, b, a, multiplied by the opacity as vertices want it.</summary>
    public uint ToPremultiplied()
    {
        float a = Math.Clamp(A, 0, 1);
        return ToByte(R * a) | ToByte(G * a) << 8 | ToByte(B * a) << 16 | ToByte(a) << 24;
    }

    private static uint ToByte(float part) => (uint)(Math.Clamp(part, 0, 1) * 255 + 0.5f);

    private sealed class Reader : JsonConverter<Colour>
    {
        public override Colour Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            string text = reader.TokenType == JsonTokenType.String ? reader.GetString()! : "";
            try
            {
                return FromHex(text);
            }
            catch (Exception exception) when (exception is FormatException or OverflowException)
            {
                throw new JsonException("A colour is written \"#rrggbb\" or \"#rrggbbaa\".", exception);
            }
        }

        public override void Write(Utf8JsonWriter writer, Colour value, JsonSerializerOptions options) =>
            throw new NotSupportedException();
    }
}

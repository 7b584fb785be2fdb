/*
 * Holds a colour as four floats in one vector and turns it into the packed bytes that vertices
 * carry. Mixing, tinting and changing the opacity give new values, and none of them clamps, so
 * parts may leave the range from 0 to 1 until ToPremultiplied limits them. Text comes in through
 * FromHex, which the JSON converter also uses, so both accept the same forms.
 */
using System.Globalization;
using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Ironwake.Engine.Drawing;

/// <summary>A colour with opacity, each part from 0 to 1, not multiplied by the opacity. In a content row it is "#rrggbb" or "#rrggbbaa".</summary>
[JsonConverter(typeof(Reader))]
public readonly record struct Colour
{
    public static readonly Colour White = new(1, 1, 1);
    public static readonly Colour Black = new(0, 0, 0);
    public static readonly Colour Clear = new(0, 0, 0, 0);

    // One vector, so that the processor works on all four parts at once.
    private readonly Vector128<float> _parts;

    public Colour(float r, float g, float b, float a = 1) => _parts = Vector128.Create(r, g, b, a);

    private Colour(Vector128<float> parts) => _parts = parts;

    public float R => _parts[0];

    public float G => _parts[1];

    public float B => _parts[2];

    public float A => _parts[3];

    public static Colour FromBytes(int r, int g, int b, int a = 255) => new(r / 255f, g / 255f, b / 255f, a / 255f);

    /// <summary>Reads "#rrggbb" or "#rrggbbaa"; the sign may be missing.</summary>
    public static Colour FromHex(string text)
    {
        ReadOnlySpan<char> digits = text.AsSpan().TrimStart('#');
        // Parsing comes before the length check, so more than eight significant digits end in an
        // OverflowException, not a FormatException.
        uint value = uint.Parse(digits, NumberStyles.HexNumber, CultureInfo.InvariantCulture);
        // Six digits lack an opacity, so they move up a byte and get a full one: "#ff8000" becomes
        // 0xff8000ff.
        if (digits.Length == 6)
            value = value << 8 | 0xff;
        else if (digits.Length != 8)
            throw new FormatException($"\"{text}\" is no colour.");
        return FromBytes((int)(value >> 24), (int)(value >> 16 & 0xff), (int)(value >> 8 & 0xff), (int)(value & 0xff));
    }

    public Colour WithAlpha(float alpha) => new(_parts.WithElement(3, alpha));

    /// <summary>
    /// The share is not limited, so one outside 0 to 1 goes beyond the two colours.
    /// </summary>
    public static Colour Lerp(Colour from, Colour to, float share) =>
        new(Vector128.Lerp(from._parts, to._parts, Vector128.Create(share)));

    public static Colour operator *(Colour left, Colour right) => new(left._parts * right._parts);

    /// <summary>Four bytes in the order r, g, b, a, multiplied by the opacity as vertices want it.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public uint ToPremultiplied()
    {
        // Copies the opacity into all four lanes.
        Vector128<float> opacity = Saturate(Vector128.Shuffle(_parts, Vector128.Create(3)));
        // With its own lane set to 1, the opacity is multiplied in once, not squared. The second
        // clamp catches parts above 1, which would not fit into a byte.
        Vector128<float> parts = Saturate(_parts.WithElement(3, 1) * opacity);
        // Adding a half makes the cut to whole numbers round: red 1 at opacity 0.5 gives 127.5 +
        // 0.5 = 128.
        Vector128<byte> numbers = Vector128.ConvertToInt32Native(parts * 255 + Vector128.Create(0.5f)).AsByte();
        // Gathers the lowest byte of each lane, bytes 0, 4, 8 and 12, with red lowest in the
        // result.
        return Vector128.Shuffle(numbers, Vector128.Create(0x0C080400).AsByte()).AsUInt32().ToScalar();
    }

    private static Vector128<float> Saturate(Vector128<float> parts) =>
        Vector128.ClampNative(parts, Vector128<float>.Zero, Vector128<float>.One);

    private sealed class Reader : JsonConverter<Colour>
    {
        public override Colour Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            // GetString throws an InvalidOperationException on a number, which the catch below
            // would let through.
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

/*
 * Keeps a checked, private copy of colour keys and blends between the two neighbours of a place.
 * Evaluate relies on the constructor's promise of at least one key and ascending places. The JSON
 * converter goes through that constructor too, and leaves each colour to the converter of Colour.
 */
using System.Runtime.CompilerServices;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Ironwake.Engine.Drawing;

/// <summary>A colour at a place from 0 to 1.</summary>
public readonly record struct GradientKey(float At, Colour Colour);

/// <summary>
/// Colours that change from 0 to 1, for example over a particle's life or along a trail. In a content row it is a
/// list of [place, "#colour"] pairs.
/// </summary>
[JsonConverter(typeof(Reader))]
public sealed class Gradient
{
    /// <summary>White throughout that fades out to the end.</summary>
    public static readonly Gradient FadeOut = new(Colour.White, Colour.White.WithAlpha(0));

    private readonly GradientKey[] _keys;

    /// <param name="keys">At least one, in ascending order.</param>
    public Gradient(params ReadOnlySpan<GradientKey> keys)
    {
        if (keys.IsEmpty)
            throw new ArgumentException("A gradient needs a colour.", nameof(keys));
        // Two keys at one place are allowed and make a hard change of colour.
        for (int i = 1; i < keys.Length; i++)
        {
            if (keys[i].At < keys[i - 1].At)
                throw new ArgumentException("The places of a gradient must ascend.", nameof(keys));
        }

        _keys = keys.ToArray();
    }

    public Gradient(Colour from, Colour to) : this(new GradientKey(0, from), new GradientKey(1, to)) { }

    public ReadOnlySpan<GradientKey> Keys => _keys;

    /// <summary>
    /// Places outside the keys take the colour of the nearest end, so the keys need not cover all
    /// of 0 to 1.
    /// </summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public Colour Evaluate(float at)
    {
        GradientKey[] keys = _keys;
        if (at <= keys[0].At)
            return keys[0].Colour;

        for (int i = 1; i < keys.Length; i++)
        {
            // A key at exactly this place is passed over, so the share is never divided by zero
            // and the later of two equal keys wins. Between keys at 0 and 0.5, a place of 0.25
            // gives a share of 0.5.
            if (at < keys[i].At)
                return Colour.Lerp(keys[i - 1].Colour, keys[i].Colour, (at - keys[i - 1].At) / (keys[i].At - keys[i - 1].At));
        }

        return keys[^1].Colour;
    }

    private sealed class Reader : JsonConverter<Gradient>
    {
        public override Gradient Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            const string Form = "A gradient is a list of [place, \"#colour\"] pairs with ascending places.";
            // A pair mixes a number with a string, so its elements stay undecoded until their
            // kinds are checked.
            JsonElement[][] pairs = JsonSerializer.Deserialize<JsonElement[][]>(ref reader, options) ?? [];
            if (pairs.Any(pair => pair.Length != 2 || pair[0].ValueKind != JsonValueKind.Number))
                throw new JsonException(Form);

            // Stands outside the try: a bad colour already throws a JsonException that says how
            // colours are written.
            GradientKey[] keys = [.. pairs.Select(pair => new GradientKey(pair[0].GetSingle(), pair[1].Deserialize<Colour>(options)))];
            try
            {
                return new Gradient(keys);
            }
            catch (ArgumentException exception)
            {
                // Turns the constructor's refusal of an empty or descending list into a JSON
                // error.
                throw new JsonException(Form, exception);
            }
        }

        public override void Write(Utf8JsonWriter writer, Gradient value, JsonSerializerOptions options) =>
            throw new NotSupportedException();
    }
}

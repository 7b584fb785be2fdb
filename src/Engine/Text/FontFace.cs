using System.Runtime.InteropServices;
using HarfBuzzSharp;
using SkiaSharp;
using SkiaSharp.HarfBuzz;
using Buffer = HarfBuzzSharp.Buffer;

namespace Ironwake.Engine.Text;

/// <summary>The letters of one font file, and the words that have been shaped with them.</summary>
internal sealed class FontFace
{
    private const int MostWords = 8192;

    private static readonly Buffer _buffer = new();
    private static int _lastId;

    private readonly SKFont _letters;
    private readonly HarfBuzzSharp.Font _shaper;
    private readonly float _unit;
    private readonly Dictionary<string, ShapedWord> _leftToRight = [];
    private readonly Dictionary<string, ShapedWord> _rightToLeft = [];

    public FontFace(SKTypeface typeface)
    {
        Typeface = typeface;
        _letters = new SKFont(typeface);
        // The shaper keeps the file's memory, and frees it itself.
        using Blob blob = typeface.OpenStream(out int index).ToHarfBuzzBlob();
        Face face = new(blob, index) { Index = index, UnitsPerEm = typeface.UnitsPerEm };
        _shaper = new HarfBuzzSharp.Font(face);
        _shaper.SetFunctionsOpenType();
        _shaper.SetScale(typeface.UnitsPerEm, typeface.UnitsPerEm);
        _unit = 1f / typeface.UnitsPerEm;
    }

    public int Id { get; } = ++_lastId;

    public SKTypeface Typeface { get; }

    /// <summary>How much wider than in the file every stroke is drawn, for a font size of 1.</summary>
    public float Thickening { get; init; }

    public bool Has(int character) => _letters.ContainsGlyph(character);

    /// <summary>Chooses and places the letters of a word, from the left, whichever way it is read.</summary>
    public ShapedWord Shape(ReadOnlySpan<char> text, bool isRightToLeft)
    {
        Dictionary<string, ShapedWord> words = isRightToLeft ? _rightToLeft : _leftToRight;
        Dictionary<string, ShapedWord>.AlternateLookup<ReadOnlySpan<char>> lookup =
            words.GetAlternateLookup<ReadOnlySpan<char>>();
        if (lookup.TryGetValue(text, out ShapedWord? known))
            return known;

        if (words.Count >= MostWords)
            words.Clear();
        ShapedWord word = ShapeAnew(text, isRightToLeft);
        lookup[text] = word;
        return word;
    }

    private ShapedWord ShapeAnew(ReadOnlySpan<char> text, bool isRightToLeft)
    {
        _buffer.Reset();
        _buffer.AddUtf16(text);
        _buffer.GuessSegmentProperties();
        _buffer.Direction = isRightToLeft ? Direction.RightToLeft : Direction.LeftToRight;
        _shaper.Shape(_buffer);

        ReadOnlySpan<GlyphInfo> infos = _buffer.GetGlyphInfoSpan();
        ReadOnlySpan<GlyphPosition> positions = _buffer.GetGlyphPositionSpan();
        ShapedLetter[] letters = new ShapedLetter[infos.Length];
        float x = 0;
        int clusters = 0;
        for (int i = 0; i < letters.Length; i++)
        {
            if (i > 0 && infos[i].Cluster != infos[i - 1].Cluster)
                clusters++;
            letters[i] = new ShapedLetter(
                (ushort)infos[i].Codepoint,
                (int)infos[i].Cluster,
                clusters,
                x + positions[i].XOffset * _unit,
                positions[i].YOffset * _unit);
            x += positions[i].XAdvance * _unit;
        }

        return new ShapedWord(letters, x, letters.Length == 0 ? 0 : clusters + 1);
    }
}

/// <summary>One drawn sign of a word. Lengths are for a font size of 1.</summary>
/// <param name="Glyph">Its number in the font file.</param>
/// <param name="TextIndex">The first character that it stands for.</param>
/// <param name="Cluster">How many groups of signs that belong together lie to its left.</param>
[StructLayout(LayoutKind.Auto)]
internal readonly record struct ShapedLetter(ushort Glyph, int TextIndex, int Cluster, float X, float Y);

/// <summary>A word as it is drawn, for a font size of 1.</summary>
internal sealed record ShapedWord(ShapedLetter[] Letters, float Width, int ClusterCount);

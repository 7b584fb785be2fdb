/*
 * Cuts a marked text into pieces that are each shaped as one word. Split takes the text paragraph
 * by paragraph, gets the reading levels and has SplitParagraph walk the letters, which starts a
 * new piece where font, level, emphasis or blankness changes or a line may end. Finish shapes each
 * completed piece and lists it. A line break becomes a piece of its own. Pieces stand in text
 * order, and Start counts in the whole text.
 */
using System.Globalization;
using System.Text;

namespace Ironwake.Engine.Text;

/// <summary>A stretch of text in one font, direction and emphasis, inside which no line ends unless it has to.</summary>
internal struct TextPiece
{
    public int Start;
    public int Length;

    /// <summary>See <see cref="ReadingOrder"/>.</summary>
    public byte Level;
    public byte ParagraphLevel;
    public bool IsBlank;
    public bool IsLineBreak;
    public bool MayEndLine;
    public FontFace Face;
    public ShapedWord Word;
    public Emphasis Emphasis;

    public readonly int End => Start + Length;

    /// <summary>
    /// Levels 0 and 2 are read to the right, 1 and 3 to the left.
    /// </summary>
    public readonly bool IsRightToLeft => (Level & 1) == 1;

    /// <summary>The space after each group of signs. Letters that are read to the left are joined and stay together.</summary>
    public readonly float SpacingAt(float spacing) => IsRightToLeft ? 0 : spacing * Emphasis.Scale;

    /// <summary>
    /// The word's width is scaled by the size, while spacing is added per cluster. Width 2.5 with 5
    /// clusters at size 24, spacing 1 and scale 0.8 gives 48 + 4 = 52, or 48 when read to the left.
    /// </summary>
    public readonly float WidthAt(float size, float spacing) =>
        Word.Width * size * Emphasis.Scale + Word.ClusterCount * SpacingAt(spacing);

    /// <summary>The same piece with fewer characters.</summary>
    public readonly TextPiece Cut(ReadOnlySpan<char> text, int start, int length)
    {
        // Assigning a struct copies it, so this piece keeps its own range and word.
        TextPiece cut = this;
        cut.Start = start;
        cut.Length = length;
        cut.Word = Face.Shape(text.Slice(start, length), IsRightToLeft);
        return cut;
    }
}

/// <summary>Splits text into pieces and shapes them.</summary>
internal static class TextSplitter
{
    private static readonly ShapedWord _nothing = new([], 0, 0);

    public static void Split(MarkedText marked, TextStyle style, List<TextPiece> pieces)
    {
        pieces.Clear();
        string text = marked.Text;
        byte[] levels = new byte[text.Length];
        string language = LanguageOf(text);
        // Goes on from paragraph to paragraph, since the stretches are only walked forwards. They
        // must be in text order and reach the text's end, or the index runs out.
        int stretch = 0;
        int start = 0;
        while (start < text.Length)
        {
            int lineBreak = text.IndexOf('\n', start);
            int end = lineBreak < 0 ? text.Length : lineBreak;
            byte paragraph = ReadingOrder.FindLevels(text.AsSpan(start, end - start), levels.AsSpan(start, end - start));
            SplitParagraph(marked, style, language, start, end, levels, paragraph, ref stretch, pieces);
            if (lineBreak >= 0)
            {
                pieces.Add(new TextPiece
                {
                    Start = lineBreak,
                    Length = 1,
                    Level = paragraph,
                    ParagraphLevel = paragraph,
                    IsBlank = true,
                    IsLineBreak = true,
                    MayEndLine = true,
                    Face = FontFaces.Inter(style.Font.Weight),
                    Word = _nothing,
                    Emphasis = Emphasis.None,
                });
            }

            start = end + 1;
        }
    }

    private static void SplitParagraph(
        MarkedText marked, TextStyle style, string language, int start, int end, byte[] levels, byte paragraph,
        ref int stretch, List<TextPiece> pieces)
    {
        ReadOnlySpan<char> text = marked.Text;
        TextPiece piece = default;
        Rune before = default;
        for (int i = start; i < end;)
        {
            Rune.DecodeFromUtf16(text[i..end], out Rune letter, out int length);
            while (marked.Stretches[stretch].End <= i)
                stretch++;
            Emphasis emphasis = marked.Stretches[stretch].Emphasis;
            FontFace face = ChooseFace(letter, WeightOf(style, emphasis), language, piece.Length > 0 ? piece.Face : null);
            bool isBlank = LineBreaking.IsBlank(letter);
            bool mayBreak = piece.Length > 0 && LineBreaking.MayBreakBetween(before, letter);
            // In "ab c" the blank differs from both neighbours, so new pieces start at 2 and 3.
            bool goesOn = piece.Length > 0 && !mayBreak && piece.IsBlank == isBlank && piece.Face == face
                && piece.Level == levels[i] && piece.Emphasis == emphasis;
            if (!goesOn)
            {
                // mayBreak is about the gap before this letter, which is the old piece's end. A
                // piece closed only because the font or emphasis changed can't end a line, so a
                // word in two fonts stays together.
                Finish(piece, mayBreak, text, pieces);
                piece = new TextPiece
                {
                    Start = i,
                    Level = levels[i],
                    ParagraphLevel = paragraph,
                    IsBlank = isBlank,
                    Face = face,
                    Emphasis = emphasis,
                };
            }

            piece.Length += length;
            before = letter;
            i += length;
        }

        Finish(piece, true, text, pieces);
    }

    private static void Finish(TextPiece piece, bool mayEndLine, ReadOnlySpan<char> text, List<TextPiece> pieces)
    {
        // A paragraph's first letter and an empty paragraph bring a default piece, which has no
        // face to shape with.
        if (piece.Length == 0)
            return;
        piece.MayEndLine = mayEndLine;
        piece.Word = piece.Face.Shape(text.Slice(piece.Start, piece.Length), piece.IsRightToLeft);
        pieces.Add(piece);
    }

    /// <summary>
    /// Bold only raises the weight; a heavier font keeps its own.
    /// </summary>
    private static FontWeight WeightOf(TextStyle style, Emphasis emphasis) =>
        (style.IsBold || emphasis.IsBold) && style.Font.Weight < FontWeight.Bold ? FontWeight.Bold : style.Font.Weight;

    private static FontFace ChooseFace(Rune letter, FontWeight weight, string language, FontFace? last)
    {
        FontFace inter = FontFaces.Inter(weight);
        bool followsLast = Rune.GetUnicodeCategory(letter)
            is UnicodeCategory.NonSpacingMark or UnicodeCategory.EnclosingMark or UnicodeCategory.Format;
        // In another face, a mark would begin a new piece and be shaped apart from its letter.
        if (followsLast && last is not null)
            return last;
        return inter.Has(letter.Value) || followsLast ? inter : FontFaces.Substitute(letter, weight, language);
    }

    /// <summary>Which of the languages that share signs a text is in: a Japanese text holds kana, a Korean one hangul.</summary>
    private static string LanguageOf(ReadOnlySpan<char> text)
    {
        // Kana is looked for first because Japanese also uses signs of the last range: "日本の" is
        // "ja" only through its "の".
        if (text.ContainsAnyInRange('\u3040', '\u30FF'))
            return "ja";
        if (text.ContainsAnyInRange('\uAC00', '\uD7A3'))
            return "ko";
        return text.ContainsAnyInRange('\u3400', '\u9FFF') ? "zh" : "";
    }
}

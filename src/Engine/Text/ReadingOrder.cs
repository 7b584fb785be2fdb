using System.Globalization;
using System.Text;

namespace Ironwake.Engine.Text;

/// <summary>
/// Finds which way each letter is read. The levels are those of the usual rules for mixed text: even ones run to the
/// right, odd ones to the left, and a greater one lies within a smaller one. Marks that set the direction by hand
/// are not obeyed.
/// </summary>
internal static class ReadingOrder
{
    private enum Kind : byte
    {
        Neutral,
        Left,
        Right,
        Number,
    }

    /// <summary>Fills in the level of each character of one paragraph, and gives the paragraph's own.</summary>
    public static byte FindLevels(ReadOnlySpan<char> text, Span<byte> levels)
    {
        levels.Clear();
        if (!text.ContainsAnyInRange('\u0590', '\uFEFF'))
            return 0;

        Span<Kind> kinds = text.Length <= 1024 ? stackalloc Kind[text.Length] : new Kind[text.Length];
        Classify(text, kinds);
        int firstStrong = kinds.IndexOfAny(Kind.Left, Kind.Right);
        bool isRightToLeft = firstStrong >= 0 && kinds[firstStrong] == Kind.Right;
        Kind paragraph = isRightToLeft ? Kind.Right : Kind.Left;
        ReadNumbersAfterLatinAsText(kinds, paragraph);
        GiveNeutralsADirection(kinds, paragraph);

        for (int i = 0; i < kinds.Length; i++)
        {
            levels[i] = kinds[i] switch
            {
                Kind.Right => 1,
                Kind.Number => 2,
                _ => (byte)(isRightToLeft ? 2 : 0),
            };
        }

        return (byte)(isRightToLeft ? 1 : 0);
    }

    private static void Classify(ReadOnlySpan<char> text, Span<Kind> kinds)
    {
        int at = 0;
        Kind last = Kind.Neutral;
        foreach (Rune letter in text.EnumerateRunes())
        {
            UnicodeCategory category = Rune.GetUnicodeCategory(letter);
            Kind kind = category switch
            {
                UnicodeCategory.DecimalDigitNumber => Kind.Number,
                UnicodeCategory.NonSpacingMark or UnicodeCategory.EnclosingMark => last,
                _ when IsReadToTheLeft(letter.Value) => Kind.Right,
                _ when Rune.IsLetter(letter) || category == UnicodeCategory.SpacingCombiningMark => Kind.Left,
                _ => Kind.Neutral,
            };
            last = kind;
            for (int i = 0; i < letter.Utf16SequenceLength; i++)
                kinds[at++] = kind;
        }

        // Signs within a number belong to it.
        for (int i = 1; i < text.Length - 1; i++)
        {
            if (text[i] is '.' or ',' or ':' or '/' && kinds[i - 1] == Kind.Number && kinds[i + 1] == Kind.Number)
                kinds[i] = Kind.Number;
        }

        for (int i = 0; i < text.Length; i++)
        {
            bool touchesNumber = (i > 0 && kinds[i - 1] == Kind.Number) || (i + 1 < text.Length && kinds[i + 1] == Kind.Number);
            if (text[i] is '%' or '+' or '-' or '$' or '€' or '°' && touchesNumber)
                kinds[i] = Kind.Number;
        }
    }

    private static void ReadNumbersAfterLatinAsText(Span<Kind> kinds, Kind paragraph)
    {
        Kind strong = paragraph;
        for (int i = 0; i < kinds.Length; i++)
        {
            if (kinds[i] is Kind.Left or Kind.Right)
                strong = kinds[i];
            else if (kinds[i] == Kind.Number && strong == Kind.Left)
                kinds[i] = Kind.Left;
        }
    }

    /// <summary>Between two stretches of one direction they take it, elsewhere that of the paragraph.</summary>
    private static void GiveNeutralsADirection(Span<Kind> kinds, Kind paragraph)
    {
        for (int start = 0; start < kinds.Length; start++)
        {
            if (kinds[start] != Kind.Neutral)
                continue;

            int end = start;
            while (end < kinds.Length && kinds[end] == Kind.Neutral)
                end++;
            Kind before = start == 0 ? paragraph : Strong(kinds[start - 1]);
            Kind after = end == kinds.Length ? paragraph : Strong(kinds[end]);
            kinds[start..end].Fill(before == after ? before : paragraph);
            start = end;
        }
    }

    // Numbers that are still numbers here stand among letters that are read to the left.
    private static Kind Strong(Kind kind) => kind == Kind.Number ? Kind.Right : kind;

    private static bool IsReadToTheLeft(int letter) => letter
        is >= 0x0590 and <= 0x08FF
        or >= 0xFB1D and <= 0xFDFF
        or >= 0xFE70 and <= 0xFEFE
        or >= 0x10800 and <= 0x10FFF
        or >= 0x1E800 and <= 0x1EFFF;
}

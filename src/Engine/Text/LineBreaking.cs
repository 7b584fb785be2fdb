using System.Text;

namespace Ironwake.Engine.Text;

/// <summary>
/// Where a line may end: after blanks and hyphens, and between the signs of scripts that are written without blanks.
/// </summary>
internal static class LineBreaking
{
    private const string NeverFirst = "、。，．・：；？！）」』】〉》〕］｝ーぁぃぅぇぉっゃゅょァィゥェォッャュョ々…‥%)!?,.:;]}”’»";
    private const string NeverLast = "（「『【〈《〔［｛([{“‘«";

    public static bool MayBreakBetween(Rune before, Rune after)
    {
        if (IsBlank(after))
            return false;
        if (IsBlank(before))
            return true;
        if (before.Value is '-' or '–' or '—' or 0x00AD or 0x200B)
            return Rune.IsLetter(after);
        if (!IsWrittenWithoutBlanks(before.Value) && !IsWrittenWithoutBlanks(after.Value))
            return false;
        return !Holds(NeverFirst, after) && !Holds(NeverLast, before);
    }

    /// <summary>
    /// Whether a word that is too long may be torn here. Thai has no blanks between words, and some of its vowels are
    /// written before the letter they belong to.
    /// </summary>
    public static bool MayTearAfter(char letter) => letter is not (>= '\u0E40' and <= '\u0E44');

    public static bool IsBlank(Rune letter) => letter.Value is ' ' or '\t' or 0x3000 or (>= 0x2000 and <= 0x200A and not 0x2007);

    private static bool IsWrittenWithoutBlanks(int letter) => letter
        is >= 0x2E80 and <= 0x9FFF
        or >= 0xF900 and <= 0xFAFF
        or >= 0xFF00 and <= 0xFFEF
        or >= 0x20000 and <= 0x3FFFF;

    private static bool Holds(string signs, Rune letter) => letter.IsBmp && signs.Contains((char)letter.Value);
}

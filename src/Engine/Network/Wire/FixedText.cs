using System.Text;

namespace Ironwake.Engine.Network;

/// <summary>Texts that must fit into so many bytes.</summary>
public static class FixedText
{
    /// <summary>The longest beginning, in whole characters, that takes at most that many bytes of UTF-8.</summary>
    public static string Cut(string? text, int maxBytes)
    {
        StringBuilder kept = new();
        foreach (Rune character in (text ?? "").EnumerateRunes())
        {
            maxBytes -= character.Utf8SequenceLength;
            if (maxBytes < 0)
                break;
            kept.Append(character.ToString());
        }

        return kept.ToString();
    }

    /// <summary>The same number for the same text, in every process.</summary>
    public static int Hash(string text)
    {
        const uint Start = 2166136261;
        const uint Prime = 16777619;

        uint hash = Start;
        foreach (char character in text)
            hash = (hash ^ character) * Prime;
        return (int)hash;
    }
}

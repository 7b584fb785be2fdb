/*
 * Turns text with tags into plain text and a list of stretches, each with the emphasis that holds
 * up to its end. Read walks the characters and hands what stands between an opening bracket and
 * the next closing one to TryApply, which opens a tag, closes one through TryClose, or refuses it,
 * so that the bracket stays as text. The list of open tags belongs to one call of Read and
 * remembers the emphasis before each tag, which the matching end brings back.
 */
using System.Globalization;
using Ironwake.Engine.Drawing;

namespace Ironwake.Engine.Text;

/// <summary>How a stretch of text differs from the style of the whole.</summary>
/// <param name="Colour">Missing where the style's own holds.</param>
/// <param name="Scale">Of the font size.</param>
internal readonly record struct Emphasis(bool IsBold, bool IsItalic, Colour? Colour, float Scale)
{
    public static readonly Emphasis None = new(false, false, null, 1);
}

/// <summary>Text without its markup, and the emphasis of each stretch up to (and without) a character.</summary>
internal sealed record MarkedText(string Text, List<(int End, Emphasis Emphasis)> Stretches);

/// <summary>
/// Reads &lt;b&gt;, &lt;i&gt;, &lt;color=#rrggbb&gt; and &lt;size=80%&gt; with their ends. Anything else in angle
/// brackets, and an end without a beginning, is text.
/// </summary>
internal static class Markup
{
    public static MarkedText Read(string text, bool hasMarkup)
    {
        if (!hasMarkup || !text.Contains('<'))
            return new MarkedText(text, [(text.Length, Emphasis.None)]);

        System.Text.StringBuilder plain = new(text.Length);
        List<(int End, Emphasis Emphasis)> stretches = [];
        List<(string Name, Emphasis Before)> open = [];
        Emphasis current = Emphasis.None;
        for (int i = 0; i < text.Length; i++)
        {
            int end = text[i] == '<' ? text.IndexOf('>', i) : -1;
            if (end < 0 || !TryApply(text.AsSpan(i + 1, end - i - 1), open, current, out Emphasis next))
            {
                // Adds the one character and no more, so the scan goes on right behind a refused
                // bracket and still finds a real tag further in.
                plain.Append(text[i]);
                continue;
            }

            // Must come before the emphasis changes, as it ends the stretch of the old one. Ends
            // count in the plain text: a plain letter, then a bold one with its end tag, give 1, 2
            // and 2, so a stretch may be empty.
            stretches.Add((plain.Length, current));
            current = next;
            i = end;
        }

        // Takes in the rest, so the last end equals the plain text's length even if a tag was left
        // open.
        stretches.Add((plain.Length, current));
        return new MarkedText(plain.ToString(), stretches);
    }

    private static bool TryApply(
        ReadOnlySpan<char> tag, List<(string Name, Emphasis Before)> open, Emphasis current, out Emphasis next)
    {
        next = current;
        if (tag.StartsWith("/"))
            return TryClose(tag[1..], open, ref next);

        int equals = tag.IndexOf('=');
        string name = (equals < 0 ? tag : tag[..equals]).ToString();
        ReadOnlySpan<char> value = equals < 0 ? "" : tag[(equals + 1)..].Trim('"');
        Emphasis? opened = name switch
        {
            "b" when equals < 0 => current with { IsBold = true },
            "i" when equals < 0 => current with { IsItalic = true },
            "color" when TryReadColour(value, out Colour colour) => current with { Colour = colour },
            "size" when TryReadShare(value, out float share) => current with { Scale = current.Scale * share },
            _ => null,
        };
        if (opened is not { } emphasis)
            return false;

        open.Add((name, current));
        next = emphasis;
        return true;
    }

    private static bool TryClose(ReadOnlySpan<char> name, List<(string Name, Emphasis Before)> open, ref Emphasis next)
    {
        // The innermost open tag must have this very name, case included; tags that cross are not
        // closed.
        if (open.Count == 0 || !name.SequenceEqual(open[^1].Name))
            return false;
        next = open[^1].Before;
        open.RemoveAt(open.Count - 1);
        return true;
    }

    private static bool TryReadColour(ReadOnlySpan<char> text, out Colour colour)
    {
        colour = default;
        // Six or eight hexadecimal digits after the sign; checked first, so a bad colour becomes
        // text.
        if (!text.StartsWith("#") || text.Length is not (7 or 9) || text[1..].ContainsAnyExcept("0123456789abcdefABCDEF"))
            return false;
        colour = Colour.FromHex(text.ToString());
        return true;
    }

    private static bool TryReadShare(ReadOnlySpan<char> text, out float share)
    {
        share = 0;
        if (!text.EndsWith("%") || !float.TryParse(text[..^1], NumberStyles.Float, CultureInfo.InvariantCulture, out float percent))
            return false;
        share = percent / 100;
        // Zero, negative and endless sizes are refused, and so is NaN, which fails the comparison.
        return share > 0 && float.IsFinite(share);
    }
}

using Ironwake.Engine.Drawing;
using Ironwake.Engine.Text;

namespace Ironwake.Content.Layouts.Toolkit;

/// <summary>The ways in which a layout may vary the theme's type: <c>Theme.Body.Minor().Centred()</c>.</summary>
internal static class TextStyleVariants
{
    private const float SmallestShare = 0.7f;

    public static TextStyle Centred(this TextStyle style) => style with { Horizontal = HorizontalAlignment.Centre };

    public static TextStyle FromRight(this TextStyle style) => style with { Horizontal = HorizontalAlignment.Right };

    public static TextStyle FromTop(this TextStyle style) => style with { Vertical = VerticalAlignment.Top };

    public static TextStyle Minor(this TextStyle style) => style.In(Theme.Minor);

    /// <param name="colour">One of the theme's.</param>
    public static TextStyle In(this TextStyle style, Colour colour) => style with { Colour = colour };

    /// <summary>For names of unknown length in a box of a given size: a long one is set smaller.</summary>
    public static TextStyle Shrinking(this TextStyle style) =>
        style with { HasBestFit = true, LargestSize = style.Size, SmallestSize = MathF.Round(style.Size * SmallestShare) };

    /// <summary>For what a player has written: one line, shown as it is.</summary>
    public static TextStyle Verbatim(this TextStyle style) =>
        style.Shrinking() with { HasMarkup = false, Wraps = false, Overflow = TextOverflow.Ellipsis };
}

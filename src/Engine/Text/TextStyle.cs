using Ironwake.Engine.Drawing;

namespace Ironwake.Engine.Text;

public enum HorizontalAlignment
{
    Left,
    Centre,
    Right,
}

public enum VerticalAlignment
{
    Top,
    Middle,
    Bottom,
}

/// <summary>What happens to text that doesn't fit into its box.</summary>
public enum TextOverflow
{
    /// <summary>It is shown all the same.</summary>
    Spill,

    /// <summary>What doesn't fit is left out, and "…" says so.</summary>
    Ellipsis,
}

/// <summary>How a text is set. Lengths are in the units of the box: pixels of a screen's design, or metres.</summary>
public sealed record TextStyle
{
    public static readonly TextStyle Default = new();

    public Font Font { get; init; } = Font.Regular;

    /// <summary>The height of a line without its gap, as font sizes are given.</summary>
    public float Size { get; init; } = 24;

    public Colour Colour { get; init; } = Colour.White;

    public bool IsBold { get; init; }

    /// <summary>Whether small letters are shown as capitals.</summary>
    public bool IsInCapitals { get; init; }

    /// <summary>Added after each letter, for the size that <see cref="Size"/> names; it grows and shrinks with best fit.</summary>
    public float LetterSpacing { get; init; }

    /// <summary>The distance between lines; 1 is what the font asks for.</summary>
    public float LineSpacing { get; init; } = 1;

    public HorizontalAlignment Horizontal { get; init; }

    public VerticalAlignment Vertical { get; init; }

    /// <summary>Whether lines end at the box's width. Without it they end only at line breaks.</summary>
    public bool Wraps { get; init; } = true;

    public TextOverflow Overflow { get; init; }

    /// <summary>Whether the size is the greatest between the two limits below at which the text fits its box.</summary>
    public bool HasBestFit { get; init; }

    public float SmallestSize { get; init; } = 10;

    public float LargestSize { get; init; } = 40;

    /// <summary>Whether &lt;b&gt;, &lt;i&gt;, &lt;color=#rrggbb&gt; and &lt;size=80%&gt; are obeyed; unknown ones are shown.</summary>
    public bool HasMarkup { get; init; } = true;
}

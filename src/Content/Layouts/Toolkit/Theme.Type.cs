using Ironwake.Engine.Text;

namespace Ironwake.Content.Layouts.Toolkit;

// Six sizes. TextStyleVariants aligns and greys them.
internal static partial class Theme
{
    public static readonly TextStyle Logo = Type(Font.Black, 112, tracking: 0.16f) with { IsInCapitals = true, Wraps = false };
    public static readonly TextStyle HeroNumber = Type(Font.Black, 112, tracking: -0.02f) with { Wraps = false };
    public static readonly TextStyle Title = Type(Font.ExtraBold, 40, tracking: 0.12f) with { IsInCapitals = true };
    public static readonly TextStyle ItemName = Type(Font.Bold, 32);
    public static readonly TextStyle Speech = Type(Font.Medium, 32, line: 44);

    /// <summary>For headings and buttons.</summary>
    public static readonly TextStyle Heading = Type(Font.ExtraBold, 24, tracking: 0.08f) with { IsInCapitals = true };

    public static readonly TextStyle Value = Type(Font.Bold, 24);
    public static readonly TextStyle Body = Type(Font.Regular, 20, line: 28);
    public static readonly TextStyle TileName = Type(Font.Bold, 20);

    /// <summary>For labels and tabs.</summary>
    public static readonly TextStyle Caption = Type(Font.Bold, 16, tracking: 0.08f) with { IsInCapitals = true };

    /// <param name="tracking">As a share of the size.</param>
    /// <param name="line">From one base line to the next, if not as the typeface has it.</param>
    private static TextStyle Type(Font font, float size, float tracking = 0, float? line = null)
    {
        const float OwnLineHeight = 1.21f;
        return new TextStyle
        {
            Font = font,
            Size = size,
            LetterSpacing = tracking * size,
            LineSpacing = line / (size * OwnLineHeight) ?? 1,
            Vertical = VerticalAlignment.Middle,
        };
    }
}

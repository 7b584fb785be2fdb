using System.Numerics;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Interface;
using Ironwake.Engine.Text;

namespace Ironwake.Content.Layouts.Toolkit;

/// <summary>
/// The colours, type and measures of all screens, in units of the design, which is 1920 by 1080. A layout holds no others.
/// </summary>
internal static class Theme
{
    public const float CornerRadius = Palette.PanelRadius;
    public const float SideMargin = 64;
    public const float EdgeMargin = 48;
    public const float SideColumnWidth = 480;

    /// <summary>Between things that belong closely together.</summary>
    public const float SmallGap = 8;

    /// <summary>Between tiles and between buttons.</summary>
    public const float Gap = 16;

    public const float CardGap = 24;
    public const float ZoneGap = 32;
    public const float PanelPadding = 32;
    public const float CardPadding = 24;

    /// <summary>The height of the action row and its buttons.</summary>
    public const float ButtonHeight = 80;

    /// <summary>The height of the header, and of buttons in it, in cards and in dialogs.</summary>
    public const float SmallButtonHeight = 64;

    public const float ListRowHeight = 56;
    public const float StatRowHeight = 48;
    public const float IconSize = 32;
    public const float SmallIconSize = 28;
    public const float TinyIconSize = 24;

    /// <summary>The sorting order of a canvas whose dialogs lie over every screen.</summary>
    public const int DialogOrder = 1000;

    public static readonly Colour Panel = Palette.Panel;
    public static readonly Colour White = Palette.Paper;
    public static readonly Colour Red = Palette.Accent;
    public static readonly Colour Silhouette = Palette.Ink;

    /// <summary>Type of lesser importance.</summary>
    public static readonly Colour Minor = Colour.FromHex("#b4b4bc");

    /// <summary>The lit windows of a silhouette.</summary>
    public static readonly Colour Window = Colour.FromHex("#ffd98a");

    /// <summary>Stars and pips that are not earned.</summary>
    public static readonly Colour Empty = Colour.FromHex("#44444c");

    /// <summary>For coins, and nothing else.</summary>
    public static readonly Colour Gold = Colour.FromHex("#ffcf6b");

    /// <summary>What stands out a little from a panel: buttons, grooves and fields on it.</summary>
    public static readonly Colour Raised = Colour.White.WithAlpha(0.14f);

    /// <summary>Lies over the screen behind a dialog.</summary>
    public static readonly Colour Shade = Colour.Black.WithAlpha(0.6f);

    /// <summary>A perk's disc and pips, from common to legendary.</summary>
    public static readonly IReadOnlyList<Colour> Rarities =
        [Colour.FromHex("#c6c6c6"), Colour.FromHex("#2dff4f"), Colour.FromHex("#2d6fff"), Colour.FromHex("#ff4e2d")];

    public static readonly Vector2 TileSize = new(200, 224);

    /// <summary>Where things come from when they arrive.</summary>
    public static readonly Vector2 ArrivalOffset = new(0, -24);

    // Six sizes. TextStyleVariants aligns and greys them.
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

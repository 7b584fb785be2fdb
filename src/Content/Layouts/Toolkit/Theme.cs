using Ironwake.Engine.Drawing;
using Ironwake.Engine.Interface;

namespace Ironwake.Content.Layouts.Toolkit;

/// <summary>The colours, type and measures of all screens. A layout holds no others.</summary>
internal static partial class Theme
{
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
}

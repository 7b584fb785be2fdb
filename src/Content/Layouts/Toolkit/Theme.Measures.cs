using System.Numerics;
using Ironwake.Engine.Interface;

namespace Ironwake.Content.Layouts.Toolkit;

// In units of the design, which is 1920 by 1080.
internal static partial class Theme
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

    public static readonly Vector2 TileSize = new(200, 224);

    /// <summary>Where things come from when they arrive.</summary>
    public static readonly Vector2 ArrivalOffset = new(0, -24);
}

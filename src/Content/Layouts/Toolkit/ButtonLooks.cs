using Ironwake.Engine.Drawing;
using Ironwake.Engine.Interface;

namespace Ironwake.Content.Layouts.Toolkit;

/// <summary>The colours of the family of buttons. Pressed and chosen ones are all white with red on it.</summary>
internal static class ButtonLooks
{
    private const float HoverShare = 0.12f;

    private static readonly ControlColours Chosen = new(Theme.White, Theme.Red);

    /// <summary>Red: at most one on a screen.</summary>
    public static readonly ControlLook Primary = Filled(Theme.Red, disabled: Theme.Panel);

    /// <summary>Black, for what stands before the sky.</summary>
    public static readonly ControlLook Secondary = Filled(Theme.Panel);

    /// <summary>For what stands on a panel.</summary>
    public static readonly ControlLook OnPanel = Filled(Theme.Raised);

    /// <summary>Without a fill until the pointer comes.</summary>
    public static readonly ControlLook Quiet = Filled(Colour.Clear) with { Hovered = new(Theme.Panel, Theme.White) };

    /// <summary>For a row of a list on a panel.</summary>
    public static readonly ControlLook ListRow = Filled(Colour.White.WithAlpha(0));

    // A disabled button keeps full colours here, because its group makes all of it faint.
    private static ControlLook Filled(Colour fill, Colour? disabled = null) => new()
    {
        Normal = new(fill, Theme.White),
        Hovered = new(Colour.Lerp(fill, Theme.White, HoverShare), Theme.White),
        Pressed = Chosen,
        Selected = Chosen,
        Disabled = new(disabled ?? fill, Theme.White),
    };
}

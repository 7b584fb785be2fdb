using Ironwake.Engine.Drawing;

namespace Ironwake.Engine.Interface;

public enum ControlState
{
    Normal,
    Hovered,
    Pressed,

    /// <summary>Chosen among its like, or holding the keyboard.</summary>
    Selected,
    Disabled,
}

/// <summary>The colours of a control in one state: of its background, and of the text and icons on it.</summary>
public readonly record struct ControlColours(Colour Back, Colour Face);

/// <summary>The colours of a control in every state.</summary>
public sealed record ControlLook
{
    private const float DisabledOpacity = 0.4f;

    /// <summary>White on a black panel, for what lies over the world. The selected one is red on white.</summary>
    public static readonly ControlLook Dark = new()
    {
        Normal = new(Palette.Panel, Palette.Paper),
        Hovered = new(Colour.FromBytes(48, 50, 60, 235), Palette.Paper),
        Pressed = new(Palette.Accent, Palette.Paper),
        Selected = new(Palette.Paper, Palette.Accent),
    };

    /// <summary>Black on white, for actions on a panel.</summary>
    public static readonly ControlLook Light = new()
    {
        Normal = new(Palette.Paper, Palette.Ink),
        Hovered = new(Colour.FromBytes(214, 214, 220), Palette.Ink),
        Pressed = new(Palette.Accent, Palette.Paper),
        Selected = new(Palette.Accent, Palette.Paper),
    };

    /// <summary>White on red, for the one action that matters or destroys.</summary>
    public static readonly ControlLook Accent = new()
    {
        Normal = new(Palette.Accent, Palette.Paper),
        Hovered = new(Colour.FromBytes(220, 82, 54), Palette.Paper),
        Pressed = new(Colour.FromBytes(140, 40, 22), Palette.Paper),
        Selected = new(Palette.Paper, Palette.Accent),
    };

    /// <summary>A white box or knob on a panel, with white text beside it.</summary>
    public static readonly ControlLook Tick = new()
    {
        Normal = new(Palette.Paper, Palette.Paper),
        Hovered = new(Colour.FromBytes(214, 214, 220), Palette.Paper),
        Pressed = new(Colour.FromBytes(190, 190, 198), Palette.Paper),
        Selected = new(Palette.Paper, Palette.Paper),
    };

    /// <summary>Black on white, whatever the pointer does: for text that is typed.</summary>
    public static readonly ControlLook Field = new()
    {
        Normal = new(Colour.FromBytes(226, 226, 230), Palette.Ink),
        Hovered = new(Palette.Paper, Palette.Ink),
        Pressed = new(Palette.Paper, Palette.Ink),
        Selected = new(Palette.Paper, Palette.Ink),
    };

    public required ControlColours Normal { get; init; }

    public required ControlColours Hovered { get; init; }

    public required ControlColours Pressed { get; init; }

    public required ControlColours Selected { get; init; }

    /// <summary>Faint versions of the normal colours, if left out.</summary>
    public ControlColours? Disabled { get; init; }

    public ControlColours For(ControlState state) => state switch
    {
        ControlState.Normal => Normal,
        ControlState.Hovered => Hovered,
        ControlState.Pressed => Pressed,
        ControlState.Selected => Selected,
        ControlState.Disabled => Disabled ?? new(Faint(Normal.Back), Faint(Normal.Face)),
        _ => throw new InvalidOperationException($"There is no state {state}."),
    };

    private static Colour Faint(Colour colour) => colour.WithAlpha(colour.A * DisabledOpacity);
}

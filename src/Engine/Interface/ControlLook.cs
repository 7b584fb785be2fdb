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

using Ironwake.Engine.Drawing;

namespace Ironwake.Engine.Interface;

/// <summary>The few colours and measures that controls have unless a screen decides otherwise.</summary>
public static class Palette
{
    public static readonly Colour Panel = Colour.Black.WithAlpha(0.85f);
    public static readonly Colour Ink = Colour.FromBytes(8, 8, 12);
    public static readonly Colour Paper = Colour.White;
    public static readonly Colour Accent = Colour.FromBytes(194, 59, 33);

    /// <summary>A list that opens over a panel, and must stand out from it.</summary>
    public static readonly Colour Popup = Colour.FromBytes(44, 44, 52);

    public const float PanelRadius = 8;
}

using Ironwake.Engine.Drawing;

namespace Ironwake.Content.Recipes.Effects;

/// <summary>The colours of lamps, of fire and of what it leaves.</summary>
internal static class EffectColours
{
    public static readonly Colour HotWhite = Colour.FromHex("#fff1cf");
    public static readonly Colour Yellow = Colour.FromHex("#ffd36b");
    public static readonly Colour Orange = Colour.FromHex("#ff7a2f");
    public static readonly Colour Lamplight = Colour.FromHex("#ffce7c");
    public static readonly Colour Soot = Colour.FromHex("#17131c");
}

namespace Ironwake.Engine.Text;

/// <summary>How heavy letters are; the values are those that font files use.</summary>
public enum FontWeight
{
    Thin = 250,
    Light = 300,
    Regular = 400,
    Medium = 500,
    SemiBold = 600,
    Bold = 700,
    ExtraBold = 800,
    Black = 900,
}

/// <summary>
/// A typeface at one weight, under the name by which the game knows it. Letters that the typeface lacks come from
/// the system's fonts.
/// </summary>
public sealed record Font(string Name, FontWeight Weight)
{
    public static readonly Font Light = new("Inter-Light", FontWeight.Light);
    public static readonly Font Regular = new("Inter-Regular", FontWeight.Regular);
    public static readonly Font Medium = new("Inter-Medium", FontWeight.Medium);
    public static readonly Font SemiBold = new("Inter-SemiBold", FontWeight.SemiBold);
    public static readonly Font Bold = new("Inter-Bold", FontWeight.Bold);
    public static readonly Font ExtraBold = new("Inter-ExtraBold", FontWeight.ExtraBold);
    public static readonly Font Black = new("Inter-Black", FontWeight.Black);

    private static readonly Dictionary<string, Font> _byAddress = [];

    /// <summary>Makes a font known under an address, such as "Fonts/KoreanHeading". A later one replaces it.</summary>
    public static void Register(string address, Font font) => _byAddress[address] = font;

    /// <summary>The font that was registered under an address, if there is one.</summary>
    public static Font? Find(string address) => _byAddress.GetValueOrDefault(address);
}

namespace Ironwake.Engine.Text;

/// <summary>How heavy letters are; the values are those that font files use.</summary>
public enum FontWeight
{
    Regular = 400,
    Medium = 500,
    SemiBold = 600,
    Bold = 700,
    ExtraBold = 800,
    Black = 900,
}

/// <summary>The typeface at one weight. Letters that it lacks come from the system's fonts.</summary>
public sealed record Font(FontWeight Weight)
{
    public static readonly Font Regular = new(FontWeight.Regular);
    public static readonly Font Medium = new(FontWeight.Medium);
    public static readonly Font SemiBold = new(FontWeight.SemiBold);
    public static readonly Font Bold = new(FontWeight.Bold);
    public static readonly Font ExtraBold = new(FontWeight.ExtraBold);
    public static readonly Font Black = new(FontWeight.Black);
}

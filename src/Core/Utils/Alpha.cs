namespace Ironwake.Utils;

/// <summary>The opacity of interface elements by state.</summary>
public static class Alpha
{
    public const float DISABLED = 0.4f;
    public const float PRESSED = 1;
    public const float HOVER = 1;
    public const float ENABLED = 1;
}

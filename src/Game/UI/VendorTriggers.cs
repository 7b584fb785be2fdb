namespace Ironwake.UI;

/// <summary>What the animator of a shopkeeper answers to.</summary>
public static class VendorTriggers
{
    /// <summary>The player looks at something.</summary>
    public const string Select = "select";

    /// <summary>The player has paid.</summary>
    public const string Buy = "buy";
}

namespace Ironwake.Data;

/// <summary>Where variants take part in the game.</summary>
public static class VariantFeatureFlags
{
    /// <summary>Stands for no variant.</summary>
    public const int NoVariantIndex = -1;

    /// <summary>Whether variants are loaded and sold.</summary>
    public static bool VariantsEnabled => true;

    public static bool PvPVariantsEnabled => true;

    /// <summary>Whether the hub waits for the player's own captain only.</summary>
    public static bool LoadOnlyLoadoutExo => true;

    /// <summary>The variant with which something enters an online battle.</summary>
    public static int ResolvePvPVariantIndex(int requestedIndex) => Math.Max(NoVariantIndex, requestedIndex);
}

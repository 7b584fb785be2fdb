namespace Ironwake.Data.Models;

/// <summary>
/// A stored loadout. It holds names instead of keys, and is checked against what the player owns when it is used, so
/// that it outlives changes of the game's content.
/// </summary>
public sealed class LoadoutPreset
{
    public string? HullPrefabName { get; set; }

    public string? CaptainPrefabName { get; set; }

    /// <summary>-1 for none.</summary>
    public int BodykitIndex { get; set; } = -1;

    public List<int>? HeckleIndices { get; set; }

    public List<int>? VariantIndices { get; set; }

    /// <summary>For each category's name, the names of its buildings in order, each with its own category's.</summary>
    public OrderedDictionary<string, OrderedDictionary<string, string>>? BuildingsToCategories { get; set; }

    /// <summary>For each category's name, the names of its units in order, each with its own category's.</summary>
    public OrderedDictionary<string, OrderedDictionary<string, string>>? UnitsToCategories { get; set; }

    public bool IsEmpty => string.IsNullOrWhiteSpace(HullPrefabName);
}

namespace Ironwake.Buildables;

/// <summary>The side that a target fights on.</summary>
public enum Faction
{
    /// <summary>The player, on the left.</summary>
    Blues = 0,
    /// <summary>The enemy, on the right.</summary>
    Reds = 1,
}

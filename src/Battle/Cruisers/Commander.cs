namespace Ironwake.Cruisers;

/// <summary>Who gives a cruiser its orders. It has nothing to do with the side on which the cruiser lies.</summary>
public enum Commander
{
    Computer,

    /// <summary>The player at this device.</summary>
    Player,

    /// <summary>A player at another device.</summary>
    Remote,
}

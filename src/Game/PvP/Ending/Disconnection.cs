namespace Ironwake.PvP.Ending;

/// <summary>Which side a device has lost sight of.</summary>
public enum Disconnection
{
    None,

    /// <summary>The guest has lost the host.</summary>
    PlayerA,

    /// <summary>The host has lost the guest.</summary>
    PlayerB,
}

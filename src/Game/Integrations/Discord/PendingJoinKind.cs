namespace Ironwake.Integrations.Discord;

/// <summary>What a link or the command line asks the game to do.</summary>
public enum PendingJoinKind
{
    None = 0,

    /// <summary>Join the private lobby with this code.</summary>
    LobbyCode = 1,

    /// <summary>Challenge the player with this id, and wait for them to host.</summary>
    OpenChallengeHost = 2,

    /// <summary>Host a private lobby for the player with this id, and send them its code.</summary>
    HostForChallenger = 3,

    /// <summary>Join the public lobby with this code.</summary>
    RankedLobbyCode = 4,
}

namespace Ironwake.Online;

/// <summary>Why a lobby request failed.</summary>
public enum LobbyExceptionReason
{
    ValidationError = 16000,
    LobbyNotFound = 16001,
    PlayerNotFound = 16002,

    /// <summary>The player is a member already.</summary>
    LobbyConflict = 16003,
    LobbyFull = 16004,
    LobbyLocked = 16005,
    NoOpenLobbies = 16006,
    Unauthorised = 16401,
    Forbidden = 16403,

    /// <summary>The server didn't answer.</summary>
    RequestTimeOut = 16408,
    RateLimited = 16429,
    Unknown = 16999,
}

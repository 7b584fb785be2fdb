namespace Ironwake.PvP.Matchplay.Shared;

/// <summary>What a dedicated server tells a client of its connection.</summary>
public enum MatchplayConnectStatus
{
    Undefined = 0,
    Success = 1,
    ServerFull = 2,
    LoggedInAgain = 3,
    UserRequestedDisconnect = 4,
    GenericDisconnect = 5,
    Timeout = 6,
}

namespace Ironwake.PvP.Matchplay.Client;

/// <summary>How far the sign-in for a dedicated server has come.</summary>
public enum AuthState
{
    NotAuthenticated = 0,
    Authenticating = 1,
    Authenticated = 2,
    Error = 3,
    Timedout = 4,
}

namespace Ironwake.Online;

/// <summary>The player's anonymous account. Each profile has one of its own on each server.</summary>
public interface ISignIn
{
    event Action? SignedIn;

    event Action? SignedOut;

    /// <summary>The server no longer knows the player, and wouldn't sign them in again.</summary>
    event Action? Expired;

    event Action<Exception>? SignInFailed;

    bool IsSignedIn { get; }

    /// <summary>Signed in, with a token that the server is believed to accept.</summary>
    bool IsAuthorized { get; }

    /// <summary>The same at every sign-in of a profile. Missing while signed out.</summary>
    string? PlayerId { get; }

    /// <summary>A secret: never to be logged.</summary>
    string? AccessToken { get; }

    /// <summary>Signs in, or joins the sign-in that is running. Does nothing for a player who is signed in.</summary>
    Task SignInAnonymously();

    /// <summary>Signs out and keeps the account for the next sign-in.</summary>
    void SignOut();

    /// <summary>Chooses the account of the next sign-in. Only while signed out.</summary>
    void SwitchProfile(string profile);

    /// <summary>Sets the name that leaderboards show. Waits a few seconds for a sign-in that is still to come.</summary>
    Task UpdatePlayerName(string name);
}

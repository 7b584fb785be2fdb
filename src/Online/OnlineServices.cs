namespace Ironwake.Online;

/// <summary>Holds the online services of the running program.</summary>
public static class OnlineServices
{
    /// <summary>Set by the program before its first scene. Until then nobody can sign in.</summary>
    public static IOnlineServices Current { get; set; } = new OfflineServices();

    /// <summary>Whether the services are initialised and a player is signed in.</summary>
    public static bool IsSignedIn => Current is { State: ServicesState.Initialised, SignIn.IsSignedIn: true };

    public static void Reset() => Current = new OfflineServices();
}

namespace Ironwake.Online;

/// <summary>Holds the online services of the running program.</summary>
public static class OnlineServices
{
    private static readonly TimeSpan ProbeLimit = TimeSpan.FromSeconds(3);

    /// <summary>Set by the program before its first scene. Until then nobody can sign in.</summary>
    public static IOnlineServices Current { get; set; } = new OfflineServices();

    /// <summary>Whether the services are initialised and a player is signed in.</summary>
    public static bool IsSignedIn => Current is { State: ServicesState.Initialised, SignIn.IsSignedIn: true };

    /// <summary>Takes no longer than a player would wait for it.</summary>
    public static async Task<bool> IsServerAway() => !await Current.Probe(ProbeLimit);

    public static void Reset() => Current = new OfflineServices();
}

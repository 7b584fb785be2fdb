namespace Ironwake.Utils.Network;

/// <summary>How a sign-in to the platform's game service ended.</summary>
public enum PlayGamesSignInStatus
{
    Success,
    Canceled,
    InternalError,
    NotAvailable,
}

/// <summary>The game service of Android telephones. Its answers come on the main thread, or never.</summary>
public interface IPlayGames
{
    /// <summary>The id of the signed-in user.</summary>
    string? LocalUserId { get; }

    /// <summary>Makes it the platform's social service.</summary>
    void Activate(bool logsDebugLines);

    Task<PlayGamesSignInStatus> AuthenticateAsync();

    /// <summary>A code by which a server can learn who the user is. It is a secret.</summary>
    Task<string?> RequestServerSideAccessAsync(bool forceRefreshToken);
}

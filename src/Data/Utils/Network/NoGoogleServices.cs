/*
 * Answers for both sign-in interfaces without reaching any service. Questions about the user get
 * an empty answer or a status, while each attempt to sign in or link gives a failed task.
 */
using Ironwake.Online;

namespace Ironwake.Utils.Network;

/// <summary>The desktop has no such accounts, and the game's server takes none.</summary>
public sealed class NoGoogleServices : IPlayGames, IExternalSignIn
{
    public string? LocalUserId => null;

    public bool IsSignedIn => false;

    /// <summary>
    /// The exception sits in the task, so the caller meets it on awaiting and not at the call.
    /// </summary>
    private static Task NotAvailable => Task.FromException(new AuthenticationException(ErrorCodes.Unreachable, "Not available."));

    public void Activate(bool logsDebugLines) { }

    public Task<PlayGamesSignInStatus> AuthenticateAsync() => Task.FromResult(PlayGamesSignInStatus.NotAvailable);

    public Task<string?> RequestServerSideAccessAsync(bool forceRefreshToken) => Task.FromResult<string?>(null);

    public Task SignInWithGooglePlayGamesAsync(string authCode) => NotAvailable;

    public Task SignInWithGoogleAsync(string idToken) => NotAvailable;

    public Task LinkWithGoogleAsync(string idToken) => NotAvailable;
}

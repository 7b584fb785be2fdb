/*
 * Signs the player in anonymously and keeps the outcome in the static AuthorizationState, which
 * its callers share. DoAuth returns at once when the player is authenticated, waits in
 * Authenticating when an attempt is running, and otherwise makes the attempt itself through
 * SignInAnonymouslyAsync. SignOut resets the state, so that the next DoAuth signs in anew.
 */
using Ironwake.Engine;
using Ironwake.Online;

namespace Ironwake.PvP.Matchplay.Client;

/// <summary>The sign-in on the way to a dedicated server. Several callers share one attempt.</summary>
public static class AuthenticationWrapper
{
    private const int UsualNumOfTries = 5;

    private static readonly TimeSpan PollPeriod = TimeSpan.FromMilliseconds(200);
    private static readonly TimeSpan RetryDelay = TimeSpan.FromSeconds(1);

    public static AuthState AuthorizationState { get; private set; }

    public static string? PlayerID => SignIn.PlayerId;

    private static ISignIn SignIn => OnlineServices.Current.SignIn;

    public static async Task<AuthState> DoAuth(int tries = UsualNumOfTries)
    {
        if (AuthorizationState == AuthState.Authenticated)
            return AuthorizationState;
        if (AuthorizationState == AuthState.Authenticating)
        {
            Log.Warning("Cant Authenticate if we are authenticating or authenticated");
            return await Authenticating();
        }

        await SignInAnonymouslyAsync(tries);
        Log.Information($"Auth attempts Finished : {AuthorizationState}");
        return AuthorizationState;
    }

    /// <summary>Waits until a sign-in has ended, one way or the other.</summary>
    public static async Task<AuthState> Authenticating()
    {
        // NotAuthenticated also counts as unfinished, so a caller may come before anyone has
        // called DoAuth, and then waits for as long as nobody does.
        while (AuthorizationState is AuthState.NotAuthenticated or AuthState.Authenticating)
            await GameHost.Current.Delay(PollPeriod);
        return AuthorizationState;
    }

    public static void SignOut()
    {
        SignIn.SignOut();
        AuthorizationState = AuthState.NotAuthenticated;
    }

    /// <summary>Only an attempt that ends without an answer either way is repeated.</summary>
    private static async Task SignInAnonymouslyAsync(int maxRetries)
    {
        // Set before the first await, so that a DoAuth call made meanwhile finds an attempt
        // running and doesn't start a second.
        AuthorizationState = AuthState.Authenticating;
        int tries = 0;
        // Five tries without an answer take at least five seconds, since the delay follows the
        // last one too.
        for (; AuthorizationState == AuthState.Authenticating && tries < maxRetries; tries++)
        {
            try
            {
                await SignIn.SignInAnonymously();
                // A call that returns without both flags set leaves the state at Authenticating,
                // which is what lets the loop try again.
                if (SignIn is { IsSignedIn: true, IsAuthorized: true })
                {
                    AuthorizationState = AuthState.Authenticated;
                    return;
                }
            }
            catch (RequestFailedException exception)
            {
                Log.Exception(exception, "Signing in");
                AuthorizationState = AuthState.Error;
            }

            await GameHost.Current.Delay(RetryDelay);
        }

        Log.Warning($"Player was not signed in successfully after {tries} attempts");
        AuthorizationState = AuthState.Timedout;
    }
}

/// <summary>How far the sign-in for a dedicated server has come.</summary>
public enum AuthState
{
    NotAuthenticated = 0,
    Authenticating = 1,
    Authenticated = 2,
    Error = 3,
    Timedout = 4,
}

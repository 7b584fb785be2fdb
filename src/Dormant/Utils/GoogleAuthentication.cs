using Ironwake.Engine;
using Ironwake.Online;
using Ironwake.Utils.Localisation;

namespace Ironwake.Utils;

/// <summary>Connects a Google Play Games account to the game's online account. No screen offers it yet.</summary>
public sealed class GoogleAuthentication(IPlayGames playGames, IExternalSignIn signIn)
{
    public const int AuthenticateTimeoutMs = 15000;

    public GoogleAuthentication() : this(new NoGoogleServices(), new NoGoogleServices()) { }

    public void InitializePlayGamesLogin() => playGames.Activate(logsDebugLines: true);

    /// <summary>Tells whether the online account is signed in at the end. Never fails.</summary>
    /// <param name="onStatus">Gets a line for the player at each stage.</param>
    public async Task<bool> Authenticate(Action<string>? onStatus = null)
    {
        Report(onStatus, "Opening");
        Task<bool> attempt = SignInAsync(onStatus);
        if (await GameHost.Current.EndsWithinAsync(attempt, TimeSpan.FromMilliseconds(AuthenticateTimeoutMs)))
            return await attempt;

        Report(onStatus, "TimedOut");
        return false;
    }

    /// <summary>The caller learns the outcome from whether the player is signed in.</summary>
    public async Task SignInWithGooglePlayGamesAsync(string authCode)
    {
        try
        {
            await signIn.SignInWithGooglePlayGamesAsync(authCode);
        }
        catch (RequestFailedException)
        {
            // A refusal is one of the two usual outcomes.
        }
    }

    public async Task SignInWithGoogleAsync(string idToken)
    {
        try
        {
            await signIn.SignInWithGoogleAsync(idToken);
            Log.Information("SignIn is successful.");
        }
        catch (RequestFailedException exception)
        {
            Log.Exception(exception, "Signing in with Google");
        }
    }

    public async Task LinkWithGoogleAsync(string idToken)
    {
        try
        {
            await signIn.LinkWithGoogleAsync(idToken);
            Log.Information("Link is successful.");
        }
        catch (RequestFailedException exception) when (exception.ErrorCode == IExternalSignIn.AccountAlreadyLinked)
        {
            Log.Error("This user is already linked with another account. Log in instead.");
        }
        catch (RequestFailedException exception)
        {
            Log.Exception(exception, "Linking with Google");
        }
    }

    /// <summary>Signs in to the platform alone. The log gets the user's public id, never a token.</summary>
    public async Task LoginGoogle() => Log.Information(await playGames.AuthenticateAsync() == PlayGamesSignInStatus.Success
        ? $"Login with Google done. IdToken: {playGames.LocalUserId}"
        : "Unsuccessful login");

    private static void Report(Action<string>? onStatus, string stage, object? detail = null) =>
        onStatus?.Invoke(string.Format(LocTableCache.CommonTable.GetString($"GoogleSignIn/{stage}"), detail));

    private async Task<bool> SignInAsync(Action<string>? onStatus)
    {
        try
        {
            if (await playGames.AuthenticateAsync() is var status and not PlayGamesSignInStatus.Success)
            {
                Report(onStatus, "Ended", status);
                return false;
            }

            Report(onStatus, "Accepted");
            string? authCode = await playGames.RequestServerSideAccessAsync(forceRefreshToken: true);
            if (string.IsNullOrWhiteSpace(authCode))
            {
                Report(onStatus, "EmptyToken");
                Log.Warning("[AuthFlow] RequestServerSideAccess returned empty token.");
                return false;
            }

            Report(onStatus, "TokenReceived");
            await SignInWithGooglePlayGamesAsync(authCode);
            Report(onStatus, signIn.IsSignedIn ? "Completed" : "Failed");
            return signIn.IsSignedIn;
        }
        catch (Exception exception)
        {
            Log.Warning($"[AuthFlow] Sign-in failed: {exception.GetType().Name}");
            Report(onStatus, "Failed");
            return false;
        }
    }
}

/// <summary>
/// Signs in to the game's online account with the proof of another one. A call that fails faults with a
/// <see cref="Online.RequestFailedException"/>.
/// </summary>
public interface IExternalSignIn
{
    /// <summary>The error code of an account that belongs to another player already.</summary>
    const int AccountAlreadyLinked = 10003;

    bool IsSignedIn { get; }

    Task SignInWithGooglePlayGamesAsync(string authCode);

    Task SignInWithGoogleAsync(string idToken);

    Task LinkWithGoogleAsync(string idToken);
}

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

/// <summary>The desktop has no such accounts, and the game's server takes none.</summary>
public sealed class NoGoogleServices : IPlayGames, IExternalSignIn
{
    public string? LocalUserId => null;

    public bool IsSignedIn => false;

    private static Task NotAvailable => Task.FromException(new AuthenticationException(ErrorCodes.Unreachable, "Not available."));

    public void Activate(bool logsDebugLines) { }

    public Task<PlayGamesSignInStatus> AuthenticateAsync() => Task.FromResult(PlayGamesSignInStatus.NotAvailable);

    public Task<string?> RequestServerSideAccessAsync(bool forceRefreshToken) => Task.FromResult<string?>(null);

    public Task SignInWithGooglePlayGamesAsync(string authCode) => NotAvailable;

    public Task SignInWithGoogleAsync(string idToken) => NotAvailable;

    public Task LinkWithGoogleAsync(string idToken) => NotAvailable;
}

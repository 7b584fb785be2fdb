using Ironwake.Analytics;
using Ironwake.Data;
using Ironwake.Diagnostics;
using Ironwake.Engine;
using Ironwake.Engine.Storage;
using Ironwake.Integrations.Discord;
using Ironwake.Online;
using Ironwake.PvP.Ending;
using Ironwake.UI.ScreensScene.BattleHubScreen;

namespace Ironwake.Scenes;

// Signing in behind the first screen. The player may leave the menus meanwhile, and is never shown an error of it.
public sealed partial class ScreensSceneGod
{
    private const string PlayedPreference = "PLAYED";
    public const string NameIsSetPreference = "SETNAME";
    private const int NumOfSignInAttempts = 3;
    private const int SignInTimeoutInS = 5;

    /// <summary>Whether the sign-in and all that follows it have ended, in whatever way.</summary>
    public bool OnlineBootstrapAttempted { get; private set; }

    public bool OnlineBootstrapSucceeded => OnlineServices.IsSignedIn;

    /// <summary>Whether the server was in reach and the player signed in when that was last looked at.</summary>
    public bool IsOnline { get; private set; }

    private static ISignIn SignIn => OnlineServices.Current.SignIn;

    /// <summary>
    /// Publishes the player's name, captain and rating, at every visit: this may be another server than last time, or one that has lost its data.
    /// </summary>
    private static async Task HandlePlayerPrefs()
    {
        Preferences preferences = GameHost.Current.Preferences;
        try
        {
            // The player may choose another one while this waits for the sign-in.
            string name;
            do
                await SignIn.UpdatePlayerName(name = PublishedName.Of(Game));
            while (name != PublishedName.Of(Game));
            preferences.Set(NameIsSetPreference, 1);

            // Whoever lost a match with their link, or by closing the game, couldn't tell the board.
            if (Game.BattleWinScore > 0)
                await MatchRanking.TellLeaderboardAsync();
        }
        catch (Exception exception)
        {
            Log.Information($"[ScreensSceneGod] The player's name wasn't published: {exception.Message}");
            preferences.Set(NameIsSetPreference, preferences.GetNumber(NameIsSetPreference));
        }

        preferences.Set(PlayedPreference, 1);
    }

    private static async Task<bool> WaitForServicesAsync()
    {
        Task initialisation = LandingSceneGod.OrbisInitTask ?? Task.CompletedTask;
        if (!await GameHost.Current.EndsWithinAsync(initialisation, TimeSpan.FromMilliseconds(LandingSceneGod.OrbisInitTimeoutMs)))
        {
            Log.Warning(
                $"[ScreensSceneGod] Orbis init timed out after {LandingSceneGod.OrbisInitTimeoutMs}ms "
                + $"(state={OnlineServices.Current.State}). Skipping auth.");
            return false;
        }

        try
        {
            await initialisation;
        }
        catch (Exception exception)
        {
            Log.Warning($"[ScreensSceneGod] Orbis init failed: {exception.Message}. Skipping auth.");
            return false;
        }

        if (OnlineServices.Current.State == ServicesState.Initialised)
            return true;

        Log.Warning($"[ScreensSceneGod] Orbis not initialized after await (state={OnlineServices.Current.State}). Skipping auth.");
        return false;
    }

    private static async Task SignInWithRetriesAsync()
    {
        if (CommandLineBootstrap.AuthProfile is { Length: > 0 } profile && !SignIn.IsSignedIn)
            SignIn.SwitchProfile(profile);

        for (int attempt = 1; attempt <= NumOfSignInAttempts && !SignIn.IsSignedIn; attempt++)
        {
            string name = $"attempt {attempt}/{NumOfSignInAttempts}";
            if (!await GameHost.Current.EndsWithinAsync(SignInOrWarnAsync(name), TimeSpan.FromSeconds(SignInTimeoutInS)))
                Log.Warning($"[ScreensSceneGod] Anonymous sign-in {name} timed out after {SignInTimeoutInS}s.");
            else if (!SignIn.IsSignedIn && attempt < NumOfSignInAttempts)
                await GameHost.Current.Delay(TimeSpan.FromSeconds(attempt));
        }

        Log.Information($"[Orbis] Auth result: IsSignedIn={SignIn.IsSignedIn}, PlayerId={SignIn.PlayerId ?? "none"}");
    }

    private static async Task SignInOrWarnAsync(string attempt)
    {
        try
        {
            await SignIn.SignInAnonymously();
        }
        catch (Exception exception)
        {
            string kind = exception is RequestFailedException and not AuthenticationException ? "RequestFailed" : exception.GetType().Name;
            Log.Warning($"[ScreensSceneGod] Sign-in {attempt} {kind}: {exception.Message}");
            if (exception is RequestFailedException { ErrorCode: ErrorCodes.Untrusted })
                Instance?.HubScreen.ShowOnlineStatus(OnlinePlayStatus.Untrusted);
        }
    }

    private static void TagDiagnostics(string playerId)
    {
        FirebaseAnalyticsManager.Instance?.SetUserId(playerId);
        FirebaseAnalyticsManager.Instance?.SetUserProperty("orbis_player_id", playerId);
        BetaCrashReporter.SetUserId(playerId);
    }

    private async Task StartDeferredOnlineBootstrapAsync(float startupT0)
    {
        await Task.Yield();
        try
        {
            if (!IsRunning || !OnlineServices.Current.IsReachable)
                return;

            if (SignIn.IsSignedIn)
                Log.Information($"[Orbis] Already signed in: PlayerId={SignIn.PlayerId}");
            else if (await WaitForServicesAsync())
                await SignInWithRetriesAsync();

            if (SignIn is { IsSignedIn: true, PlayerId: { } playerId })
            {
                TagDiagnostics(playerId);
                await InitializeOnlineServicesAsync();
            }
        }
        catch (Exception exception)
        {
            Log.Warning($"[ScreensSceneGod] Deferred online bootstrap failed: {exception.Message}");
        }
        finally
        {
            OnlineBootstrapAttempted = true;
            Log.Information(
                $"[CloudTrace:Lifecycle] Bootstrap finished. attempted=True succeeded={OnlineBootstrapSucceeded} "
                + $"isOnline={IsOnline} signedIn={SignIn.IsSignedIn}");
            Log.Information($"[STARTUP_TIMING] Online bootstrap ended {Now - startupT0:F2}s after the menus' start");
            SetOnlineBootstrapOverlayVisible(false);

            // A new game isn't saved while the cloud may hold an older one, so this must happen without a server too.
            DataProvider.ReleaseBootCloudRecoveryDeferral();
            DataProvider.SaveGame();
        }
    }
}

using Ironwake.Data;
using Ironwake.Engine;
using Ironwake.Integrations.Discord;
using Ironwake.Online;
using Ironwake.Utils;
using Ironwake.Utils.Orbis;

namespace Ironwake.Scenes;

// The online services are started here and nobody waits for them; the menus sign in later.
public sealed partial class LandingSceneGod
{
    /// <summary>How long the menus wait for <see cref="OrbisInitTask"/>.</summary>
    public const int OrbisInitTimeoutMs = 8000;

    public const string AuthProfileCommandLineArg = "-AuthProfile";

    private const int LongestProfileName = 30;
    private const int ProbeTimeoutMs = 3000;
    private const string EnvironmentName = "production";

    private Task? _orbisInitTask;
    private ISignIn? _watchedSignIn;
    private bool _hasNavigatedPostSignIn;

    /// <summary>Nothing if there was no server to reach at the start.</summary>
    public static Task? OrbisInitTask => Instance?._orbisInitTask;

    public static bool IsOrbisSignedInSafe => OnlineServices.IsSignedIn;

    /// <summary>Whether there was a server to reach at the start.</summary>
    public bool HasInternetConnection { get; private set; }

    /// <summary>Whether the game's server, or else the probe's address, answers in time. Never fails.</summary>
    public static Task<bool> CheckForInternetConnection(int timeoutMs = ProbeTimeoutMs) => OnlineServices.Current.Probe(
        TimeSpan.FromMilliseconds(timeoutMs), Uri.TryCreate(WebAddresses.Current.Probe, UriKind.Absolute, out Uri? probe) ? probe : null);

    /// <summary>The profile that the command line names, or else one after the device.</summary>
    public static string GetProfile(IEnumerable<string> arguments, string deviceId) =>
        arguments.SkipWhile(argument => argument != AuthProfileCommandLineArg).ElementAtOrDefault(1)
        ?? deviceId[..Math.Min(deviceId.Length, LongestProfileName)];

    /// <summary>Goes to the menus, once. It is they who sign the player in.</summary>
    public void AnonymousLogin()
    {
        if (_hasNavigatedPostSignIn)
            return;

        _hasNavigatedPostSignIn = true;
        SceneNavigator.GoToScene(SceneNames.SCREENS_SCENE, stopMusic: true);
    }

    /// <summary>From now on no sign-in moves the player anywhere.</summary>
    public void DisableAuthNavigation()
    {
        _hasNavigatedPostSignIn = true;
        _watchedSignIn?.SignedIn -= SignedIn;
    }

    private static void SignedOut() => Log.Information("===> You're signed Out to Orbis!!!");

    private static void Expired() => Log.Information("===> You're Expired from Orbis!!!");

    private void StartOnlineServices()
    {
        IOnlineServices services = OnlineServices.Current;
        HasInternetConnection = services.IsReachable;
        LogStep("After internet check");
        try
        {
            if (HasInternetConnection)
            {
                LogStep("Before NimbusServices.InitializeAsync (fire-and-forget)");
                OrbisEnvironmentSnapshot.SetEnvironmentName(EnvironmentName);
                _orbisInitTask = services.Initialise(EnvironmentName);
                LogStep("After NimbusServices.InitializeAsync dispatched");
            }

            SwitchToCommandLineProfile();
        }
        catch (Exception exception)
        {
            Log.Error($"[Orbis] Initialization failed: {exception.Message}");
        }
    }

    private static void SwitchToCommandLineProfile()
    {
        try
        {
            if (CommandLineBootstrap.AuthProfile is { Length: > 0 } profile)
                OnlineServices.Current.SignIn.SwitchProfile(profile);
        }
        catch (Exception exception)
        {
            Log.Warning($"[DiscordJoin] SwitchProfile deferred: {exception.Message}");
        }
    }

    private void WatchSignIn()
    {
        _watchedSignIn = OnlineServices.Current.SignIn;
        _watchedSignIn.SignedIn += SignedIn;
        _watchedSignIn.SignedOut += SignedOut;
        _watchedSignIn.Expired += Expired;
    }

    private void StopWatchingSignIn()
    {
        _watchedSignIn?.SignedIn -= SignedIn;
        _watchedSignIn?.SignedOut -= SignedOut;
        _watchedSignIn?.Expired -= Expired;
    }

    private void SignedIn()
    {
        LogToScreen("Sign-in complete. Starting ScreensScene transition...");
        AnonymousLogin();
    }
}

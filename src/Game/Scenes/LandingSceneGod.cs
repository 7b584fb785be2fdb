using System.Diagnostics;
using Ironwake.Analytics;
using Ironwake.Data;
using Ironwake.Diagnostics;
using Ironwake.Engine;
using Ironwake.Engine.Sound;
using Ironwake.Integrations.Discord;
using Ironwake.Online;
using Ironwake.Platform;
using Ironwake.UI.Music;
using Ironwake.UI.ScreensScene;
using Ironwake.UI.Sound;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils;
using Ironwake.Utils.Localisation;
using Ironwake.Utils.Orbis;
using Ironwake.Utils.PlatformAbstractions.Audio;

namespace Ironwake.Scenes;

/// <summary>Starts the game and sends it to the menus. It stays for the whole run, with the music and a message box for all scenes.</summary>
public sealed class LandingSceneGod : SceneComponent
{
    public const int NoCoinBattle = -1;
    public const int CoinBattleIsFought = -2;

    /// <summary>How long the menus wait for <see cref="OrbisInitTask"/>.</summary>
    public const int OrbisInitTimeoutMs = 8000;

    public const string AuthProfileCommandLineArg = "-AuthProfile";

    private const int LongestProfileName = 30;
    private const int ProbeTimeoutMs = 3000;
    private const string EnvironmentName = "production";

    private MusicVolumeAudioSource? _musicSource;
    private MusicPlayer? _musicPlayer;
    private float _startTime;
    private int _numOfStepsLogged;
    private bool _hasToldOfFailedSave;

    private Task? _orbisInitTask;
    private ISignIn? _watchedSignIn;
    private bool _hasNavigatedPostSignIn;

    /// <summary>Nothing where the game was started with another scene.</summary>
    public static LandingSceneGod? Instance { get => field.Exists() ? field : null; private set; }

    /// <summary>Plays all music outside battles.</summary>
    public static MusicPlayer? MusicPlayer => Instance?._musicPlayer;

    /// <summary>Nothing if there was no server to reach at the start.</summary>
    public static Task? OrbisInitTask => Instance?._orbisInitTask;

    public static bool IsOrbisSignedInSafe => OnlineServices.IsSignedIn;

    /// <summary>Lies over every scene.</summary>
    public required MessageBox MessageBox { get; init; }

    /// <summary>Covers the first frames, until there is a loading screen.</summary>
    public required SceneObject LandingCanvas { get; init; }

    /// <summary>The level of a coin battle that was started from a chosen level, or one of the two constants.</summary>
    public int CoinBattleLevelNum { get; set; } = NoCoinBattle;

    /// <summary>Whether there was a server to reach at the start.</summary>
    public bool HasInternetConnection { get; private set; }

    /// <summary>Whether the game's server, or else the probe's address, answers in time. Never fails.</summary>
    public static Task<bool> CheckForInternetConnection(int timeoutMs = ProbeTimeoutMs) => OnlineServices.Current.Probe(
        TimeSpan.FromMilliseconds(timeoutMs), Uri.TryCreate(WebAddresses.Current.Probe, UriKind.Absolute, out Uri? probe) ? probe : null);

    /// <summary>The profile that the command line names, or else one after the device.</summary>
    public static string GetProfile(IEnumerable<string> arguments, string deviceId) =>
        arguments.SkipWhile(argument => argument != AuthProfileCommandLineArg).ElementAtOrDefault(1)
        ?? deviceId[..Math.Min(deviceId.Length, LongestProfileName)];

    public void TeardownTransitionSpinner()
    {
        LogToScreen("Teardown transition UI");
        LandingCanvas.IsActive = false;
    }

    public void LogToScreen(string line) => SceneNavigator.LogLoadingStatus(line);

    public void OnQuit() => GameHost.Current.RequestQuit();

    /// <summary>Tells the player that a scene could not be shown.</summary>
    public void ShowSceneFailure() => MessageBox.ShowMessage(LocTableCache.CommonTable.GetString("Loading/Failed"));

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

    protected override void OnFirstFrame() => StartUpAsync().Forget("Starting the game");

    protected override void OnGone()
    {
        DataProvider.SaveFailed -= OnSaveFailed;
        StopWatchingSignIn();
        _musicSource?.DisposeManagedState();
    }

    private static void SignedOut() => Log.Information("===> You're signed Out to Orbis!!!");

    private static void Expired() => Log.Information("===> You're Expired from Orbis!!!");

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

    private async Task StartUpAsync()
    {
        _startTime = GameHost.Current.Clock.RealTime;
        LogStep("Start");
        Instance ??= this;
        GameHost.Current.Scenes.Keep(SceneObject);
        LogStep("Screen/Instance setup");

        BetaCrashReporter.Bootstrap();
        AndroidImmersiveHelper.Bootstrap();
        CreateAnalytics();
        LogToScreen(System.Runtime.InteropServices.RuntimeInformation.OSDescription);
        MessageBox.HideMessage();
        try
        {
            await LoadTextsAndCatalogAsync();
        }
        catch (Exception exception)
        {
            // Both are loaded again when they are first needed.
            Log.Exception(exception, "[LandingSceneGod] Loading ahead failed");
        }

        SetUpSoundAndMessages();
        LogStep("After audio setup");
        StartOnlineServices();
        LogStep("After Orbis block");

        DiscordDeepLinkListener.Ensure();
        DiscordChallengeWatcher.Ensure();
        WatchSignIn();
        AnonymousLogin();
    }

    private void CreateAnalytics()
    {
        LogStep("Before FirebaseAnalyticsManager");
        if (FirebaseAnalyticsManager.Instance is null)
            GameHost.Current.Scenes.Persistent.Create(nameof(FirebaseAnalyticsManager)).AddComponent<FirebaseAnalyticsManager>();
        LogStep("After FirebaseAnalyticsManager");
    }

    private async Task LoadTextsAndCatalogAsync()
    {
        LogStep("UI hidden, before LocTableCache");
        await LocTableCache.PreloadStartupAsync();
        LogStep("After LocTableCache.PreloadStartupAsync");

        long start = Stopwatch.GetTimestamp();
        if (GameHost.Current.Assets.TryLoad(DisplayCatalogProvider.Address, out DisplayCatalog? catalog))
        {
            DisplayCatalogProvider.Init(catalog);
            Log.Information(
                $"[PERF] DisplayCatalog loaded: {catalog.Buildings.Count}B/{catalog.Units.Count}U/{catalog.Hulls.Count}H "
                + $"in {Stopwatch.GetElapsedTime(start).TotalMilliseconds:F1}ms t={GameHost.Current.Clock.RealTime:F2}s");
        }
        else
        {
            Log.Warning("[LandingSceneGod] DisplayCatalog not found; display names fall back to the templates' names.");
        }

        LogStep("After DisplayCatalog load");
        LogStep("PrefabCache deferred to LoadingScene phase");
    }

    private void SetUpSoundAndMessages()
    {
        _musicSource = new MusicVolumeAudioSource(new AudioSourceIW(SceneObject.AddComponent<SoundSource>()), DataProvider.SettingsManager);
        _musicPlayer = new MusicPlayer(new SingleSoundPlayer(_musicSource));
        MessageBox.Initialise(InterfaceSounds.Of(this));
        DataProvider.SaveFailed += OnSaveFailed;
        if (DataProvider.HasLostSavedGame)
            MessageBox.ShowMessage(string.Format(LocTableCache.CommonTable.GetString("SaveUnreadable"), GameHost.Current.Folder.Path));
    }

    /// <summary>The game saves at almost every click, so a full disk is told once a run.</summary>
    private void OnSaveFailed()
    {
        if (_hasToldOfFailedSave)
            return;

        _hasToldOfFailedSave = true;
        MessageBox.ShowMessage(LocTableCache.CommonTable.GetString("SaveFailed"));
    }

    private void LogStep(string name)
    {
        float now = GameHost.Current.Clock.RealTime;
        Log.Information($"[BOOTSTRAP_TIMING] #{_numOfStepsLogged++:D2} {name} t={now:F3}s +{now - _startTime:F3}s");
    }

    /// <summary>Nobody waits for them here; the menus sign in later.</summary>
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

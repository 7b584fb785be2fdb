using System.Diagnostics;
using Ironwake.Analytics;
using Ironwake.Data;
using Ironwake.Diagnostics;
using Ironwake.Engine;
using Ironwake.Engine.Sound;
using Ironwake.Integrations.Discord;
using Ironwake.Platform;
using Ironwake.UI.Music;
using Ironwake.UI.ScreensScene;
using Ironwake.UI.Sound;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils.Localisation;
using Ironwake.Utils.PlatformAbstractions.Audio;

namespace Ironwake.Scenes;

/// <summary>Starts the game and sends it to the menus. It stays for the whole run, with the music and a message box for all scenes.</summary>
public sealed partial class LandingSceneGod : SceneComponent
{
    public const int NoCoinBattle = -1;
    public const int CoinBattleIsFought = -2;

    private MusicVolumeAudioSource? _musicSource;
    private MusicPlayer? _musicPlayer;
    private float _startTime;
    private int _numOfStepsLogged;
    private bool _hasToldOfFailedSave;

    /// <summary>Nothing where the game was started with another scene.</summary>
    public static LandingSceneGod? Instance { get => field.Exists() ? field : null; private set; }

    /// <summary>Plays all music outside battles.</summary>
    public static MusicPlayer? MusicPlayer => Instance?._musicPlayer;

    /// <summary>Lies over every scene.</summary>
    public required MessageBox MessageBox { get; init; }

    /// <summary>Covers the first frames, until there is a loading screen.</summary>
    public required SceneObject LandingCanvas { get; init; }

    /// <summary>The level of a coin battle that was started from a chosen level, or one of the two constants.</summary>
    public int CoinBattleLevelNum { get; set; } = NoCoinBattle;

    public void TeardownTransitionSpinner()
    {
        LogToScreen("Teardown transition UI");
        LandingCanvas.IsActive = false;
    }

    public void LogToScreen(string line) => SceneNavigator.LogLoadingStatus(line);

    public void OnQuit() => GameHost.Current.RequestQuit();

    /// <summary>Tells the player that a scene could not be shown.</summary>
    public void ShowSceneFailure() => MessageBox.ShowMessage(LocTableCache.CommonTable.GetString("Loading/Failed"));

    protected override void OnFirstFrame() => StartUpAsync().Forget("Starting the game");

    protected override void OnGone()
    {
        DataProvider.SaveFailed -= OnSaveFailed;
        StopWatchingSignIn();
        _musicSource?.DisposeManagedState();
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
}

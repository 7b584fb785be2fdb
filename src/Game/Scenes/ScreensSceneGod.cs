using Ironwake.Achievements;
using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Diagnostics;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Interface;
using Ironwake.Online;
using Ironwake.PvP;
using Ironwake.PvP.ApplicationLifecycle;
using Ironwake.PvP.Ending;
using Ironwake.UI.Music;
using Ironwake.UI.ScreensScene;
using Ironwake.UI.ScreensScene.BattleHubScreen;
using Ironwake.UI.ScreensScene.HomeScreen;
using Ironwake.UI.ScreensScene.PostBattleScreen;
using Ironwake.UI.ScreensScene.SettingsScreen;
using Ironwake.UI.ScreensScene.ShopScreens;
using Ironwake.UI.Sound;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils;
using Ironwake.Utils.Debugging;
using Ironwake.Utils.Localisation;

namespace Ironwake.Scenes;

/// <summary>
/// Runs the menus; every screen calls back to it. It shows the first screen from the local save, and brings the online
/// side up behind it. This file holds the start-up; each other concern has one of its own.
/// </summary>
public sealed partial class ScreensSceneGod : SceneComponent
{
    private static bool _showLimitedCapNoticeOnNextLoad;

    private SingleSoundPlayer _soundPlayer = null!;
    private MusicPlayer? _musicPlayer;
    private bool _startupStarted;

    public ScreensSceneGod() => Overlays = new OverlayScenes(this);

    /// <summary>Raised once in each life of the menus, when <see cref="IsFullyLoadedForAutoQuit"/> becomes true.</summary>
    public static event Action? OnScreensSceneAutoQuitReady;

    /// <summary>The god of the menus, from their start-up until they are unloaded.</summary>
    public static ScreensSceneGod? Instance { get => field.Exists() ? field : null; private set; }

    /// <summary>Whether the first screen is shown and all work in the background has been started.</summary>
    public static bool IsFullyLoadedForAutoQuit { get; private set; }

    /// <summary>The campaign level whose story is told or was just told, so that its trash talk comes next; 0 for none.</summary>
    public static int LevelToShowCutscene { get; private set; }

    /// <summary>The scenes of loadout and map.</summary>
    public OverlayScenes Overlays { get; }

    public required HomeScreenController HomeScreen { get; init; }

    public required BattleHubScreensController HubScreen { get; init; }

    public required PostBattleScreenController PostBattleScreen { get; init; }

    public required SettingsScreenController SettingsScreen { get; init; }

    public required TrashScreenController TrashScreen { get; init; }

    public required ChooseDifficultyScreenController ChooseDifficultyScreen { get; init; }

    public required SkirmishScreenController SkirmishScreen { get; init; }

    public required ShopPanelScreenController ShopPanelScreen { get; init; }

    public required LimitedCapNoticeScreenController LimitedCapNoticeScreen { get; init; }

    public required MessageBox MessageBox { get; init; }

    public required MessageBoxBig MessageBoxBig { get; init; }

    /// <summary>Covers the menus, overlays included, while the player has to wait.</summary>
    public required SceneObject ProcessingPanel { get; init; }

    /// <summary>One picture for each difficulty, for the post-battle screen.</summary>
    public IReadOnlyList<Sprite> DifficultyIndicators { get; init; } = [];

    /// <summary>For trying things out: the menus open as if the first level had just been won.</summary>
    public bool GoToPostBattleScreen { get; init; }

    private static GameModel Game => DataProvider.GameModel;

    private static float Now => GameHost.Current.Clock.RealTime;

    public static void SetPendingLimitedCapNotice() => _showLimitedCapNoticeOnNextLoad = true;

    public static bool ConsumePendingLimitedCapNotice()
    {
        bool wasPending = _showLimitedCapNoticeOnNextLoad;
        _showLimitedCapNoticeOnNextLoad = false;
        return wasPending;
    }

    /// <summary>The menus open with this level's trash talk when they are next loaded.</summary>
    public static void SetPendingCampaignLevel(int levelNum) => LevelToShowCutscene = levelNum;

    public static void ClearPendingCampaignLevel() => LevelToShowCutscene = 0;

    /// <summary>The navigator and the first frame both call this; the start-up runs once.</summary>
    public void BeginStartupIfNeeded()
    {
        if (_startupStarted)
            return;

        _startupStarted = true;
        SceneNavigator.WatchStartUp(SceneNames.SCREENS_SCENE, RunStartupAsync()).Forget("Starting the menus");
    }

    internal static void ForgetWishes()
    {
        _showLimitedCapNoticeOnNextLoad = false;
        LoadoutSceneGod.OpenLoadoutWithProfile = false;
        ClearPendingCampaignLevel();
    }

    protected override void OnCreated() => SceneObject.AddComponent(new EscapeHandler(() =>
    {
        // Matchmaking may have covered it while the key was held.
        if (CurrentScreen is { IsInView: true } screen)
            screen.Cancel();
    }));

    protected override void OnEnabled()
    {
        GameHost.Current.QuitRequested += HandleWantsToQuit;
        DataProvider.CloudMerged += RefreshAfterCloudMerge;
    }

    protected override void OnDisabled()
    {
        GameHost.Current.QuitRequested -= HandleWantsToQuit;
        DataProvider.CloudMerged -= RefreshAfterCloudMerge;
    }

    protected override void OnFirstFrame() => BeginStartupIfNeeded();

    protected override void OnGone() => IsFullyLoadedForAutoQuit = false;

    private static void Status(string message) => SceneNavigator.LogLoadingStatus($"ScreensScene: {message}");

    private async Task RunStartupAsync()
    {
        Instance ??= this;
        float startupT0 = Now;
        HidePrimaryScreensUntilStartupCompletes();
        Status("hiding primary UI until startup is safe...");
        StartServices();
        Task playerPrefs = HandlePlayerPrefs();
        InitialiseScreens();

        Task onlineBootstrap = AutoPurchaseProbe ? AgentPurchaseProbe.RunAndQuitAsync() : StartDeferredOnlineBootstrapAsync(startupT0);
        DataProvider.SaveGame();
        Status("continuing startup without waiting for prefab cache.");

        Status("presenting first screen...");
        await PresentFirstScreenOrHomeAsync();
        if (!this.Exists())
            return;

        Status("first screen visible, preloading overlay scenes...");
        Overlays.PreloadOverlayScenes();
        onlineBootstrap.Forget("[ScreensSceneGod] Deferred levels/online bootstrap failed");

        IsFullyLoadedForAutoQuit = true;
        OnScreensSceneAutoQuitReady?.Invoke();

        PvPBattleSceneGodTunnel.Fee = default;
        await playerPrefs;
    }

    private void HidePrimaryScreensUntilStartupCompletes()
    {
        // The screens lie side by side on one canvas. What a screen holds is its own business.
        foreach (SceneObject child in HomeScreen.SceneObject.Parent!.Children)
        {
            if (child.GetComponent<ScreenController>() is not null)
                child.IsActive = false;
        }
    }

    private static void StartServices()
    {
        CampaignCapPolicy.Initialise();

        // The menus never start with a live connection.
        SessionObjects.DestroyAll();
        MatchmakingScreens.Close();
        try
        {
            AchievementService.Instance.Initialise();
        }
        catch (Exception exception)
        {
            Log.Warning($"[Achievements] Initialize failed: {exception.Message}");
        }

        Status("starting localization (background)...");
        LocTableCache.PreloadNonCriticalAsync().Forget("Loading the texts");
        Status("local save loaded, cloud sync deferred to online bootstrap.");
    }

    private void InitialiseScreens()
    {
        Status("deferring overlay scene preload until first screen is visible...");

        // Whoever comes back from a battle is still signed in.
        HubScreen.ShowOnlineStatus(OnlineBootstrapSucceeded && ServerStatus ? OnlinePlayStatus.Available : OnlinePlayStatus.Offline);
        SetOnlineBootstrapOverlayVisible(false);

        _musicPlayer = LandingSceneGod.MusicPlayer;
        if (_musicPlayer is null)
            Log.Warning("ScreensSceneGod: MusicPlayer is null (not coming from LandingScene)");
        _soundPlayer = InterfaceSounds.Of(this);

        HomeScreen.Initialise(this, _soundPlayer);
        SettingsScreen.Initialise(this, _soundPlayer, DataProvider.SettingsManager, Game.Hotkeys);
        ChooseDifficultyScreen.Initialise(this, _soundPlayer, DataProvider.SettingsManager);
        MessageBox.Initialise(_soundPlayer);
        MessageBox.HideMessage();
        MessageBoxBig.Initialise(_soundPlayer);
        MessageBoxBig.HideMessage();

        IsOnline = OnlineServices.Current.IsReachable && OnlineServices.IsSignedIn;
        ApplyDefaultObjectVisibility();
        LandingSceneGod.Instance?.TeardownTransitionSpinner();
        Log.Information($"[ScreensSceneGod] Mode: {ApplicationModel.Mode}");
        Game.ID_Bodykit_AIbot = BodykitData.None;
        HubScreen.Initialise(this, _soundPlayer);
    }

    private void ApplyDefaultObjectVisibility()
    {
        SceneObject.Scene?.Find<AdminPanel>()?.Hide();
        ProcessingPanel.IsActive = false;
    }

    private async Task PresentFirstScreenOrHomeAsync()
    {
        try
        {
            await PresentInitialScreenAsync();
        }
        catch (Exception exception) when (this.Exists())
        {
            Log.Exception(exception, "[ScreensSceneGod] The first screen failed");
            GoToHomeScreen();
        }
    }

    private async Task PresentInitialScreenAsync()
    {
        RestoreUnhandledResult();

        if (ConsumePendingLimitedCapNotice())
        {
            GoToLimitedCapNoticeScreen();
        }
        else if (MatchmakingScreenController.CoinBattleRequested)
        {
            StartCoinBattleFromMatchmaking();
        }
        else if (MatchmakingScreenController.MatchmakingFailed)
        {
            ReturnFromFailedMatchmaking();
        }
        else if (ApplicationModel.ShowPostBattleScreen)
        {
            ApplicationModel.ShowPostBattleScreen = false;
            await GoToPostBattleScreenAsync();
        }
        else if (ApplicationModel.Mode == GameMode.CoinBattle && LandingSceneGod.Instance is { CoinBattleLevelNum: > 0 } landing)
        {
            GoToTrashScreen(landing.CoinBattleLevelNum);
        }
        else if (ApplicationModel.Mode is GameMode.CoinBattle or GameMode.PvP_1VS1)
        {
            GotoHubScreen();
        }
        else if (LevelToShowCutscene is var levelNum and not 0)
        {
            ClearPendingCampaignLevel();
            GoToTrashScreen(levelNum);
        }
        else
        {
            GoToHomeScreen();
        }
    }

    /// <summary>A game that was closed between a victory and its rewards goes on with the rewards.</summary>
    private void RestoreUnhandledResult()
    {
        if (GoToPostBattleScreen)
        {
            Game.LastBattleResult = new BattleResult(LevelNum: 1, WasVictory: true);
            ApplicationModel.ShowPostBattleScreen = true;
        }
        else if (Game is { UnhandledResultMode: { } mode, LastBattleResult: not null })
        {
            ApplicationModel.Mode = mode;
            ApplicationModel.ShowPostBattleScreen = true;
        }
    }

    internal void ReturnFromFailedMatchmaking()
    {
        MatchmakingScreenController.MatchmakingFailed = false;
        GotoHubScreen();
        if (MatchmakingScreenController.ConsumePendingPostMatchmakingMessage() is not { Length: > 0 } message)
            return;

        Log.Information($"PVP_DIAG: showing pending PvP hub message: {message}");
        MessageBox.ShowMessage(message, autoHide: true);
    }

    private async Task GoToPostBattleScreenAsync()
    {
        // These battles leave no result, and the last campaign battle's must not be shown and paid in its place.
        if (ApplicationModel.Mode is GameMode.Gauntlet or GameMode.PvP_1VS1)
        {
            GotoHubScreen();
            return;
        }

        await PostBattleScreen.InitialiseAsync(this, _soundPlayer, DifficultyIndicators);
        if (this.Exists())
            GoToScreen(PostBattleScreen);
    }
}

using Ironwake.Data;
using Ironwake.Diagnostics;
using Ironwake.Engine;
using Ironwake.Utils;
using Ironwake.Utils.Fetchers.Cache;

namespace Ironwake.Scenes;

// Loadout and map are scenes of their own. They are loaded hidden behind the first screen, so that they open at once.
public sealed partial class ScreensSceneGod
{
    private const float SaveDelayAfterLoadoutInS = 0.75f;

    private Task? _loadoutPreloadTask;
    private Task? _mapPreloadTask;
    private Task? _prefabCacheWarmupTask;
    private bool _isReloadingLoadout;

    /// <summary>Whether the loadout opens on its profile tab. The loadout's god clears it.</summary>
    public static bool OpenLoadoutWithProfile { get; set; }

    private static SceneDirector Scenes => GameHost.Current.Scenes;

    /// <summary>The loadout or the map, if one of them is open.</summary>
    public static Scene? FindVisibleOverlay() => FindVisible(SceneNames.LOADOUT_SCENE) ?? FindVisible(SceneNames.MAP_SCENE);

    public void GoToLoadoutScreen(bool openProfile = false) => GoToLoadoutScreenAsync(openProfile).Forget("Opening the loadout");

    public void GoToLevelsScreen() => GoToLevelsScreenAsync().Forget("Opening the map");

    /// <summary>Builds the loadout anew, because it shows the saved game as that was when it loaded.</summary>
    public Task ReloadLoadoutPreloadAsync()
    {
        if (_loadoutPreloadTask is { IsCompleted: false } || Scenes.FindLoaded(SceneNames.LOADOUT_SCENE) is not null)
            return _loadoutPreloadTask = DoReloadLoadoutPreloadAsync(_loadoutPreloadTask);

        Log.Information("[ScreensSceneGod] Loadout preload reload skipped — no stale preloaded LoadoutScene exists.");
        return Task.CompletedTask;
    }

    /// <summary>Puts the menus' own screen back.</summary>
    public void RestorePrimaryScreenAfterOverlayClose()
    {
        if (CurrentScreen is null)
        {
            GotoHubScreen();
            return;
        }

        ShowCurrentScreen();
        if (CurrentScreen == HubScreen)
            HubScreen.Refresh();
    }

    private static Scene? FindVisible(string sceneName) => Scenes.FindLoaded(sceneName) is { IsVisible: true } scene ? scene : null;

    private static void HideOverlays()
    {
        FindVisible(SceneNames.MAP_SCENE)?.IsVisible = false;
        if (FindVisible(SceneNames.LOADOUT_SCENE) is not { } loadout)
            return;

        DataProvider.RequestSaveGameDebounced(SaveDelayAfterLoadoutInS);
        loadout.Find<LoadoutSceneGod>()?.Close();
        loadout.IsVisible = false;
    }

    private void PreloadOverlayScenes()
    {
        _loadoutPreloadTask ??= PreloadAsync(SceneNames.LOADOUT_SCENE);
        if (LaunchBootstrapRunner.DidComplete && PrefabCache.IsBattleReady)
        {
            Log.Information("[PERF] Launch bootstrap already complete — skipping PrefabCache overlay warmup");
            _mapPreloadTask ??= PreloadAsync(SceneNames.MAP_SCENE);
        }
        else
        {
            StartPrefabCacheAfterOverlaysAsync(_loadoutPreloadTask).Forget("Loading the remaining templates");
        }
    }

    /// <summary>Never fails. The navigator tries again when the overlay is opened, and tells the player if that fails too.</summary>
    private async Task PreloadAsync(string sceneName)
    {
        if (Scenes.FindLoaded(sceneName) is not null)
            return;

        await Task.Yield();
        try
        {
            if (!this.Exists() || SceneNavigator.IsReplacingScenes || Scenes.FindLoaded(sceneName) is not null)
                return;

            Scene overlay = await Scenes.LoadAsync(sceneName, SceneLoadMode.Hidden);
            if (!this.Exists())
                await Scenes.UnloadAsync(overlay);
        }
        catch (Exception exception)
        {
            Log.Warning($"[ScreensSceneGod] Overlay preload error (non-fatal): {exception.Message}");
        }
    }

    private async Task StartPrefabCacheAfterOverlaysAsync(Task loadoutPreload)
    {
        await loadoutPreload;
        if (!IsRunning)
            return;

        _mapPreloadTask ??= PreloadAsync(SceneNames.MAP_SCENE);
        if (PrefabCache.IsNavigationReady && PrefabCache.IsBattleReady)
        {
            Log.Information("[PERF] PrefabCache already warm — skip StartRemainingStages");
        }
        else
        {
            Log.Information($"[PERF] Overlay scenes preloaded, starting PrefabCache remaining stages t={Now:F2}s");
            Status("loading remaining prefab stages...");
            _prefabCacheWarmupTask = WarmUpAsync();
        }

        QueueCaptainPreviewWarmupForInitialScreen();

        static async Task WarmUpAsync()
        {
            await PrefabCache.CreatePrefabCacheAsync();
            PrefabCache.StartRemainingStages();
            await PrefabCache.EnsureAllStagesCompleteAsync();
        }
    }

    private async Task DoReloadLoadoutPreloadAsync(Task? earlierPreload)
    {
        // Else both would load the scene.
        if (earlierPreload is not null)
            await earlierPreload;

        if (this.Exists() && Scenes.FindLoaded(SceneNames.LOADOUT_SCENE) is { } stale)
        {
            // A player who is on some other screen doesn't notice.
            _isReloadingLoadout = !stale.IsVisible;
            await Scenes.UnloadAsync(stale);
            _isReloadingLoadout = false;
        }

        await PreloadAsync(SceneNames.LOADOUT_SCENE);
    }

    private async Task GoToLoadoutScreenAsync(bool openProfile)
    {
        StepTimer timer = new(
            "LOADOUT", "ScreensSceneGod.GoToLoadoutScreen", "entry",
            $"openProfile={openProfile},preloadTaskNull={_loadoutPreloadTask is null},"
            + $"preloadTaskCompleted={_loadoutPreloadTask?.IsCompleted ?? false},"
            + $"sceneLoaded={Scenes.FindLoaded(SceneNames.LOADOUT_SCENE) is not null}");
        OpenLoadoutWithProfile = openProfile;
        if (openProfile)
            CameraOfCaptains?.IsActive = true;

        if (_loadoutPreloadTask is { IsCompleted: false } preload)
        {
            timer.Record("await_preload_started");
            await WaitBehindProcessingPanelAsync(preload);
            timer.Record("await_preload_completed");
        }
        else if (ProcessingPanel.IsActive)
        {
            Log.Warning("[ScreensSceneGod] GoToLoadoutScreen: processingPanel was still active — hiding it");
            ProcessingPanel.IsActive = false;
        }

        if (!IsRunning)
            return;

        Scene? loadout = OpenOverlay(SceneNames.LOADOUT_SCENE);
        timer.Record(loadout is null ? "cold_scene_load_requested" : "existing_scene_roots_enabled");
        loadout?.Find<LoadoutSceneGod>(includeInactive: true)?.Reopen(openProfile);
    }

    private async Task GoToLevelsScreenAsync()
    {
        _mapPreloadTask ??= PreloadAsync(SceneNames.MAP_SCENE);
        if (!_mapPreloadTask.IsCompleted)
            await WaitBehindProcessingPanelAsync(_mapPreloadTask);

        if (IsRunning)
            OpenOverlay(SceneNames.MAP_SCENE)?.Find<MapSceneGod>(includeInactive: true)?.Reopen();
    }

    private async Task WaitBehindProcessingPanelAsync(Task preload)
    {
        ProcessingPanel.IsActive = true;
        await preload;
        if (this.Exists())
            ProcessingPanel.IsActive = false;
    }

    /// <returns>Nothing if the scene has to be loaded first.</returns>
    private Scene? OpenOverlay(string sceneName)
    {
        HideOverlays();
        HideCurrentScreen();
        if (Scenes.FindLoaded(sceneName) is { } overlay)
        {
            overlay.IsVisible = true;
            return overlay;
        }

        SceneNavigator.GoToScene(sceneName, stopMusic: false);
        return null;
    }

    private void OnSceneUnloaded(Scene scene)
    {
        // When a loading screen takes the place of all scenes, the overlays go first.
        bool isLeaving = SceneNavigator.IsReplacingScenes;
        if (scene.Name is not (SceneNames.LOADOUT_SCENE or SceneNames.MAP_SCENE) || isLeaving || _isReloadingLoadout)
            return;

        EnableCamerasForOverlay();
        if (CurrentScreen == HomeScreen || CurrentScreen == HubScreen)
            RestorePrimaryScreenAfterOverlayClose();
        else
            GoToScreen(HubScreen);
    }
}

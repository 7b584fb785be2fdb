/*
 * Loads the loadout and the map hidden, opens them on request and rebuilds the loadout when its
 * data is stale. The two task fields are the shared state: a preload is stored there, so that a
 * later request waits for it instead of loading the scene twice. Opening goes through OpenAsync,
 * which shows a loaded scene at once and otherwise leaves the loading to the navigator. The menus
 * may go away during any await, so they are checked again afterwards.
 */
using Ironwake.Diagnostics;
using Ironwake.Engine;
using Ironwake.UI.ScreensScene;
using Ironwake.Utils;
using Ironwake.Utils.Fetchers.Cache;

namespace Ironwake.Scenes;

/// <summary>
/// Loadout and map are scenes of their own. They are loaded hidden behind the first screen, and the battles' templates after
/// them, so that all open at once.
/// </summary>
public sealed class OverlayScenes(ScreensSceneGod menus)
{
    private Task? _loadoutPreloadTask;
    private Task? _mapPreloadTask;

    private static SceneDirector Scenes => GameHost.Current.Scenes;

    private static float Now => GameHost.Current.Clock.RealTime;

    public void PreloadOverlayScenes()
    {
        _loadoutPreloadTask ??= PreloadAsync(SceneNames.LOADOUT_SCENE);
        // If the launch run failed or the battle's templates aren't ready, the other branch loads
        // the map after the loadout and then the templates, one after another.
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

    /// <summary>Builds the loadout anew, because it shows the saved game as that was when it loaded.</summary>
    public Task ReloadLoadoutPreloadAsync()
    {
        // The old task is passed in before the field gets the new one. If a preload is still
        // running, the reload waits for it, replaces its scene, and a request to open the loadout
        // meanwhile waits for the whole reload.
        if (_loadoutPreloadTask is { IsCompleted: false } || Scenes.FindLoaded(SceneNames.LOADOUT_SCENE) is not null)
            return _loadoutPreloadTask = DoReloadLoadoutPreloadAsync(_loadoutPreloadTask);

        Log.Information("[ScreensSceneGod] Loadout preload reload skipped — no stale preloaded LoadoutScene exists.");
        return Task.CompletedTask;
    }

    public Task GoToLoadoutScreenAsync(bool openProfile)
    {
        bool isPreloaded = _loadoutPreloadTask is { IsCompleted: true };
        StepTimer timer = new(
            "LOADOUT", "ScreensSceneGod.GoToLoadoutScreen", "entry",
            $"openProfile={openProfile},preloadTaskNull={_loadoutPreloadTask is null},preloadTaskCompleted={isPreloaded},"
            + $"sceneLoaded={Scenes.FindLoaded(SceneNames.LOADOUT_SCENE) is not null}");
        // Set before opening, since LoadoutSceneGod reads and clears it in Prepare, whichever way
        // the scene is opened.
        LoadoutSceneGod.OpenLoadoutWithProfile = openProfile;
        if (isPreloaded && menus.ProcessingPanel.IsActive)
        {
            Log.Warning("[ScreensSceneGod] GoToLoadoutScreen: processingPanel was still active — hiding it");
            menus.ProcessingPanel.IsActive = false;
        }

        return OpenAsync(SceneNames.LOADOUT_SCENE, _loadoutPreloadTask, timer);
    }

    /// <summary>
    /// Without an earlier preload this starts one, and OpenAsync then waits for it behind the
    /// processing panel.
    /// </summary>
    public Task GoToLevelsScreenAsync() => OpenAsync(SceneNames.MAP_SCENE, _mapPreloadTask ??= PreloadAsync(SceneNames.MAP_SCENE));

    /// <summary>Never fails. The navigator tries again when the scene is opened, and tells the player if that fails too.</summary>
    private async Task PreloadAsync(string sceneName)
    {
        if (Scenes.FindLoaded(sceneName) is not null)
            return;

        // Gives control back to the caller before loading starts. Things can change in between,
        // which is why the loaded scene is looked for again below.
        await Task.Yield();
        try
        {
            if (!menus.Exists() || SceneNavigator.IsReplacingScenes || Scenes.FindLoaded(sceneName) is not null)
                return;

            Scene overlay = await Scenes.LoadAsync(sceneName, SceneLoadMode.Hidden);
            // The menus went away during the load, so nothing here would open this scene; it is
            // unloaded rather than left hidden.
            if (!menus.Exists())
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
        if (!menus.IsRunning)
            return;

        // The map may have been opened, and so preloaded, while the loadout was loading; that task
        // is then kept.
        _mapPreloadTask ??= PreloadAsync(SceneNames.MAP_SCENE);
        if (PrefabCache.IsNavigationReady && PrefabCache.IsBattleReady)
        {
            Log.Information("[PERF] PrefabCache already warm — skip StartRemainingStages");
            return;
        }

        Log.Information($"[PERF] Overlay scenes preloaded, starting PrefabCache remaining stages t={Now:F2}s");
        SceneNavigator.LogLoadingStatus("ScreensScene: loading remaining prefab stages...");
        // The cache is created before its remaining stages are started, in the same order as in
        // LaunchBootstrapRunner.
        await PrefabCache.CreatePrefabCacheAsync();
        PrefabCache.StartRemainingStages();
        await RecheckCaptainPreviewAfterPrefabCacheAsync();
    }

    /// <summary>The hub's captain needs their template.</summary>
    private async Task RecheckCaptainPreviewAfterPrefabCacheAsync()
    {
        try
        {
            await PrefabCache.EnsureAllStagesCompleteAsync();
        }
        catch (Exception exception)
        {
            Log.Warning($"[ScreensSceneGod] Prefab cache warmup failed before first screen preview: {exception.Message}");
            return;
        }

        // Checked after the wait, in which the player may have left the hub or the menus.
        if (menus is { IsRunning: true, HubScreen.IsPresented: true })
            menus.HubScreen.Refresh();
    }

    private async Task DoReloadLoadoutPreloadAsync(Task? earlierPreload)
    {
        // Else both would load the scene.
        if (earlierPreload is not null)
            await earlierPreload;

        bool isOpen = false;
        // Searched for after the wait, so that it also finds the scene which the earlier preload
        // has just brought.
        if (menus.Exists() && Scenes.FindLoaded(SceneNames.LOADOUT_SCENE) is { } stale)
        {
            ScreenController loadout = stale.Find<OverlaySceneGod>(includeInactive: true)!.Screen;
            isOpen = loadout == menus.CurrentScreen;
            // Covers the gap while an open loadout is replaced. With |= a panel that is already
            // showing stays on when the loadout isn't the current screen.
            menus.ProcessingPanel.IsActive |= isOpen;
            // Closed before its scene is unloaded, so that the menus don't go on holding a screen
            // that is gone.
            menus.CloseScreen(loadout);
            await Scenes.UnloadAsync(stale);
        }

        await PreloadAsync(SceneNames.LOADOUT_SCENE);

        // The player is in the middle of it, and knows of no reason why it should go.
        if (isOpen && menus.IsRunning)
        {
            menus.ProcessingPanel.IsActive = false;
            Scenes.FindLoaded(SceneNames.LOADOUT_SCENE)?.Find<OverlaySceneGod>(includeInactive: true)!.Open(menus);
        }
    }

    private async Task OpenAsync(string sceneName, Task? preload, StepTimer? timer = null)
    {
        // A null or finished preload needs no wait and no panel. The task says nothing about
        // success, as PreloadAsync swallows its failures, so the scene itself is looked for below.
        if (preload is { IsCompleted: false })
        {
            timer?.Record("await_preload_started");
            menus.ProcessingPanel.IsActive = true;
            await preload;
            if (menus.Exists())
                menus.ProcessingPanel.IsActive = false;
            timer?.Record("await_preload_completed");
        }

        if (!menus.IsRunning)
            return;

        if (Scenes.FindLoaded(sceneName) is { } overlay)
        {
            // Inactive objects are included because a preloaded scene is still hidden at this
            // point.
            overlay.Find<OverlaySceneGod>(includeInactive: true)!.Open(menus);
            timer?.Record("existing_scene_roots_enabled");
        }
        else
        {
            // Its god opens the screen.
            menus.HideCurrentScreen();
            // Also the second try after a failed preload. The menus' music plays on, because the
            // overlay belongs to them.
            SceneNavigator.GoToScene(sceneName, stopMusic: false);
            timer?.Record("cold_scene_load_requested");
        }
    }
}

using Ironwake.Engine;
using Ironwake.UI.Loading;
using Ironwake.Utils;
using Ironwake.Utils.Fetchers.Cache;

namespace Ironwake.Scenes;

// The steps of one scene change.
public static partial class SceneNavigator
{
    private const float LongestReadyWaitInS = 15;

    private static readonly TimeSpan ReadyPollInterval = TimeSpan.FromMilliseconds(100);

    private enum TransitionKind
    {
        /// <summary>The destination takes the place of all loaded scenes.</summary>
        LoadingScreen,

        /// <summary>It opens over the menus, which stay the active scene.</summary>
        Overlay,

        /// <summary>It joins the loaded scenes and becomes the active one; nobody waits for it to report.</summary>
        SelfManaged,
    }

    private static async Task RunAsync(Transition transition)
    {
        try
        {
            await LoadSceneWithLoadingScreen(transition);
            transition.HasEnded = true;
        }
        catch (Exception exception)
        {
            transition.HasEnded = true;
            Log.Exception(exception, $"[SceneNavigator] Transition to {transition.SceneName} failed");
            if (transition == _newest)
                Recover(transition);
        }
    }

    private static async Task LoadSceneWithLoadingScreen(Transition transition)
    {
        string sceneName = transition.SceneName;
        LogLoadingStatus($"Preparing transition to {sceneName}...");
        Log.Information(
            $"[ScreensSceneFlow] Transition begin from={Scenes.Active.Name} to={sceneName} t={Now:F3} sceneCount={Scenes.LoadedScenes.Count}");
        transition.LogTiming($"begin -> {sceneName}");
        _loadedScenes.Clear();
        LogLoadedScenes(sceneName);

        if (transition.Kind == TransitionKind.LoadingScreen)
            await OpenLoadingScreenAsync(transition);
        if (sceneName == SceneNames.SCREENS_SCENE && !transition.IsOvertaken)
            await WarmUpForMenusAsync();
        if (transition.IsOvertaken)
            return;

        await LoadDestinationAsync(transition);
        if (transition.Kind == TransitionKind.SelfManaged)
        {
            Log.Information($"[SceneNavigator] PvP scene '{sceneName}' loaded — skipping SceneLoaded wait (self-managed lifecycle)");
        }
        else
        {
            await WaitUntilReadyAsync(transition);

            // An overlay that the menus open as their first screen takes their loading screen over.
            if (transition == _newest)
                LoadingScreenController.Instance?.Destroy();
        }

        transition.LogTiming($"total completed in {Now - transition.StartTime:F2}s");
    }

    private static async Task OpenLoadingScreenAsync(Transition transition)
    {
        LogLoadingStatus("Opening loading screen...");
        Scene from = Scenes.Active;
        bool fromLanding = from.Name == SceneNames.LANDING_SCENE;
        SceneLoadMode mode = fromLanding ? SceneLoadMode.OnTop : SceneLoadMode.Alone;
        Scene loadingScene = await LoadSceneAsync(SceneNames.LOADING_SCENE, mode);
        Log.Information($"PVP: SceneNavigator - Loading LoadingScene with {mode}");

        // The loading screen gets a frame of its own before the heavy work begins.
        await Task.Yield();
        if (fromLanding && loadingScene.IsLoaded)
        {
            Scenes.SetActive(loadingScene);
            Scenes.UnloadAsync(from).Forget("Unloading the entry scene");
        }

        LogLoadingStatus("Loading screen ready.");
        transition.LogTiming($"LoadingScene ready in {Now - transition.StartTime:F2}s");
        LandingSceneGod.Instance?.TeardownTransitionSpinner();
        LogLoadedScenes(transition.SceneName);
    }

    private static async Task WarmUpForMenusAsync()
    {
        try
        {
            if (!PrefabCache.IsInitialized)
            {
                float start = Now;
                Log.Information($"[BOOTSTRAP_TIMING] LaunchBootstrap START (serial, during LoadingScene) t={start:F3}s");
                await LaunchBootstrapRunner.RunBeforeScreensSceneAsync();
                Log.Information($"[BOOTSTRAP_TIMING] LaunchBootstrap DONE t={Now:F3}s elapsed={Now - start:F3}s");
            }
            else if (!LaunchBootstrapRunner.DidComplete && !PrefabCache.IsBattleReady)
            {
                await PrefabCache.EnsureBattleReadyAsync();
            }
        }
        catch (Exception exception)
        {
            // The menus load what they need themselves.
            Log.Exception(exception, "[LaunchBootstrap] Failed");
        }
    }

    private static async Task LoadDestinationAsync(Transition transition)
    {
        string sceneName = transition.SceneName;
        float start = Now;
        LogLoadingStatus($"Loading {sceneName} assets...");
        Scene scene = await LoadSceneAsync(sceneName, SceneLoadMode.OnTop);
        transition.HasArrived = true;
        LogLoadingStatus($"{sceneName} activated. Waiting for startup scripts...");
        Log.Information($"[ScreensSceneFlow] Destination scene loaded scene={sceneName} t={Now:F3} elapsed={Now - start:F3}");
        transition.LogTiming($"destination scene '{sceneName}' loaded in {Now - start:F2}s");
        if (transition.Kind == TransitionKind.Overlay || !scene.IsLoaded)
            return;

        Scenes.SetActive(scene);
        if (sceneName == SceneNames.SCREENS_SCENE)
            scene.Find<ScreensSceneGod>(includeInactive: true)?.BeginStartupIfNeeded();
    }

    /// <summary>Ends early when a newer transition begins: a scene may send the player on instead of reporting.</summary>
    private static async Task WaitUntilReadyAsync(Transition transition)
    {
        string sceneName = transition.SceneName;
        float start = Now;
        LogLoadingStatus($"Waiting for {sceneName} setup callback...");
        while (transition == _newest && !_loadedScenes.Contains(sceneName))
        {
            if (Now - start >= LongestReadyWaitInS)
            {
                Log.Warning(
                    $"[SceneNavigator] SceneLoaded timeout for {sceneName}. Transition may continue without callback completion.");
                break;
            }

            await GameHost.Current.Delay(ReadyPollInterval);
        }

        LogLoadingStatus($"{sceneName} setup callback completed.");
        transition.LogTiming($"SceneLoaded wait completed in {Now - start:F2}s");
    }

    /// <summary>Tells the player, and leaves them in the menus if there is any way there.</summary>
    private static void Recover(Transition failed)
    {
        LandingSceneGod.Instance?.ShowSceneFailure();
        ScreensSceneGod.ClearPendingCampaignLevel();
        if (failed.Kind != TransitionKind.LoadingScreen)
            ScreensSceneGod.Instance?.RestorePrimaryScreenAfterOverlayClose();
        else if (failed.SceneName != SceneNames.SCREENS_SCENE)
            GoToScene(SceneNames.SCREENS_SCENE, stopMusic: true);
        else
            LoadingScreenController.Instance?.Destroy();
    }

    private static void LogLoadedScenes(string destination) => Log.Information(
        $"[SceneNavigator] Going to {destination}; loaded: "
        + string.Join(", ", Scenes.LoadedScenes.Select(scene => $"{scene.Name} ({scene.Roots.Count} roots)")));

    private sealed class Transition(string sceneName, long serial, TransitionKind kind, float startTime)
    {
        public string SceneName => sceneName;

        public long Serial => serial;

        public TransitionKind Kind => kind;

        public float StartTime => startTime;

        /// <summary>Whether the destination is loaded.</summary>
        public bool HasArrived { get; set; }

        public bool HasEnded { get; set; }

        /// <summary>Whether a later transition is replacing all scenes, so that this one's destination must not come too.</summary>
        public bool IsOvertaken => _newestWithLoadingScreen?.Serial > serial;

        public void LogTiming(string text) => Log.Information($"[STARTUP_TIMING] Scene transition #{serial} {text}");
    }
}

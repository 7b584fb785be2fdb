using Ironwake.Data;
using Ironwake.Engine;
using Ironwake.Integrations.Discord;
using Ironwake.PostBattleScreen;
using Ironwake.PvP;
using Ironwake.UI.Loading;
using Ironwake.Utils;
using Ironwake.Utils.Fetchers.Cache;

namespace Ironwake.Scenes;

/// <summary>
/// Carries the game from one scene to the next. The loading screen covers the change until the destination's god calls
/// <see cref="SceneLoaded"/>; a few destinations open over the menus without it.
/// </summary>
public static partial class SceneNavigator
{
    // The scenes that have reported since the newest transition began.
    private static readonly HashSet<string> _loadedScenes = [];
    private static long _sceneTransitionSerial;
    private static Transition? _newest;
    private static Transition? _newestWithLoadingScreen;

    /// <summary>What the next loading screen says; nothing for its starting text.</summary>
    public static string? LoadingScreenHint { get; private set; }

    /// <summary>The scene that was asked for last, until it is ready or has been given up.</summary>
    public static string? Destination =>
        _newest is { HasEnded: false } transition && !_loadedScenes.Contains(transition.SceneName) ? transition.SceneName : null;

    /// <summary>Whether a loading screen is taking the place of all scenes, or the scene behind it is still to load.</summary>
    public static bool IsReplacingScenes => _newestWithLoadingScreen is { HasEnded: false, HasArrived: false };

    private static SceneDirector Scenes => GameHost.Current.Scenes;

    private static float Now => GameHost.Current.Clock.RealTime;

    /// <summary>
    /// Begins the change and returns at once. Asking again for the scene that is on its way changes nothing; asking for
    /// another one overtakes it.
    /// </summary>
    public static void GoToScene(string sceneName, bool stopMusic)
    {
        if (sceneName == Destination)
            return;

        string from = Scenes.Active.Name;
        LogLoadingStatus($"Scene change requested: {from} -> {sceneName}");
        bool showsHint = from != SceneNames.LANDING_SCENE && !ApplicationModel.IsTutorial;
        if (!showsHint)
            LogLoadingStatus("Preparing landing sequence...");
        LoadingScreenHint = showsHint ? HintProvider.GetHint() : null;

        if (stopMusic)
            LandingSceneGod.MusicPlayer?.Stop();

        _newest = new Transition(sceneName, ++_sceneTransitionSerial, KindOf(sceneName), Now);
        if (_newest.Kind == TransitionKind.LoadingScreen)
            _newestWithLoadingScreen = _newest;
        RunAsync(_newest).Forget($"Going to {sceneName}");
    }

    /// <summary>A scene's god calls this when its start-up has finished. The loading screen goes at once.</summary>
    public static void SceneLoaded(string sceneName)
    {
        _loadedScenes.Add(sceneName);
        Log.Information($"[ScreensSceneFlow] SceneLoaded callback received scene={sceneName} t={Now:F3}");
        LogLoadingStatus($"Scene ready callback received: {sceneName}");
        Log.Information($"[STARTUP_TIMING] SceneLoaded callback received for '{sceneName}' at t={Now:F2}s");
        if (sceneName == SceneNames.SCREENS_SCENE)
            LandingSceneGod.Instance?.TeardownTransitionSpinner();

        if (IsPvPInitializer(sceneName) || LoadingScreenController.Instance is not { } loadingScreen)
            return;

        Log.Information($"PVP: SceneNavigator - SceneLoaded('{sceneName}') clearing loading screen fallback.");
        loadingScreen.Destroy();
    }

    /// <summary>Runs a god's start-up. If that fails, the player is told and brought to the menus instead of being left to wait.</summary>
    public static async Task WatchStartUp(string sceneName, Task startUp)
    {
        try
        {
            await startUp;
        }
        catch (Exception) when (sceneName == Destination)
        {
            _newest!.HasEnded = true;
            Recover(_newest);
            throw;
        }
    }

    public static void LogLoadingStatus(string message) => LoadingScreenController.Instance?.LogToScreen(message);

    /// <summary>Begins to load what the menus need first. Whoever returns to them calls this just before.</summary>
    public static void StartScreensCatalogPrewarm(string reason) =>
        StartScreensCatalogPrewarmAsync(reason).Forget("Prewarming the menus");

    public static async Task<Scene> LoadSceneAsync(string sceneName, SceneLoadMode mode)
    {
        float start = Now;
        LogLoadingStatus($"Starting load for {sceneName}...");
        Task<Scene> load = Scenes.LoadAsync(sceneName, mode);
        Log.Information($"[ScreensSceneFlow] Async load op=op_{load.GetHashCode()} started scene={sceneName} mode={mode} t={start:F3}");

        Scene scene = await load;
        Log.Information(
            $"[ScreensSceneFlow] Scene load completed scene={sceneName} t={Now:F3} elapsedTotal={Now - start:F3} "
            + $"managed={GC.GetTotalMemory(forceFullCollection: false) / 1024}KB");
        LogLoadingStatus($"Finished loading: {sceneName}");
        return scene;
    }

    /// <summary>Forgets all that earlier scenes have left for later ones, because a new host begins anew.</summary>
    public static void Reset()
    {
        _loadedScenes.Clear();
        _sceneTransitionSerial = 0;
        _newest = null;
        _newestWithLoadingScreen = null;
        LoadingScreenHint = null;
        ApplicationModel.Initialise();
        BattleReckoning.Last = null;
        LaunchBootstrapRunner.Reset();
        ScreensSceneGod.ForgetWishes();
        DiscordLinkClient.Reset();
        MatchmakingScreenController.ForgetWord();
    }

    private static async Task StartScreensCatalogPrewarmAsync(string reason)
    {
        try
        {
            await PrefabCache.CreatePrefabCacheAsync();
        }
        catch (Exception exception)
        {
            Log.Warning($"[SceneNavigator] PrefabCache prewarm failed ({reason}): {exception.Message}");
        }
    }

    private static bool IsPvPInitializer(string sceneName) =>
        sceneName is SceneNames.PvP_INITIALIZE_SCENE or SceneNames.PRIVATE_PVP_INITIALIZER_SCENE;

    private static TransitionKind KindOf(string sceneName) => sceneName switch
    {
        SceneNames.LOADOUT_SCENE or SceneNames.MAP_SCENE => TransitionKind.Overlay,
        SceneNames.STAGE_INTERSTITIAL_SCENE when Scenes.FindLoaded(SceneNames.SCREENS_SCENE) is not null => TransitionKind.Overlay,
        _ => IsPvPInitializer(sceneName) ? TransitionKind.SelfManaged : TransitionKind.LoadingScreen,
    };
}

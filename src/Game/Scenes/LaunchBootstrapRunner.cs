/*
 * Warms up templates, the loadout's scene and shaders one after another, reporting each stage to
 * the loading screen. RunBeforeScreensSceneAsync clears the shared static state first, then sets a
 * flag as each stage ends, so other code can read how far the run came. PauseBackgroundIo cancels
 * the token that Reset drops and each run creates anew.
 */
using Ironwake.Engine;
using Ironwake.Utils;
using Ironwake.Utils.Fetchers.Cache;
using Ironwake.Utils.Localisation;

namespace Ironwake.Scenes;

/// <summary>Loads what the menus and the first battle need while the first loading screen is up.</summary>
public static class LaunchBootstrapRunner
{
    public const string ShaderCollectionAddress = "ShaderWarmup/LoadoutBattle";

    private static CancellationTokenSource? _ioBudgetCts;

    public static bool DidComplete { get; private set; }

    public static bool ScreensWarm { get; private set; }

    public static bool BattleWarm { get; private set; }

    /// <summary>Whether the last run left the loadout's scene loaded and hidden. The next loading screen unloads it.</summary>
    public static bool LoadoutScenePreloaded { get; private set; }

    /// <summary>Cancelled when a battle is entered, for loading that should then make way.</summary>
    public static CancellationToken IoBudgetToken => _ioBudgetCts?.Token ?? CancellationToken.None;

    public static async Task RunBeforeScreensSceneAsync()
    {
        Reset();
        // Must follow Reset, which would dispose of it again. Until a run gets here, IoBudgetToken
        // is CancellationToken.None, which can't be cancelled.
        _ioBudgetCts = new CancellationTokenSource();
        float start = GameHost.Current.Clock.RealTime;

        ReportStage("Hub", "Loading/Captain");
        await PrefabCache.CreatePrefabCacheAsync();

        ReportStage("Screens", "Loading/Ships");
        PrefabCache.StartRemainingStages();
        await PrefabCache.EnsureAllStagesCompleteAsync();
        // Read from the cache rather than set to true, so it tells what the cache itself reports
        // once its stages have been awaited.
        ScreensWarm = PrefabCache.IsNavigationReady;

        ReportStage("Battle", "Loading/Battle");
        await PrefabCache.EnsureBattleReadyAsync();
        BattleWarm = PrefabCache.IsBattleReady;

        ReportStage("LoadoutScene", "Loading/Loadout");
        await PreloadLoadoutSceneInactiveAsync();
        LoadoutScenePreloaded = true;

        SceneNavigator.LogLoadingStatus("Warming shaders...");
        await WarmupShadersAsync();

        // Reached only if no awaited stage threw. After an exception it stays false, and
        // OverlayScenes then warms the templates itself. Failed shaders don't prevent it, because
        // WarmupShadersAsync catches its own exceptions.
        DidComplete = true;
        PrefabCache.ReportProgress("Bootstrap", 1, Text("Loading/Ready"));
        Log.Information(
            $"[LaunchBootstrap] Complete in {GameHost.Current.Clock.RealTime - start:F2}s "
            + $"(screens={ScreensWarm}, battle={BattleWarm}, loadoutScene={LoadoutScenePreloaded})");
    }

    public static void PauseBackgroundIo(string reason)
    {
        try
        {
            // Cancel runs the callbacks registered on the token, and what they throw ends up in
            // the catch below. Before the first run there is no source, and only the progress is
            // reported.
            _ioBudgetCts?.Cancel();
            PrefabCache.ReportProgress("IoBudget", 1, string.Format(Text("Loading/Paused"), reason));
        }
        catch (Exception exception)
        {
            Log.Warning($"[LaunchBootstrap] PauseBackgroundIo: {exception.Message}");
        }
    }

    internal static void Reset()
    {
        _ioBudgetCts?.Dispose();
        _ioBudgetCts = null;
        DidComplete = false;
        ScreensWarm = false;
        BattleWarm = false;
        LoadoutScenePreloaded = false;
    }

    private static async Task PreloadLoadoutSceneInactiveAsync()
    {
        await Task.Yield();
        SceneDirector scenes = GameHost.Current.Scenes;
        // A scene that is already loaded is merely hidden, since loading it again would make a
        // second one. One that isn't registered is passed over without an error.
        if (scenes.FindLoaded(SceneNames.LOADOUT_SCENE) is { } loadout)
            loadout.IsVisible = false;
        else if (scenes.IsRegistered(SceneNames.LOADOUT_SCENE))
            await scenes.LoadAsync(SceneNames.LOADOUT_SCENE, SceneLoadMode.Hidden);
    }

    private static async Task WarmupShadersAsync()
    {
        try
        {
            // The returned bool is ignored because the null check does its work: without a
            // collection nothing is warmed and the progress text says that shaders were skipped.
            GameHost.Current.Assets.TryLoad(ShaderCollectionAddress, out IShaderVariantCollection? shaders);
            shaders?.WarmUp();
            PrefabCache.ReportProgress("Shaders", 1, Text(shaders is null ? "Loading/ShadersSkipped" : "Loading/ShadersWarmed"));
        }
        catch (Exception exception)
        {
            Log.Warning($"[LaunchBootstrap] Shader warmup failed (non-fatal): {exception.Message}");
        }

        await Task.Yield();
    }

    /// <summary>
    /// Reports progress 0 as the stage begins. The same message goes to the navigator's status and
    /// to the cache's progress, so both must be told together.
    /// </summary>
    private static void ReportStage(string stage, string messageKey)
    {
        string message = Text(messageKey);
        SceneNavigator.LogLoadingStatus(message);
        PrefabCache.ReportProgress(stage, 0, message);
    }

    private static string Text(string key) => LocTableCache.CommonTable.GetString(key);
}

/// <summary>Shaders that a platform can compile before they are needed. There are none without a window.</summary>
public interface IShaderVariantCollection
{
    void WarmUp();
}

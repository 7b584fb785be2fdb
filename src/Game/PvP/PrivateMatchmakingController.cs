using Ironwake.Engine;
using Ironwake.Online;
using Ironwake.UI;
using Ironwake.UI.ScreensScene.BattleHubScreen;
using Ironwake.UI.Sound;
using Ironwake.Utils.Fetchers.Cache;

namespace Ironwake.PvP;

/// <summary>The screen of a private match. Its panel does the lobby's work; it prepares the session and the battle meanwhile.</summary>
public sealed class PrivateMatchmakingController : MatchScreen
{
    public static PrivateMatchmakingController? Instance => MatchmakingScreens.Private as PrivateMatchmakingController;

    public required PrivateMatchmakingPanel Panel { get; init; }

    public required CanvasGroupButton BackButton { get; init; }

    /// <summary>The players' plates, which take the panel's place when both are there.</summary>
    public required SceneObject Plates { get; init; }

    /// <summary>The lobby has its two players, and the connection begins.</summary>
    public void OnGameStarted() => SetGameStarted(true);

    protected override void OnFirstFrame()
    {
        Log.Information("PVP: PrivateMatchmakingController.Start");
        if (Instance is not null)
        {
            Log.Warning("Duplicate PrivateMatchmakingController detected");
            SceneObject.Destroy();
            return;
        }

        MatchmakingScreens.Private = this;
        ArenaSelectPanelScreenController.PrivateMatch = true;
        Open(ArenaSelectPanelScreenController.CurrentArenaIndex);
        BackButton.Initialise(LeavingSounds, Cancel);
        Panel.Initialise(InterfaceSounds.Of(this));
        Log.Information("PVP: PrivateMatchmakingPanel initialized - UI READY FOR INTERACTION");

        PreloadBattleAsync().Forget("Loading the battle ahead");
        ShowLatencyAsync().Forget("PrivateMatchmakingController.Start failed");
    }

    protected override void SetGameStarted(bool isStarted)
    {
        base.SetGameStarted(isStarted);
        BackButton.SceneObject.IsActive = !isStarted;
        Plates.IsActive = isStarted;
    }

    /// <summary>Only what the battle is made of: its scene would begin to run behind the menus.</summary>
    private static async Task PreloadBattleAsync()
    {
        Log.Information("PVP: Pre-loading PvPBattleScene...");
        await PrefabCache.EnsureBattleReadyAsync();
        Log.Information("PVP: PvPBattleScene pre-loaded successfully");
    }

    private async Task ShowLatencyAsync()
    {
        Log.Information("PVP: Starting latency check (async)");
        List<RegionResult> regions = await (ArenaSelectPanelScreenController.LatencyCheck = ArenaSelectPanelScreenController.FetchLatencyByRegion());
        if (regions is not [var nearest, ..])
            Log.Warning("Latency check failed, defaulting to HIGH");
        else if (this.Exists())
            ConnectionQuality = PvPBootManager.GradeLatency(nearest.AverageLatencyMs);
        Log.Information("PVP: PrivateMatchmakingController initialization COMPLETE - lobby fully ready");
    }
}

using Ironwake.Data;
using Ironwake.Diagnostics;
using Ironwake.Engine;
using Ironwake.Utils.Localisation;

namespace Ironwake.Scenes;

// Quitting and pausing, the news, and the switches of unattended runs.
public sealed partial class ScreensSceneGod
{
    /// <summary>The switches of unattended runs are never on for a player.</summary>
    public static bool AutoQuitFromHome => false;

    public static bool AutoQuitAfterLoadoutFlow { get; internal set; }

    public static bool AutoPurchaseProbe => false;

    public static bool AutoPublicPvpQueue { get; internal set; }

    public static bool AutoPublicPvpGo { get; internal set; }

    public static bool AutoFullTimingFlow => AgentFullTimingFlow.IsEnabled;

    /// <summary>Shows news from the server once, and otherwise the notes on this version.</summary>
    public void ShowNewsPanel()
    {
        if (DataProvider.PendingNews is not { } news)
        {
            LocTable texts = LocTableCache.ScreensSceneTable;
            MessageBoxBig.ShowMessage(texts.GetString("UpdateTitle"), texts.GetString("UpdateDescription"));
            return;
        }

        // News that is closed without its button comes again with the next configuration.
        MessageBoxBig.ShowMessage(news.Title, news.Body, () =>
        {
            Game.LastSeenNewsId = news.Id;
            DataProvider.SaveGame();
        });
        DataProvider.PendingNews = null;
    }

    protected override void OnApplicationPause(bool isPaused)
    {
        Log.Information($"[CloudTrace:Lifecycle] OnApplicationPause({isPaused})");
        if (!isPaused)
            return;

        DataProvider.LogCloudTraceStats("on-app-pause-before-flush");
        DataProvider.FlushCloudSaveIfDirty().Forget("Flushing the cloud save");
    }

    private static async Task FlushBeforeQuitAsync()
    {
        try
        {
            DataProvider.SaveGame();
            if (await DataProvider.FlushCloudSaveIfDirty().SucceedsWithin(TimeSpan.FromMilliseconds(DataProvider.QuitFlushTimeoutMs)))
                Log.Information("[CloudTrace:Lifecycle] Quit flush completed");
            else
                Log.Warning($"[CloudTrace:Lifecycle] Quit flush hit {DataProvider.QuitFlushTimeoutMs}ms timeout — proceeding to quit anyway");
        }
        catch (Exception exception)
        {
            Log.Warning($"[CloudTrace:Lifecycle] Quit flush error: {exception.GetType().Name} - {exception.Message}");
        }

        DataProvider.LogCloudTraceStats("after-quit-flush");
    }

    private void HandleWantsToQuit(QuitRequest request)
    {
        Log.Information("[CloudTrace:Lifecycle] Application.wantsToQuit — deferring quit to flush cloud save");
        DataProvider.LogCloudTraceStats("on-wants-to-quit");
        request.WaitFor(FlushBeforeQuitAsync());
    }
}

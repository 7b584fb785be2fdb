using Ironwake.Data;
using Ironwake.Data.Cloud;
using Ironwake.Engine;
using Ironwake.Utils.Localisation;

namespace Ironwake.UI.ScreensScene.HomeScreen;

// Saving to the cloud and loading from it at the player's wish.
public sealed partial class HomeScreenController
{
    private bool _manualCloudRestoreInProgress;

    /// <summary>No layout has a button for this: the game saves by itself.</summary>
    public void CloudSave()
    {
        bool hasSaved = DataProvider.TrySaveGame();
        if (!hasSaved)
            Log.Error("[HomeScreen] Cloud save failed: the game could not be written");
        Tell(Text(hasSaved ? "UI/HomeScreen/Saved" : "TryAgain"));
    }

    public void OnCloudLoadButtonClicked()
    {
        if (!_manualCloudRestoreInProgress)
            ManualCloudRestoreFromCloudAsync().Forget("Loading from the cloud");
    }

    private static string Text(string key) => LocTableCache.ScreensSceneTable.GetString(key);

    private static string DescribeFailedRestore() => DataProvider.LastCloudLoadOutcome switch
    {
        CloudLoadOutcome.Invalid => WithDetail("UI/HomeScreen/CloudUnreadable", DataProvider.LastCloudLoadInvalidReason),
        CloudLoadOutcome.Error => Text("UI/HomeScreen/CloudUnreachable"),
        CloudLoadOutcome.NotFound => Text("UI/HomeScreen/CloudEmpty"),
        _ => Text("UI/HomeScreen/CloudNotNewer"),
    };

    private static string WithDetail(string key, string? detail) =>
        string.IsNullOrEmpty(detail) ? Text(key) : string.Format(Text($"{key}WithDetail"), detail);

    private async Task ManualCloudRestoreFromCloudAsync()
    {
        if (!_screensSceneGod.OnlineBootstrapSucceeded)
        {
            Tell(Text("UI/HomeScreen/CloudNeedsSignIn"));
            Log.Warning("[HomeScreen] Manual cloud restore skipped — online bootstrap not succeeded");
            return;
        }

        _manualCloudRestoreInProgress = true;
        _screensSceneGod.ProcessingPanel.IsActive = true;
        try
        {
            Tell(await DataProvider.TryManualCloudRestoreAsync() ? Text("UI/HomeScreen/CloudMerged") : DescribeFailedRestore());
        }
        catch (Exception exception)
        {
            Log.Error($"[HomeScreen] Manual cloud restore failed: {exception.Message}");
            Tell(Text("TryAgain"));
        }
        finally
        {
            _screensSceneGod.ProcessingPanel.IsActive = false;
            _manualCloudRestoreInProgress = false;
        }
    }

    private void Tell(string message)
    {
        if (this.Exists())
            _screensSceneGod.MessageBox.ShowMessage(message, autoHide: true);
    }
}

using Ironwake.Achievements;
using Ironwake.Data.Cloud;
using Ironwake.Data.Models;
using Ironwake.Engine;
using Ironwake.Online;

namespace Ironwake.Data;

// The three ways in which progress comes from the cloud. Each tells whether it merged something, and none fails.
internal sealed partial class CloudSync
{
    private bool _triedFreshResetCloudRecovery;

    /// <summary>The cloud record has changed the saved game, and screens show it anew. Gives the tag for their log lines.</summary>
    public event Action<string>? CloudMerged;

    /// <summary>Whether this player had no saved game here when the program started, until the cloud was asked for one.</summary>
    public bool IsFirstRunNoLocalSave { get; private set; } = saved.WasMissing;

    private CloudLoadOutcome LastCloudLoadOutcome => saved.Serializer.LastCloudLoadOutcome;

    /// <summary>
    /// Whether a server may still hold an older game for a player who seems to be new here. Until that is settled
    /// nothing is saved, so that the new game can't take the older one's place. Real progress is never held back.
    /// </summary>
    private bool IsBootCloudRecoveryPending =>
        OnlineServices.Current.IsReachable
        && (IsFirstRunNoLocalSave || !_triedFreshResetCloudRecovery)
        && LooksLikeFreshResetLocalSave(Game);

    /// <summary>At the start, on a device that had no saved game.</summary>
    public Task<bool> TryAutoCloudLoadForNewDevice() => Guarded("[CloudTrace:NewDevice]", async tag =>
    {
        Log.Information($"{tag} ENTRY IsFirstRunNoLocalSave={IsFirstRunNoLocalSave} signedIn={OnlineServices.IsSignedIn}");
        if (!IsFirstRunNoLocalSave)
            return Decline($"{tag} SKIP - local save exists (expected for returning users on this device)");
        if (!OnlineServices.IsSignedIn)
        {
            EndBootCloudRecovery();
            return Decline($"{tag} SKIP - not signed in");
        }

        Log.Information($"{tag} Checking cloud for prior save...");
        SaveGameModel? cloud = await LoadForRestore(tag, new RestoreLines(
            Meaningless: "Cloud blob deserialized but has no meaningful signal — treating as no-cloud-save",
            Error: "CloudLoad ERROR — preserving local, will retry next launch",
            Invalid: "CloudLoad INVALID — partial-corrupt blob rejected, preserving local",
            NotFound: "No cloud save found — truly new player"));
        EndBootCloudRecovery();
        if (cloud is null)
            return false;

        Log.Information($"{tag} Starting SmartMerge (mergeCount={_trace.Merges + 1})");
        Merge(cloud);
        Game.ClearNewItems();
        SaveLocallyOnly();
        Log.Information($"{tag} Restore OK — post-merge coins={Game.Coins} levels={Game.NumOfLevelsCompleted}");
        return Restored(tag, "after-new-device-restore");
    });

    /// <summary>At the start, once, for a saved game without any progress: its file may have been lost.</summary>
    public Task<bool> TryRecoverFromCloudIfLocalLooksFresh() => Guarded("[CloudTrace:Recover]", async tag =>
    {
        GameModel game = Game;
        Log.Information($"{tag} ENTRY triedAlready={_triedFreshResetCloudRecovery} IsFirstRunNoLocalSave={IsFirstRunNoLocalSave} "
            + $"signedIn={OnlineServices.IsSignedIn} looksFreshReset={LooksLikeFreshResetLocalSave(game)}");
        if (_triedFreshResetCloudRecovery)
            return Decline($"{tag} SKIP — already attempted this session");

        _triedFreshResetCloudRecovery = true;
        if (IsFirstRunNoLocalSave)
            return Decline($"{tag} SKIP — new-device path owns this case");
        if (!OnlineServices.IsSignedIn)
            return Decline($"{tag} SKIP — not signed in");
        if (!LooksLikeFreshResetLocalSave(game))
        {
            return Decline($"{tag} SKIP — local has real progress (levels={game.NumOfLevelsCompleted}, "
                + $"exos={game.PurchasedExos.Count}, lifetime={game.LifetimeDestructionScore})");
        }

        Log.Information($"{tag} Local save looks fresh-reset (possible post-EmergencyRecovery). Checking cloud...");
        SaveGameModel? cloud = await LoadForRestore(tag, new RestoreLines(
            Meaningless: "Cloud blob has no meaningful signal — nothing to restore",
            Error: "CloudLoad ERROR — will retry next launch",
            Invalid: "CloudLoad INVALID — partial-corrupt blob rejected, preserving local",
            NotFound: "No cloud save exists — local really is fresh"));
        if (cloud is null)
            return false;

        Log.Information($"{tag} Recovering from cloud — pre-merge local {DescribeProgress()}");
        Merge(cloud);
        SaveLocallyOnly();
        Log.Information($"{tag} Recovery complete — post-merge {DescribeProgress()}");
        return Restored(tag, "after-recover");
    });

    /// <summary>When the player asks for it. After a failure, <see cref="DataProvider.LastCloudLoadOutcome"/> tells why.</summary>
    public Task<bool> TryManualCloudRestoreAsync() => Guarded("[CloudTrace:Manual]", async tag =>
    {
        Log.Information($"{tag} ENTRY");
        if (!OnlineServices.IsSignedIn)
        {
            Log.Warning($"{tag} SKIP — not signed in");
            return false;
        }

        SaveGameModel? cloud = await LoadForRestore(tag, new RestoreLines(
            Meaningless: "Cloud blob has no meaningful signal — skip merge",
            Error: "CloudLoad ERROR",
            Invalid: "CloudLoad INVALID blob rejected",
            NotFound: "No cloud save for this account"));
        if (cloud is null)
            return false;

        Merge(cloud);
        Game.ClearNewItems();
        SaveLocallyOnly();
        return Restored(tag, "after-manual-cloud-restore");
    });

    /// <summary>From now on every save is written at once. The first upload is still compared with the cloud record.</summary>
    public void ReleaseBootCloudRecoveryDeferral()
    {
        if (IsFirstRunNoLocalSave)
            Log.Information("[CloudTrace:Boot] Releasing first-run deferral — cloud auto-restore did not merge");
        EndBootCloudRecovery();
    }

    private void EndBootCloudRecovery() => (IsFirstRunNoLocalSave, _triedFreshResetCloudRecovery) = (false, true);

    private bool LooksLikeFreshResetLocalSave(GameModel game) =>
        game is
        {
            NumOfLevelsCompleted: 0, NumOfSideQuestsCompleted: 0, LifetimeDestructionScore: 0,
            PurchasedExos.Count: <= 1, PurchasedVariants.Count: 0,
        };

    private string DescribeProgress() => $"coins={Game.Coins} credits={Game.Credits} levels={Game.NumOfLevelsCompleted}";

    private async Task<bool> Guarded(string tag, Func<string, Task<bool>> restore)
    {
        try
        {
            return await restore(tag);
        }
        catch (Exception exception)
        {
            Log.Error($"{tag} THREW {exception.GetType().Name}: {exception.Message}");
            return false;
        }
    }

    private bool Decline(string line)
    {
        Log.Information(line);
        return false;
    }

    private bool Restored(string tag, string traceTag)
    {
        LogCloudTraceStats(traceTag);
        RefreshUIAfterCloudMerge(tag);
        return true;
    }

    /// <summary>The cloud record, if it is worth merging.</summary>
    private async Task<SaveGameModel?> LoadForRestore(string tag, RestoreLines lines)
    {
        _trace.LoadAttempts++;
        if (await saved.Serializer.CloudLoad() is not { } cloud)
        {
            if (LastCloudLoadOutcome == CloudLoadOutcome.NotFound)
                Log.Information($"{tag} {lines.NotFound} (notFoundCount={++_trace.LoadsNotFound})");
            else
                Log.Warning($"{tag} {(LastCloudLoadOutcome == CloudLoadOutcome.Error ? lines.Error : lines.Invalid)} (errCount={++_trace.LoadErrors})");
            return null;
        }

        _trace.LoadSuccesses++;
        _trace.LastLoad = UtcNow;
        Log.Information($"{tag} CloudLoad OK: destruction={cloud.LifetimeDestructionScore} levels={cloud.LevelsCompleted?.Count ?? 0} "
            + $"coins={cloud.Coins} credits={cloud.Credits} cloudTs={cloud.LastSaveTimestamp} localTs={Game.LastSaveTimestamp}");
        if (cloud.LooksLikeValidCloudBlob())
            return cloud;

        Log.Warning($"{tag} {lines.Meaningless}");
        return null;
    }

    /// <remarks>The record holds no settings, so the device keeps its own.</remarks>
    private void Merge(SaveGameModel cloud)
    {
        _trace.Merges++;
        cloud.SmartMergeToGameModel(Game);
    }

    private void SaveLocallyOnly()
    {
        bool wasSuppressed = _suppressCloudSave;
        _suppressCloudSave = true;
        try
        {
            TrySaveGame();
        }
        finally
        {
            _suppressCloudSave = wasSuppressed;
        }
    }

    private void RefreshUIAfterCloudMerge(string tag)
    {
        AchievementService.Instance.CatchUpFromSave();
        try
        {
            CloudMerged?.Invoke(tag);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"{tag} UI refresh");
        }
    }

    /// <summary>How one way of restoring words what it found in place of a record.</summary>
    private sealed record RestoreLines(string Meaningless, string Error, string Invalid, string NotFound);
}

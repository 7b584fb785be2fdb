using Ironwake.Analytics;
using Ironwake.Data.Cloud;
using Ironwake.Data.Models;
using Ironwake.Engine;
using Ironwake.Integrations.Discord;
using Ironwake.Online;

namespace Ironwake.Data;

// Keeps the cloud record in step with the saved game. A change that can't go up now is remembered for the next flush.
public static partial class DataProvider
{
    /// <summary>How long a quit waits for <see cref="FlushCloudSaveIfDirty"/>.</summary>
    public const int QuitFlushTimeoutMs = 2000;

    private const float CloudSaveMinIntervalSeconds = 10;
    private const float ShortestDebounceInS = 0.05f;

    private static CloudTrace _trace = new();
    private static SemaphoreSlim _cloudWriteLock = new(1, 1);
    private static Task<bool> _activeCloudSave = Task.FromResult(false);
    private static float _lastCloudSaveTime;
    private static bool _skipNextDiscordAdopt;
    private static bool _cloudSaveDirty;
    private static bool _suppressCloudSave;
    private static int _saveDebounceVersion;

    /// <summary>Raised before an upload if the cloud may have brought a challenge, or the answer to one, into the saved game.</summary>
    public static event Action? ChallengeMayHaveCome;

    private static float RealTime => GameHost.Current.Clock.RealTime;

    private static DateTimeOffset UtcNow => GameHost.Current.TimeProvider.GetUtcNow();

    /// <summary>Uploads the game unless something speaks against it, and tells whether it went up.</summary>
    public static async Task<bool> BackgroundCloudSaveAsync()
    {
        bool adoptsDiscordLink = !_skipNextDiscordAdopt;
        _skipNextDiscordAdopt = false;
        if (FindReasonNotToUpload() is { } reason)
            return Skip(reason);

        Log.Information($"[CloudTrace:Bg] Acquiring upload lock (attempt #{_trace.UploadAttempts + 1})...");
        SemaphoreSlim writeLock = _cloudWriteLock;
        await writeLock.WaitAsync();
        try
        {
            if (_suppressCloudSave)
                return Skip($"suppressed (after lock acquire; count={++_trace.Suppressed})");
            if (IsBootCloudRecoveryPending)
                return Skip($"recovery pending (after lock acquire; count={++_trace.RecoveryPending})");
            return await UploadAsync(adoptsDiscordLink);
        }
        catch (Exception exception)
        {
            Log.Warning($"[CloudTrace:Bg] UPLOAD THREW {exception.GetType().Name}: {exception.Message} (totalFail={++_trace.UploadFailures})");
            return false;
        }
        finally
        {
            writeLock.Release();
        }

        static bool Skip(string why)
        {
            Log.Information($"[CloudTrace:Bg] SKIP {why}");
            return false;
        }
    }

    /// <summary>Saves, and uploads however recent the last upload was. Tells whether this game went up.</summary>
    public static Task<bool> SaveGameUploadNowAsync()
    {
        _skipNextDiscordAdopt = true;
        _lastCloudSaveTime = -CloudSaveMinIntervalSeconds;
        _activeCloudSave = Task.FromResult(false);
        SaveGame();
        return _activeCloudSave;
    }

    /// <summary>Saves after a while, unless another such request comes first.</summary>
    public static void RequestSaveGameDebounced(float delaySeconds) =>
        DebouncedSaveAsync(++_saveDebounceVersion, delaySeconds).Forget("Saving the game");

    /// <summary>For a pause or quit: uploads what the cloud lacks.</summary>
    public static async Task FlushCloudSaveIfDirty()
    {
        _trace.Flushes++;
        if (!_cloudSaveDirty)
        {
            Log.Information($"[CloudTrace:Flush] SKIP nothing dirty (flushCalls={_trace.Flushes})");
            LogCloudTraceStats("flush-skip");
            return;
        }

        // The program may end before the server has answered. A game that looks new is recovered at the next start too.
        if (IsBootCloudRecoveryPending)
            WriteGame();

        Log.Information($"[CloudTrace:Flush] FLUSHING dirty cloud save (flushCalls={_trace.Flushes})");
        _lastCloudSaveTime = -CloudSaveMinIntervalSeconds;
        await BackgroundCloudSaveAsync();
        LogCloudTraceStats("flush-done");
    }

    /// <summary>Keeps what an automated run does to the game off the server.</summary>
    public static void SuppressCloudSaveForAgentAutomation(string reason)
    {
        _cloudSaveDirty = false;
        _suppressCloudSave = true;
        Log.Information($"[CloudTrace:Agent] Cloud save suppressed for agent automation. reason={reason}");
    }

    /// <summary>Looks whether the pending link code was confirmed, and tells whether the account is linked now.</summary>
    public static async Task<bool> TryAdoptDiscordLinkFromCloudAsync()
    {
        if (!await AdoptDiscordLinkIfCloudHasOneAsync())
            return false;

        Serializer.SaveGame(GameModel);
        DiscordLinkStatus.RaiseLinked();
        return true;
    }

    /// <summary>Takes over a challenge that is open in the cloud record, and tells whether there was one.</summary>
    public static async Task<bool> TryFetchIncomingChallengeAsync() =>
        OnlineServices.IsSignedIn && await Serializer.CloudLoad() is { } cloud && cloud.TryApplyIncomingChallengeTo(GameModel);

    public static void LogCloudTraceStats(string tag)
    {
        IOnlineServices services = OnlineServices.Current;
        Log.Information($"[CloudTrace:Stats] @{tag} {_trace.Counts} | "
            + $"dirty={_cloudSaveDirty} suppress={_suppressCloudSave} triedRecover={_triedFreshResetCloudRecovery} | "
            + $"orbisInit={services.State == ServicesState.Initialised}, signedIn={OnlineServices.IsSignedIn} "
            + $"playerId={(OnlineServices.IsSignedIn ? services.SignIn.PlayerId ?? "null" : "n/a")} | {_trace.Times}");
    }

    private static void ResetUploads()
    {
        _trace = new CloudTrace();
        _cloudWriteLock = new SemaphoreSlim(1, 1);
        _activeCloudSave = Task.FromResult(false);
        _lastCloudSaveTime = -CloudSaveMinIntervalSeconds;
        _skipNextDiscordAdopt = _cloudSaveDirty = _suppressCloudSave = false;
        _saveDebounceVersion++;
    }

    private static string? FindReasonNotToUpload()
    {
        if (_suppressCloudSave)
            return $"suppressed (count={++_trace.Suppressed}) — a cloud-restore path is writing local only";
        if (IsBootCloudRecoveryPending)
        {
            return $"recovery pending — isFirstRun={IsFirstRunNoLocalSave} triedFreshReset={_triedFreshResetCloudRecovery} "
                + $"looksFreshReset={LooksLikeFreshResetLocalSave(GameModel)} (count={++_trace.RecoveryPending})";
        }

        float elapsed = RealTime - _lastCloudSaveTime;
        if (elapsed < CloudSaveMinIntervalSeconds)
        {
            _cloudSaveDirty = true;
            return $"throttled ({elapsed:F1}s < {CloudSaveMinIntervalSeconds}s, count={++_trace.Throttled}); dirty flag set for flush-on-pause";
        }

        if (OnlineServices.Current.State is not ServicesState.Initialised and var state)
            return $"Orbis not initialized (state={state}, count={++_trace.NotInitialised})";
        if (OnlineServices.IsSignedIn)
            return null;

        _cloudSaveDirty = true;
        return $"not-signed-in dirty flag set for flush-on-pause (count={++_trace.NotSignedIn})";
    }

    private static async Task<bool> UploadAsync(bool adoptsDiscordLink)
    {
        _lastCloudSaveTime = RealTime;
        Log.Information($"[CloudTrace:Bg] UPLOAD start attempt={++_trace.UploadAttempts} playerId={OnlineServices.Current.SignIn.PlayerId} "
            + $"coins={GameModel.Coins} levels={GameModel.NumOfLevelsCompleted} localTs={GameModel.LastSaveTimestamp}");

        // Set until the server confirms, so that a quit in the meantime waits.
        _cloudSaveDirty = true;

        // The upload replaces the whole record, and with it what another device or a challenger has left there meanwhile.
        if (!await CheckBeforeUploadAsync())
            return false;
        if (adoptsDiscordLink)
            await AdoptDiscordLinkIfCloudHasOneAsync();

        GameModel.Shares ??= new BalanceShares();
        long sequence = GameModel.SaveSequence;
        if (!await Serializer.CloudSave(GameModel))
        {
            Log.Warning($"[CloudTrace:Bg] UPLOAD FAIL (non-fatal) attempt={_trace.UploadAttempts} totalFail={++_trace.UploadFailures}; "
                + "dirty flag retained for flush-on-pause");
            return false;
        }

        _cloudSaveDirty = GameModel.SaveSequence != sequence;
        _trace.LastUpload = UtcNow;
        Log.Information($"[CloudTrace:Bg] UPLOAD OK attempt={_trace.UploadAttempts} totalSuccess={++_trace.UploadSuccesses}");
        return true;
    }

    /// <summary>Takes over what another device has left in the cloud, and tells whether it may be replaced now.</summary>
    private static async Task<bool> CheckBeforeUploadAsync()
    {
        (PreUploadDecision decision, SaveGameModel? cloud) = await Serializer.CloudPreUploadCheck(GameModel);
        Log.Information($"[CloudTrace:Bg] PRE-CHECK decision={decision} cloudScore={cloud?.LifetimeDestructionScore ?? 0} "
            + $"localScore={GameModel.LifetimeDestructionScore} cloudTs={cloud?.LastSaveTimestamp ?? 0} localTs={GameModel.LastSaveTimestamp}");
        if (_trace.UploadAttempts == 1 || decision != PreUploadDecision.Upload)
            FirebaseAnalyticsManager.Instance?.LogEvent($"cloud_precheck_{decision.ToString().ToLowerInvariant()}");
        if (decision == PreUploadDecision.Skip)
        {
            Log.Warning("[CloudTrace:Bg] PRE-CHECK Skip: upload deferred; dirty flag retained for next retry");
            return false;
        }

        if (decision == PreUploadDecision.MergeThenUpload)
        {
            Merge(cloud!);
            Log.Information($"[CloudTrace:Bg] PRE-CHECK MergeThenUpload: merged cloud into local, saving locally before upload (mergeCount={_trace.Merges})");
            SaveLocallyOnly();
            RefreshUIAfterCloudMerge("[CloudTrace:Bg]");
        }
        else
        {
            cloud?.TryApplyIncomingChallengeTo(GameModel);
        }

        ChallengeMayHaveCome?.Invoke();
        return true;
    }

    private static async Task DebouncedSaveAsync(int version, float delaySeconds)
    {
        await GameHost.Current.Delay(TimeSpan.FromSeconds(Math.Max(delaySeconds, ShortestDebounceInS)));
        if (version == _saveDebounceVersion)
            SaveGame();
    }

    /// <remarks>The companion service writes the link into the cloud record when the player has entered the code there.</remarks>
    private static async Task<bool> AdoptDiscordLinkIfCloudHasOneAsync()
    {
        GameModel game = GameModel;
        bool awaitsLink = string.IsNullOrEmpty(game.DiscordUsername)
            && !string.IsNullOrEmpty(game.PendingLinkCode)
            && UtcNow.ToUnixTimeSeconds() < game.LinkCodeExpiry;
        if (!awaitsLink || !OnlineServices.IsSignedIn || await Serializer.CloudLoad() is not { DiscordUsername: [_, ..] } cloud)
            return false;

        (game.DiscordUserId, game.DiscordUsername) = (cloud.DiscordUserId, cloud.DiscordUsername);
        (game.PendingLinkCode, game.LinkCodeExpiry) = (null, 0);
        Log.Information($"[DiscordLink] Adopted Discord username from cloud: {cloud.DiscordUsername}");
        return true;
    }
}

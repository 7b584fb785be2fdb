using Ironwake.Analytics;
using Ironwake.Data.Cloud;
using Ironwake.Data.Models;
using Ironwake.Engine;
using Ironwake.Integrations.Discord;
using Ironwake.Online;

namespace Ironwake.Data;

/// <summary>
/// Saves the game, and keeps its copy in the cloud in step. A change that can't go up now is remembered for the next flush.
/// </summary>
internal sealed partial class CloudSync(SavedGame saved)
{
    /// <summary>How long a quit waits for <see cref="FlushCloudSaveIfDirty"/>.</summary>
    public const int QuitFlushTimeoutMs = 2000;

    private const float CloudSaveMinIntervalSeconds = 10;
    private const float SecondsUntilNextTry = 10;
    private const float ShortestDebounceInS = 0.05f;

    private readonly CloudTrace _trace = new();
    private readonly SemaphoreSlim _cloudWriteLock = new(1, 1);
    private Task<bool> _activeCloudSave = Task.FromResult(false);
    private float _lastCloudSaveTime = -CloudSaveMinIntervalSeconds;
    private bool _skipNextDiscordAdopt;
    private bool _cloudSaveDirty;
    private bool _suppressCloudSave;
    private bool _preUploadCheckDone;
    private int _saveDebounceVersion;

    /// <summary>Raised before an upload if the cloud may have brought a challenge, or the answer to one, into the saved game.</summary>
    public event Action? ChallengeMayHaveCome;

    /// <summary>Raised each time that the saved game can't be written.</summary>
    public event Action? SaveFailed;

    private GameModel Game => saved.Game;

    private static float RealTime => GameHost.Current.Clock.RealTime;

    private static DateTimeOffset UtcNow => GameHost.Current.TimeProvider.GetUtcNow();

    /// <summary>
    /// Writes the game to its file, starts its upload, and tells whether the file was written. A disk that refuses doesn't
    /// stop the game: <see cref="SaveFailed"/> is raised, and the game tries again by itself.
    /// </summary>
    public bool TrySaveGame()
    {
        Log.Information($"[CloudTrace:SaveGame] call #{++_trace.SaveGameCalls} {DescribeProgress()} "
            + $"lastTs={Game.LastSaveTimestamp} dirty={_cloudSaveDirty} suppress={_suppressCloudSave}");
        if (IsBootCloudRecoveryPending)
        {
            _cloudSaveDirty = true;
            Log.Information($"[CloudTrace:SaveGame] DEFERRED call #{_trace.SaveGameCalls}: boot cloud recovery pending");
            return true;
        }

        try
        {
            saved.Write();
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Error($"[SaveGame] The game could not be written: {exception.Message}");
            RequestSaveGameDebounced(SecondsUntilNextTry);
            SaveFailed?.Invoke();
            return false;
        }

        _activeCloudSave = BackgroundCloudSaveAsync();
        return true;
    }

    /// <summary>The program starts its game anew: what still waits here must not save the former one.</summary>
    public void Retire() => _saveDebounceVersion++;

    public void LogStart() => Log.Information(
        $"[CloudTrace:Boot] DataProvider initialized. IsFirstRunNoLocalSave={IsFirstRunNoLocalSave}, "
        + $"localLevels={Game.NumOfLevelsCompleted}, localSideQuests={Game.NumOfSideQuestsCompleted}, "
        + $"localExos={Game.PurchasedExos.Count}, localCoins={Game.Coins}, localCredits={Game.Credits}, "
        + $"localLastSaveTs={Game.LastSaveTimestamp}, looksFreshReset={LooksLikeFreshResetLocalSave(Game)}");

    /// <summary>Uploads the game unless something speaks against it, and tells whether it went up.</summary>
    public async Task<bool> BackgroundCloudSaveAsync()
    {
        bool adoptsDiscordLink = !_skipNextDiscordAdopt;
        _skipNextDiscordAdopt = false;
        if (FindReasonNotToUpload() is { } reason)
            return Skip(reason);

        Log.Information($"[CloudTrace:Bg] Acquiring upload lock (attempt #{_trace.UploadAttempts + 1})...");
        await _cloudWriteLock.WaitAsync();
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
            _cloudWriteLock.Release();
        }

        static bool Skip(string why)
        {
            Log.Information($"[CloudTrace:Bg] SKIP {why}");
            return false;
        }
    }

    /// <summary>Saves, and uploads however recent the last upload was. Tells whether this game went up.</summary>
    public Task<bool> SaveGameUploadNowAsync()
    {
        _skipNextDiscordAdopt = true;
        _lastCloudSaveTime = -CloudSaveMinIntervalSeconds;
        _activeCloudSave = Task.FromResult(false);
        TrySaveGame();
        return _activeCloudSave;
    }

    /// <summary>Saves after a while, unless another such request comes first.</summary>
    public void RequestSaveGameDebounced(float delaySeconds) =>
        DebouncedSaveAsync(++_saveDebounceVersion, delaySeconds).Forget("Saving the game");

    /// <summary>For a pause or quit: uploads what the cloud lacks.</summary>
    public async Task FlushCloudSaveIfDirty()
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
            saved.Write();

        Log.Information($"[CloudTrace:Flush] FLUSHING dirty cloud save (flushCalls={_trace.Flushes})");
        _lastCloudSaveTime = -CloudSaveMinIntervalSeconds;
        await BackgroundCloudSaveAsync();
        LogCloudTraceStats("flush-done");
    }

    /// <summary>Keeps what an automated run does to the game off the server.</summary>
    public void SuppressCloudSaveForAgentAutomation(string reason)
    {
        _cloudSaveDirty = false;
        _suppressCloudSave = true;
        Log.Information($"[CloudTrace:Agent] Cloud save suppressed for agent automation. reason={reason}");
    }

    /// <summary>Looks whether the pending link code was confirmed, and tells whether the account is linked now.</summary>
    public async Task<bool> TryAdoptDiscordLinkFromCloudAsync()
    {
        if (!await AdoptDiscordLinkIfCloudHasOneAsync())
            return false;

        saved.Write();
        DiscordLinkStatus.RaiseLinked();
        return true;
    }

    /// <summary>Takes over a challenge that is open in the cloud record, and tells whether there was one.</summary>
    public async Task<bool> TryFetchIncomingChallengeAsync() =>
        OnlineServices.IsSignedIn && await saved.Serializer.CloudLoad() is { } cloud && cloud.TryApplyIncomingChallengeTo(Game);

    public void LogCloudTraceStats(string tag)
    {
        IOnlineServices services = OnlineServices.Current;
        Log.Information($"[CloudTrace:Stats] @{tag} {_trace.Counts} | "
            + $"dirty={_cloudSaveDirty} suppress={_suppressCloudSave} triedRecover={_triedFreshResetCloudRecovery} | "
            + $"orbisInit={services.State == ServicesState.Initialised}, signedIn={OnlineServices.IsSignedIn} "
            + $"playerId={(OnlineServices.IsSignedIn ? services.SignIn.PlayerId ?? "null" : "n/a")} | {_trace.Times}");
    }

    private string? FindReasonNotToUpload()
    {
        if (_suppressCloudSave)
            return $"suppressed (count={++_trace.Suppressed}) — a cloud-restore path is writing local only";
        if (IsBootCloudRecoveryPending)
        {
            return $"recovery pending — isFirstRun={IsFirstRunNoLocalSave} triedFreshReset={_triedFreshResetCloudRecovery} "
                + $"looksFreshReset={LooksLikeFreshResetLocalSave(Game)} (count={++_trace.RecoveryPending})";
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

    private async Task<bool> UploadAsync(bool adoptsDiscordLink)
    {
        _lastCloudSaveTime = RealTime;
        Log.Information($"[CloudTrace:Bg] UPLOAD start attempt={++_trace.UploadAttempts} playerId={OnlineServices.Current.SignIn.PlayerId} "
            + $"coins={Game.Coins} levels={Game.NumOfLevelsCompleted} localTs={Game.LastSaveTimestamp}");

        // Set until the server confirms, so that a quit in the meantime waits.
        _cloudSaveDirty = true;

        _preUploadCheckDone = _preUploadCheckDone || await CheckBeforeUploadAsync();
        if (!_preUploadCheckDone)
            return false;

        // The upload replaces the whole record, and with it a challenge that has come since the check.
        if (DiscordAppConfig.HasBot && await TryFetchIncomingChallengeAsync())
            ChallengeMayHaveCome?.Invoke();
        if (adoptsDiscordLink)
            await AdoptDiscordLinkIfCloudHasOneAsync();

        long sequence = Game.SaveSequence;
        if (!await saved.Serializer.CloudSave(Game))
        {
            Log.Warning($"[CloudTrace:Bg] UPLOAD FAIL (non-fatal) attempt={_trace.UploadAttempts} totalFail={++_trace.UploadFailures}; "
                + "dirty flag retained for flush-on-pause");
            return false;
        }

        _cloudSaveDirty = Game.SaveSequence != sequence;
        _trace.LastUpload = UtcNow;
        Log.Information($"[CloudTrace:Bg] UPLOAD OK attempt={_trace.UploadAttempts} totalSuccess={++_trace.UploadSuccesses}");
        return true;
    }

    /// <summary>Takes over what another device has left in the cloud, and tells whether it may be replaced now.</summary>
    private async Task<bool> CheckBeforeUploadAsync()
    {
        (PreUploadDecision decision, SaveGameModel? cloud) = await saved.Serializer.CloudPreUploadCheck(Game);
        Log.Information($"[CloudTrace:Bg] PRE-CHECK decision={decision} cloudScore={cloud?.LifetimeDestructionScore ?? 0} "
            + $"localScore={Game.LifetimeDestructionScore} cloudTs={cloud?.LastSaveTimestamp ?? 0} localTs={Game.LastSaveTimestamp}");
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
            cloud?.TryApplyIncomingChallengeTo(Game);
        }

        ChallengeMayHaveCome?.Invoke();
        return true;
    }

    private async Task DebouncedSaveAsync(int version, float delaySeconds)
    {
        await GameHost.Current.Delay(TimeSpan.FromSeconds(Math.Max(delaySeconds, ShortestDebounceInS)));
        if (version == _saveDebounceVersion)
            TrySaveGame();
    }

    /// <remarks>The companion service writes the link into the cloud record when the player has entered the code there.</remarks>
    private async Task<bool> AdoptDiscordLinkIfCloudHasOneAsync()
    {
        GameModel game = Game;
        bool awaitsLink = string.IsNullOrEmpty(game.DiscordUsername)
            && !string.IsNullOrEmpty(game.PendingLinkCode)
            && UtcNow.ToUnixTimeSeconds() < game.LinkCodeExpiry;
        if (!awaitsLink || !OnlineServices.IsSignedIn || await saved.Serializer.CloudLoad() is not { DiscordUsername: [_, ..] } cloud)
            return false;

        (game.DiscordUserId, game.DiscordUsername) = (cloud.DiscordUserId, cloud.DiscordUsername);
        (game.PendingLinkCode, game.LinkCodeExpiry) = (null, 0);
        Log.Information($"[DiscordLink] Adopted Discord username from cloud: {cloud.DiscordUsername}");
        return true;
    }
}

using System.Security.Cryptography;
using System.Text;
using Ironwake.Analytics;
using Ironwake.Data.Cloud;
using Ironwake.Data.Models;
using Ironwake.Engine;
using Ironwake.Online;

namespace Ironwake.Data;

// The saved game's copy on the server. Each call makes one request, and none fails.
public sealed partial class Serializer
{
    public const int CloudLoadTimeoutSeconds = 5;

    private const int CloudSaveTimeoutSeconds = 10;
    private const string CloudKey = "GameModel";
    private const string LegacyCloudKey = "SaveGameModel";

    public CloudLoadOutcome LastCloudLoadOutcome { get; private set; } = CloudLoadOutcome.NotFound;

    /// <summary>Tells this game's records from those of the player's other devices, also when its folder was copied there.</summary>
    private string Device => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes($"{Environment.MachineName} {_path}")))[..16];

    /// <summary>The rule by which the last load refused its record, if it did.</summary>
    public string? LastCloudLoadInvalidReason { get; private set; }

    public static string SerializeGameModel(SaveGameModel record) => CloudRecordFormat.Write(record);

    public static SaveGameModel? DeserializeGameModel(string text) => CloudRecordFormat.Read(text);

    public static PreUploadDecision DecidePreUploadAfterCloudLoad(CloudLoadOutcome outcome, SaveGameModel? cloud, GameModel local) =>
        outcome switch
        {
            CloudLoadOutcome.NotFound => PreUploadDecision.Upload,
            CloudLoadOutcome.Success => ScoreComparison.Decide(cloud, local),
            CloudLoadOutcome.Error or CloudLoadOutcome.Invalid => PreUploadDecision.Skip,
            _ => throw new ArgumentOutOfRangeException(nameof(outcome), outcome, null),
        };

    /// <summary>Uploads the game as it is now, and tells whether the server confirmed that.</summary>
    public async Task<bool> CloudSave(GameModel game)
    {
        Log.Information($"[CloudTrace:Serialize] CloudSave ENTRY coins={game.Coins} credits={game.Credits} "
            + $"levels={game.NumOfLevelsCompleted} localTs={game.LastSaveTimestamp}");
        IOnlineServices services = OnlineServices.Current;
        if (!OnlineServices.IsSignedIn)
        {
            Log.Warning(services.State == ServicesState.Initialised
                ? "CloudSave: User is not signed in - cannot save to cloud"
                : "CloudSave: Nimbus Services not initialized");
            return false;
        }

        try
        {
            Dictionary<string, string> values = new() { [CloudKey] = SerializeGameModel(new SaveGameModel(game) { Device = Device }) };
            if (await services.Save.Put(values).SucceedsWithin(TimeSpan.FromSeconds(CloudSaveTimeoutSeconds)))
            {
                Log.Information($"[Serializer] CloudSave: Successfully saved to cloud (PlayerId: {services.SignIn.PlayerId})");
                return true;
            }

            Log.Warning($"[Serializer] CloudSave: Timeout after {CloudSaveTimeoutSeconds}s - Orbis did not respond");
        }
        catch (RequestFailedException exception) when (exception.ErrorCode is ErrorCodes.Unreachable or ErrorCodes.Untrusted)
        {
            Log.Warning($"CloudSave Timeout occurred: {exception.Message}");
        }
        catch (RequestFailedException exception) when (exception.ErrorCode == ErrorCodes.Unauthorised)
        {
            Log.Error($"CloudSave Authentication Error: {exception.Message}");
        }
        catch (Exception exception)
        {
            Log.Error($"CloudSave Error: {exception.GetType().Name} - {exception.Message}");
        }

        return false;
    }

    /// <summary>The cloud record, if there is one that can be used. <see cref="LastCloudLoadOutcome"/> tells why not.</summary>
    public async Task<SaveGameModel?> CloudLoad()
    {
        Log.Information($"[CloudTrace:Serialize] CloudLoad ENTRY keys='{CloudKey}','{LegacyCloudKey}'");
        Conclude(CloudLoadOutcome.Error);
        try
        {
            Task<Dictionary<string, string>> load = OnlineServices.Current.Save.Load([CloudKey, LegacyCloudKey]);
            if (await load.SucceedsWithin(TimeSpan.FromSeconds(CloudLoadTimeoutSeconds)))
                return Classify(ChooseText(await load));
            Log.Warning($"[Serializer] CloudLoad: Timeout after {CloudLoadTimeoutSeconds}s - Orbis did not respond");
        }
        catch (RequestFailedException exception) when (exception.ErrorCode is ErrorCodes.Unreachable or ErrorCodes.Untrusted)
        {
            Log.Warning($"CloudLoad Timeout Occurred: {exception.Message}");
        }
        catch (Exception exception)
        {
            Log.Error($"CloudLoad Error: {exception}");
        }

        // Said again, since another load may have ended meanwhile: "not found" would let an upload through.
        return Conclude(CloudLoadOutcome.Error);
    }

    /// <summary>Looks at the cloud record, and decides whether the game may take its place.</summary>
    public async Task<(PreUploadDecision Decision, SaveGameModel? Record)> CloudPreUploadCheck(GameModel local)
    {
        Log.Information($"[CloudTrace:Serialize] CloudPreUploadCheck ENTRY localScore={local.LifetimeDestructionScore} localTs={local.LastSaveTimestamp}");
        SaveGameModel? cloud = await CloudLoad();
        PreUploadDecision decision = DecidePreUploadAfterCloudLoad(LastCloudLoadOutcome, cloud, local);
        if (decision == PreUploadDecision.Skip)
        {
            Log.Warning($"[CloudTrace:Serialize] CloudPreUploadCheck: CloudLoad {LastCloudLoadOutcome} "
                + "— skipping automatic upload to avoid clobbering existing cloud");
        }

        Log.Information($"[CloudTrace:Serialize] CloudPreUploadCheck decision={decision} cloudScore={cloud?.LifetimeDestructionScore ?? 0} "
            + $"localScore={local.LifetimeDestructionScore} cloudSeq={cloud?.SaveSequence ?? 0} localSeq={local.SaveSequence} "
            + $"cloudTs={cloud?.LastSaveTimestamp ?? 0} localTs={local.LastSaveTimestamp}");
        return (decision, cloud);
    }

    private static string? ChooseText(Dictionary<string, string> texts)
    {
        if (texts.GetValueOrDefault(CloudKey) is [_, ..] text)
            return text;
        if (texts.GetValueOrDefault(LegacyCloudKey) is not ([_, ..] and var legacy))
            return null;

        Log.Information($"[Serializer] CloudLoad: No '{CloudKey}' blob but found legacy '{LegacyCloudKey}' — using legacy blob");
        return legacy;
    }

    private SaveGameModel? Classify(string? text)
    {
        if (text is null)
        {
            Log.Information("[Serializer] CloudLoad: No cloud save found");
            return Conclude(CloudLoadOutcome.NotFound);
        }

        SaveGameModel? record = DeserializeGameModel(text);
        (bool isEmpty, bool isValid, string reason) = SaveGameModel.ValidateCloudSaveModel(record);
        if (isEmpty)
        {
            Log.Information("[CloudValidate] CloudLoad: blob is all-zero — treating as brand-new account (NotFound)");
            return Conclude(CloudLoadOutcome.NotFound);
        }

        if (record is null || !isValid)
        {
            Log.Warning($"[CloudValidate] CloudLoad: blob failed validation — reason={reason} ts={record?.LastSaveTimestamp} version={record?.SaveVersion}");
            FirebaseAnalyticsManager.Instance?.LogEvent($"cloud_invalid_{reason}");
            return Conclude(CloudLoadOutcome.Invalid, invalidReason: reason);
        }

        record.IsOwn = record.Device == Device;
        record.NormalizeAcceptedLegacyCloudMetadata();
        if (record.RepairedLegacyZeroTimestamp)
        {
            FirebaseAnalyticsManager.Instance?.LogEvent(record.IsLegacyCloudSaveVersion() ? "legacy_zero_ts_repaired" : "modern_zero_ts_repaired");
            Log.Information($"[CloudValidate] CloudLoad: accepted {reason} blob; synthesized ts={record.LastSaveTimestamp} version={record.SaveVersion}");
        }

        Log.Information($"[Serializer] CloudLoad: Retrieved cloud save (timestamp: {record.LastSaveTimestamp}, destruction: {record.LifetimeDestructionScore})");
        return Conclude(CloudLoadOutcome.Success, record);
    }

    private SaveGameModel? Conclude(CloudLoadOutcome outcome, SaveGameModel? record = null, string? invalidReason = null)
    {
        (LastCloudLoadOutcome, LastCloudLoadInvalidReason) = (outcome, invalidReason);
        return record;
    }
}

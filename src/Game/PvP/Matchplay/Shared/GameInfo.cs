using System.Text.Json.Serialization;
using Ironwake.Engine;
using Ironwake.Online;
using Ironwake.Utils;

namespace Ironwake.PvP.Matchplay.Shared;

/// <summary>The kind of match that a player asks a matchmaker for, or a dedicated server holds.</summary>
public sealed class GameInfo
{
    private const string CasualQueue = "casual-queue";
    private const string CompetitiveQueue = "competetive-queue";
    private const string MapKey = "Map";

    public Map Map { get; set; }

    public GameMode GameMode { get; set; }

    public GameQueue GameQueue { get; set; }

    public string? LobbyId { get; set; }

    [JsonPropertyName(nameof(MaxUsers))]
    public int MaxUsers { get; set; } = 2;

    [JsonIgnore]
    public string ToSceneName => ConvertToScene(Map);

    public static string ConvertToScene(Map map) => map == Map.NuclearDome || !Enum.IsDefined(map) ? SceneNames.PvP_BATTLE_SCENE : map.ToString();

    public static GameQueue ToGameQueue(string queueName)
    {
        if (queueName is not (CasualQueue or CompetitiveQueue))
            Log.Warning($"No QueuePreference that maps to  {queueName}");
        return queueName == CompetitiveQueue ? GameQueue.Competitive : GameQueue.Casual;
    }

    public string ToMultiplayQueue() => GameQueue == GameQueue.Competitive ? CompetitiveQueue : CasualQueue;

    public LobbyData GetDataForNimbusServices() => new() { [MapKey] = new DataEntry(ToSceneName, EntryVisibility.Public, LobbyField.String1) };

    public override string ToString() => $"GameInfo: \n- map:           {Map}\n- gameMode:      {GameMode}\n- gameQueue:     {GameQueue}\n";
}

/*
 * Describes a player and the match they want, in the form that a matchmaker and a dedicated server
 * get. MatchplayUser fills a UserData from the local game model. Its name and id change by
 * replacing that record, but the preferences change inside the one GameInfo that the record refers
 * to. GameInfo also turns maps into scene names and queues into queue names and back. Matchplayer
 * holds the name that a player's object carries over the network.
 */
using System.Text.Json.Serialization;
using Ironwake.Cruisers;
using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Network;
using Ironwake.Online;
using Ironwake.Utils;

namespace Ironwake.PvP.Matchplay.Shared;

/// <summary>What a player says of themselves to a dedicated server.</summary>
/// <param name="UserAuthId">The player id, by which the server keeps its books.</param>
/// <param name="NetworkId">0 until the server fills it in.</param>
/// <param name="Score">The lifetime destruction score.</param>
public sealed record UserData(
    string UserName, string UserAuthId, ulong NetworkId, HullType HullID, GameInfo UserGamePreferences, long Score, string CaptainPrefabName, int Bounty)
{
    /// <summary>
    /// Goes into the server's log, and leaves out the hull, the captain, the score and the bounty.
    /// </summary>
    public override string ToString() =>
        $"UserData: \n- User Name:                    {UserName}\n- User Auth Id:                 {UserAuthId}\n- User Game Preferences:        {UserGamePreferences}\n";
}

/// <summary>The kind of match that a player asks a matchmaker for, or a dedicated server holds.</summary>
public sealed class GameInfo
{
    private const string CasualQueue = "casual-queue";
    /// <summary>
    /// The exact text counts: ToMultiplayQueue gives it out and ToGameQueue compares with it.
    /// </summary>
    private const string CompetitiveQueue = "competetive-queue";
    private const string MapKey = "Map";

    public Map Map { get; set; }

    public GameMode GameMode { get; set; }

    public GameQueue GameQueue { get; set; }

    public string? LobbyId { get; set; }

    /// <summary>
    /// Fixes the name in the JSON, whatever naming policy the serializer has.
    /// </summary>
    [JsonPropertyName(nameof(MaxUsers))]
    public int MaxUsers { get; set; } = 2;

    [JsonIgnore]
    public string ToSceneName => ConvertToScene(Map);

    /// <summary>
    /// A map's scene has the name of its enum member, so renaming a member changes the scene asked
    /// for. NuclearDome and numbers without a member get the common battle scene.
    /// </summary>
    public static string ConvertToScene(Map map) => map == Map.NuclearDome || !Enum.IsDefined(map) ? SceneNames.PvP_BATTLE_SCENE : map.ToString();

    /// <summary>
    /// An unknown name, null included, is logged and counts as casual.
    /// </summary>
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

/// <summary>The player at this device, as a matchmaker and a dedicated server are told of them.</summary>
public sealed class MatchplayUser
{
    /// <summary>
    /// Takes a snapshot: later changes of the game model don't reach Data. Without a signed-in
    /// player the id is empty.
    /// </summary>
    public MatchplayUser()
    {
        GameModel game = DataProvider.GameModel;
        Data = new UserData(
            game.PlayerName, OnlineServices.Current.SignIn.PlayerId ?? "", NetworkId: 0, StaticPrefabKeys.Hulls.GetHullType(game.PlayerLoadout.Hull),
            new GameInfo { Map = (Map)game.GameMap }, game.LifetimeDestructionScore, game.PlayerLoadout.CurrentCaptain.PrefabName, game.Bounty);
    }

    public event Action<string>? OnNameChanged;

    public UserData Data { get; private set; }

    public string Name
    {
        get => Data.UserName;
        set
        {
            // Listeners hear of each assignment, even of the same name.
            Data = Data with { UserName = value };
            OnNameChanged?.Invoke(value);
        }
    }

    public string AuthId { get => Data.UserAuthId; set => Data = Data with { UserAuthId = value }; }

    /// <summary>
    /// Writes into the shared GameInfo. A copy of Data made using "with" is shallow, so it sees the
    /// change too.
    /// </summary>
    public Map MapPreferences { get => Data.UserGamePreferences.Map; set => Data.UserGamePreferences.Map = value; }

    public GameMode GameModePreferences { get => Data.UserGamePreferences.GameMode; set => Data.UserGamePreferences.GameMode = value; }

    public GameQueue QueuePreference { get => Data.UserGamePreferences.GameQueue; set => Data.UserGamePreferences.GameQueue = value; }

    public override string ToString() => $"MatchplayerUser: - {Data}\n";
}

/// <summary>A player's object on a dedicated server.</summary>
public sealed class Matchplayer : NetComponent
{
    public NetVar<NetworkString> PlayerName { get; } = new();

    protected override void RegisterNetwork(NetRegistry registry) => registry.Add(PlayerName);
}

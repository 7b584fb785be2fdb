using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Cruisers;
using Ironwake.Data.Models;
using Ironwake.Engine;
using Ironwake.Engine.Network;
using Ironwake.PostBattleScreen;
using Ironwake.PvP.Matchplay.Shared;
using Ironwake.Scenes.BattleScene;
using Ironwake.Targets.TargetProcessors;

namespace Ironwake.PvP.Matchplay;

/// <summary>
/// The record of an online match: where it is fought, by whom, who is ready and how it stands. The host makes it when
/// its session starts and alone writes it; it ends with the session's shutdown.
/// </summary>
public sealed class SynchedServerData : NetComponent
{
    public const string TemplateName = "SynchedServerData";

    private static SynchedServerData? _instance;
    private static bool _hasToldOfAbsence;

    private NetCall? _reportReady;
    private NetCall<(bool IsAvailable, ulong ObjectID, Team Team)>? _setChosenTarget;
    private bool _hasWarnedOfUnknownTarget;

    public event EventHandler? OnNetworkSpawned;

    /// <summary>The record of this device, if there is a match.</summary>
    public static SynchedServerData? Instance
    {
        get
        {
            if (!_instance.Exists())
                _instance = GameHost.Current.Scenes.Persistent.Find<SynchedServerData>();

            // Screens ask in every frame.
            if (_instance is null && !_hasToldOfAbsence)
                Log.Information("No ServerSingleton in scene, did you run this from the bootstrap scene?");
            _hasToldOfAbsence = _instance is null;
            return _instance;
        }
    }

    public NetVar<NetworkString> ServerID { get; } = new();

    /// <summary>Where they fight. What it costs and counts, each player's own choice says.</summary>
    public NetVar<Map> Map { get; } = new();

    public NetVar<GameMode> GameMode { get; } = new();

    public NetVar<GameQueue> GameQueue { get; } = new();

    /// <summary>The host, on the left.</summary>
    public MatchPlayerData PlayerA { get; } = new();

    /// <summary>The guest, on the right.</summary>
    public MatchPlayerData PlayerB { get; } = new();

    /// <summary>The player at the other device.</summary>
    public MatchPlayerData Opponent => GetTeam() == Team.LEFT ? PlayerB : PlayerA;

    public MatchFigures Left { get; } = new();

    public MatchFigures Right { get; } = new();

    /// <summary>On the host, who is told of a side's chosen target. The battle sets it.</summary>
    public Func<Team, ITargetConsumer>? ChosenTargetManagerOf { get; set; }

    /// <summary>This device's, kept because the session may be gone when a screen asks.</summary>
    private ulong LocalClientId { get; set; }

    public static void ClearInstance()
    {
        _instance = null;
        Log.Information("PVP: SynchedServerData.ClearInstance - static singleton cleared");
    }

    /// <summary>Makes and spawns the record of the session that this device has just started.</summary>
    public static SynchedServerData Create()
    {
        SceneObject record = GameHost.Current.Assets.Load<Template>(TemplateName).Instantiate();
        record.GetRequiredComponent<NetObject>().Spawn();
        return record.GetRequiredComponent<SynchedServerData>();
    }

    /// <summary>The side of the player at this device.</summary>
    public Team GetTeam() => LocalClientId == PlayerA.ClientNetworkId.Value ? Team.LEFT : Team.RIGHT;

    public MatchPlayerData GetPlayer(Team team) => team == Team.LEFT ? PlayerA : PlayerB;

    public bool AreBothPlayersReadyForBattle() => PlayerA.ReadyForBattle.Value && PlayerB.ReadyForBattle.Value;

    /// <summary>Saying it again is harmless.</summary>
    public void ReportLocalClientReadyForBattle()
    {
        if (IsSpawned)
            _reportReady!.Send();
        else
            Log.Warning("PVP: ReportLocalClientReadyForBattle skipped — SynchedServerData not spawned yet");
    }

    /// <param name="isAvailable">False clears the side's chosen target.</param>
    public void SetUserChosenTargetToServer(bool isAvailable, ulong objectID, Team team) => _setChosenTarget?.Send((isAvailable, objectID, team));

    /// <param name="counters">What the left player has destroyed.</param>
    public void CalculateScoresOfLeftPlayer(IReadOnlyDictionary<TargetType, DeadBuildableCounter> counters)
    {
        Log.Information("Calculate Left player score");
        Left.Calculate(counters);
    }

    /// <param name="counters">What the right player has destroyed.</param>
    public void CalculateScoresOfRightPlayer(IReadOnlyDictionary<TargetType, DeadBuildableCounter> counters)
    {
        Log.Information("Calculate Right player score");
        Right.Calculate(counters);
    }

    protected override void RegisterNetwork(NetRegistry registry)
    {
        registry.Add(ServerID, Map, GameMode, GameQueue);
        PlayerA.Register(registry);
        PlayerB.Register(registry);
        Left.Register(registry);
        Right.Register(registry);
        _reportReady = registry.ToHost(ReportClientReadyForBattleServerRpc);
        _setChosenTarget = registry.ToHost<(bool, ulong, Team)>(SetUserChosenTargetToServerRpc);
    }

    protected override void OnNetworkSpawn()
    {
        _instance = this;
        LocalClientId = NetSession.Current!.LocalClientId;
        if (IsHost)
            PlayerA.ReadyForBattle.Value = PlayerB.ReadyForBattle.Value = false;
        OnNetworkSpawned?.Invoke(this, EventArgs.Empty);
    }

    private void ReportClientReadyForBattleServerRpc(ulong sender)
    {
        (ulong a, ulong b) = (PlayerA.ClientNetworkId.Value, PlayerB.ClientNetworkId.Value);
        if (sender == a)
            MarkReady(PlayerA, Log.Information, $"PVP: playerA ready for battle (clientId={sender})");
        else if (sender == b)
            MarkReady(PlayerB, Log.Information, $"PVP: playerB ready for battle (clientId={sender})");
        else if (b == 0)
            MarkReady(PlayerB, Log.Warning, $"PVP: Ready signal mapped to playerB via fallback (clientId={sender}, A={a}, B unset)");
        else if (a == 0)
            MarkReady(PlayerA, Log.Warning, $"PVP: Ready signal mapped to playerA via fallback (clientId={sender}, B={b}, A unset)");
        else
            Log.Warning($"PVP: Ready signal from unknown clientId={sender}. Expected A={a}, B={b}");
    }

    /// <summary>Only the first time is logged, so that a flood of calls can't fill the log.</summary>
    private static void MarkReady(MatchPlayerData player, Action<string> log, string line)
    {
        if (!player.ReadyForBattle.Value)
            log(line);
        player.ReadyForBattle.Value = true;
    }

    /// <summary>Only once, for the same reason.</summary>
    private void WarnOfUnknownTarget(ulong objectID)
    {
        if (!_hasWarnedOfUnknownTarget)
            Log.Warning($"[SynchedServerData] SetUserChosenTarget: NetworkObject not found for objectID {objectID}");
        _hasWarnedOfUnknownTarget = true;
    }

    private void SetUserChosenTargetToServerRpc((bool IsAvailable, ulong ObjectID, Team Team) choice, ulong sender)
    {
        if (sender != GetPlayer(choice.Team).ClientNetworkId.Value || ChosenTargetManagerOf?.Invoke(choice.Team) is not { } manager)
            return;

        if (!choice.IsAvailable)
            manager.Target = null;
        else if (NetSession.Current!.Objects!.Find(choice.ObjectID) is not { } chosen)
            WarnOfUnknownTarget(choice.ObjectID);
        else if (((ITarget?)chosen.GetComponent<BuildingWrapper>()?.Buildable ?? chosen.GetComponent<Cruiser>()) is { } target)
            manager.Target = target;
    }
}

/// <summary>One player in the match record. All but the ready flag is written before the guest is let in.</summary>
public sealed class MatchPlayerData
{
    /// <summary>The number of a hull type.</summary>
    public NetVar<int> CruiserID { get; } = new() { CanBe = hull => PlayerChecks.IsHull((HullType)hull) };

    public NetVar<ulong> ClientNetworkId { get; } = new();

    public NetVar<NetworkString> Name { get; } = new() { CanBe = name => name.ToString() == PlayerChecks.CleanName(name) };

    /// <summary>The lifetime destruction score.</summary>
    public NetVar<long> Score { get; } = new() { CanBe = score => score is >= 0 and <= GameModel.MaxDestructionScore };

    public NetVar<NetworkString> CaptainPrefabName { get; } = new() { CanBe = name => name == default || PlayerChecks.IsCaptain(name) };

    public NetVar<float> Rating { get; } = new() { CanBe = rating => rating is >= 0 and <= GameModel.MaxBattleWinScore };

    public NetVar<int> Bodykit { get; } = new() { CanBe = PlayerChecks.IsBodykit };

    public NetVar<int> Bounty { get; } = new() { CanBe = bounty => bounty is >= 0 and <= GameModel.MaxBounty };

    public NetVar<bool> ReadyForBattle { get; } = new();

    internal void Register(NetRegistry registry) =>
        registry.Add(CruiserID, ClientNetworkId, Name, Score, CaptainPrefabName, Rating, Bodykit, Bounty, ReadyForBattle);
}

/// <summary>What one side has destroyed so far, in the match record.</summary>
public sealed class MatchFigures
{
    /// <summary>Days of fighting wouldn't destroy so much.</summary>
    public const long LargestFigure = 100_000_000;

    /// <summary>The order of <see cref="TotalDestroyed"/>.</summary>
    private static readonly TargetType[] Counted = [TargetType.Aircraft, TargetType.Ships, TargetType.Cruiser, TargetType.Buildings];

    private readonly NetVar<long>[] _totalDestroyed = Array.ConvertAll(Counted, _ => new NetVar<long>());

    public NetVar<float> LevelTimeInSeconds { get; } = new();

    public NetVar<long> AircraftVal { get; } = new();

    public NetVar<long> ShipsVal { get; } = new();

    public NetVar<long> CruiserVal { get; } = new();

    public NetVar<long> BuildingsVal { get; } = new();

    public NetVar<NetworkString> EnemyCruiserName { get; } = new();

    /// <summary>How many aircraft, ships, cruisers and buildings.</summary>
    public IReadOnlyList<NetVar<long>> TotalDestroyed => _totalDestroyed;

    public NetVar<long> DestructionScore { get; } = new();

    /// <summary>For a match that was broken off, and so has no prize. A guest takes no more from the host than can be true.</summary>
    public DestructionTally ToTallyWithoutCruiser(float timeInS)
    {
        long[] values = [AircraftVal.Value, ShipsVal.Value, 0, BuildingsVal.Value];
        return new DestructionTally([.. values.Select((value, i) => value == 0 ? (0, 0) : (Limit(_totalDestroyed[i].Value), Limit(value)))], timeInS);

        static long Limit(long figure) => Math.Clamp(figure, 0, LargestFigure);
    }

    internal void Register(NetRegistry registry) =>
        registry.Add([LevelTimeInSeconds, AircraftVal, ShipsVal, CruiserVal, BuildingsVal, EnemyCruiserName, .. _totalDestroyed, DestructionScore]);

    internal void Calculate(IReadOnlyDictionary<TargetType, DeadBuildableCounter> counters)
    {
        LevelTimeInSeconds.Value = counters[TargetType.PlayedTime].GetPlayedTime();
        AircraftVal.Value = counters[TargetType.Aircraft].GetTotalDamageInCredits();
        ShipsVal.Value = counters[TargetType.Ships].GetTotalDamageInCredits();
        CruiserVal.Value = counters[TargetType.Cruiser].GetTotalDamageInCredits();
        BuildingsVal.Value = counters[TargetType.Buildings].GetTotalDamageInCredits();
        for (int i = 0; i < Counted.Length; i++)
            _totalDestroyed[i].Value = counters[Counted[i]].GetTotalDestroyed();
        DestructionScore.Value = counters.Values.Sum(counter => counter.GetTotalDamageInCredits());
    }
}

/// <summary>A short text, such as a name: whole characters within <see cref="MaxBytes"/> of UTF-8.</summary>
public readonly record struct NetworkString : INetValue<NetworkString>
{
    public const int MaxBytes = 29;

    /// <summary>None for the empty text, so that it equals the default.</summary>
    private readonly string? _text;

    private NetworkString(string text) => _text = text.Length > 0 ? text : null;

    public static implicit operator NetworkString(string? text) => new(FixedText.Cut(text, MaxBytes));

    public static implicit operator string(NetworkString text) => text.ToString();

    public static NetworkString Read(NetReader reader) => new(reader.ReadText(MaxBytes));

    public void Write(NetWriter writer) => writer.WriteText(this);

    public override string ToString() => _text ?? "";
}

/// <summary>A player's side in an online battle. The host is player A on the left, the guest player B on the right.</summary>
public enum Team
{
    LEFT = 0,
    RIGHT = 1,
}

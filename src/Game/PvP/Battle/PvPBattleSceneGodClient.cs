using Ironwake.Buildables;
using Ironwake.Cruisers;
using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Network;
using Ironwake.PvP.Matchplay;
using Ironwake.PvP.Replication;
using Ironwake.Scenes.BattleScene;
using Ironwake.Targets.TargetTrackers;
using Ironwake.UI.Cameras;
using Ironwake.Utils.BattleScene;
using Ironwake.Utils.Fetchers;
using Ironwake.Utils.Fetchers.Cache;

namespace Ironwake.PvP.Battle;

/// <summary>
/// Sets up an online battle, on the host and on the guest. Both make the same cruisers from the match record; the guest
/// does so first, and its loadout tells the host that it can follow.
/// </summary>
public sealed partial class PvPBattleSceneGodClient : BattleGod
{
    private SynchedServerData _record = null!;
    private PvPBattleHelper _helper = null!;
    private PvPPrefabFactory? _replication;
    private CruiserDeathManager? _cruiserDeathManager;

    /// <summary>The god of the online battle, while its scene stands.</summary>
    public static PvPBattleSceneGodClient? Instance { get => field.Exists() ? field : null; private set; }

    public required PvPOrders Orders { get; init; }

    public required PvPShells Shells { get; init; }

    /// <summary>The side of the player at this device.</summary>
    public Team Team { get; private set; }

    private bool IsHost => Team == Team.LEFT;

    protected override void OnCreated() => Instance = this;

    protected override void OnFirstFrame() => StartUpAsync().Forget("Starting the online battle");

    protected override void OnGone()
    {
        base.OnGone();
        _replication?.DisposeManagedState();
        _cruiserDeathManager?.Cleanup();
    }

    private Task StartUpAsync() => RunAsync(
    [
        new(PrepareScene),
        new(WaitForGuestAsync),
        new(Prepare),
        new(LoadTemplatesAsync),
        new(MeetOpponentAsync),
        new(OpenAccounts),
        new(CreateCruisersAndCamera),
        new(SetUpHud),
        new(MatchScreen.StopAllMatchmakingAudio),
        new(StartMusicAsync),
        new(StartAnnouncements),
        new(StartSeaAndWind),
        new(ShowBackdropAsync),
        new(ListenToKeys),
        new(WatchForTheEnd),
        new(ReportReady),
    ]);

    /// <summary>A host may load the scene before its guest is let in, and only then does the record say who fights.</summary>
    private Task WaitForGuestAsync() => WaitUntilAsync(() => NumOfClients > 1);

    private void Prepare()
    {
        _record = SynchedServerData.Instance ?? throw new InvalidOperationException("There is no match record.");
        ApplicationModel.Mode = GameMode.PvP_1VS1;
        Team = _record.GetTeam();
        Role = new BattleRole(IsHost ? Faction.Blues : Faction.Reds, Commander.Remote, IsSimulating: IsHost) { Rules = BattleRules.Online };
        SceneHelper = _helper = new PvPBattleHelper(Components.Deferrer, _record);

        PvPLevel level = _helper.GetPvPLevel();
        Setting = new BattleSetting(
            level.Num,
            BattleId: "",
            CaptainOf(_record.Opponent),
            level.MusicKeys,
            level.SkyMaterialName,
            level.Background,
            HasSequencer: false,
            HasCustomDialogue: false);
        StartRoutine(WaitForBothPlayers());
    }

    /// <summary>The first captain for a name that the catalogue doesn't know.</summary>
    private static CaptainExoKey CaptainOf(MatchPlayerData player) =>
        StaticPrefabKeys.CaptainExos.GetCaptainExoKey(StaticData.GetCaptainIdFromExoKey(new CaptainExoKey(player.CaptainPrefabName.Value)));

    private async Task LoadTemplatesAsync()
    {
        await PrefabCache.EnsureBattleEntryReadyAsync(DataProvider.GameModel.PlayerLoadout);
        await PrefabFactory.GetCruiserPrefabAsync(_helper.PlayerCruiser);
        await PrefabFactory.GetCruiserPrefabAsync(_helper.GetAiCruiserKey());
    }

    private async Task MeetOpponentAsync()
    {
        await WaitUntilAsync(() => Orders.IsSpawned && NetSession.Current!.ConnectedClients.Count > 1);
        if (IsHost && this.Exists())
            Orders.TellOpponent(_helper.GetPlayerLoadout());
        await WaitUntilAsync(() => Orders.OpponentsLoadout is not null && Orders.IsSpawned);
    }

    private async Task WaitUntilAsync(Func<bool> isTrue)
    {
        while (this.Exists() && !isTrue())
            await Task.Yield();
    }

    private void CreateCruisersAndCamera()
    {
        Loadout opponents = _helper.GetOpponentsLoadout(Orders.OpponentsLoadout!);
        IUserChosenTargetManager opponentsTargets = IsHost
            ? SceneObject.AddComponent<PvPBattleSceneGodServer>().PlayerBCruiserUserChosenTargetManager
            : new DummyUserChosenTargetManager();
        CreateCruisers(Orders, statistics: null)
            .InitialiseAICruiser(PlayerCruiser, EnemyCruiser, CameraComponents.CameraFocuser, opponentsTargets, opponents, remoteAnnouncer: Orders);

        _replication = IsHost ? new(PlayerCruiser, EnemyCruiser, Shells) : new(EnemyCruiser, PlayerCruiser, Shells);
        _replication.Begin();
        _cruiserDeathManager = new CruiserDeathManager(PlayerCruiser, EnemyCruiser);

        Orders.TakeCommand(PlayerCruiser, _helper.GetPlayerLoadout(), TargetHelper);
        if (IsHost)
            Orders.AcceptGuest(EnemyCruiser, opponents);
        else
            Orders.TellOpponent(_helper.GetPlayerLoadout());
    }
}

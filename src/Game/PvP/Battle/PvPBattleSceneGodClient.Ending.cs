using Ironwake.Buildables;
using Ironwake.Cruisers;
using Ironwake.Engine;
using Ironwake.Engine.Network;
using Ironwake.PostBattleScreen;
using Ironwake.PvP.Ending;
using Ironwake.PvP.Matchplay;
using Ironwake.UI.ScreensScene.BattleHubScreen;
using Ironwake.Utils.BattleScene;

namespace Ironwake.PvP.Battle;

// The arena's fee, and a battle that ends because a cruiser is lost or the player has had enough.
public sealed partial class PvPBattleSceneGodClient
{
    /// <summary>The player has gone from the match, though its scene stands a little longer.</summary>
    private bool _hasLeft;

    public required PvPBattleSceneGodTunnel Tunnel { get; init; }

    /// <summary>There is one once the opponent is there.</summary>
    public PvPBattleCompletionHandler CompletionHandler { get; private set; } = null!;

    protected override IBattleCompletionHandler Completion => CompletionHandler;

    protected override void OnEnabled()
    {
        MatchmakingExit.Leaving += WalkAway;
        GameHost.Current.QuitRequested += OnQuitRequested;
    }

    protected override void OnDisabled()
    {
        MatchmakingExit.Leaving -= WalkAway;
        GameHost.Current.QuitRequested -= OnQuitRequested;
    }

    /// <summary>The minute after which the battle costs the fee, and moves ratings, begins here.</summary>
    private void OpenAccounts()
    {
        MatchRanking ranking = MatchRanking.Of(_record, ArenaSelectPanelScreenController.PrivateMatch);
        Tunnel.BattleCompletionHandler = CompletionHandler = new(ranking, Components.RealTimeDeferrer, PlaySceneClosingVignette);
        CallAfter(PvPDestructionRecap.ShortBattleInS, CompletionHandler.ChargeFee);
    }

    private void WatchForTheEnd()
    {
        (Cruiser playerA, Cruiser playerB) = IsHost ? (PlayerCruiser, EnemyCruiser) : (EnemyCruiser, PlayerCruiser);
        PvPBattleSceneGodTunnel.PlayerACruiserType = playerA.HullType;
        PvPBattleSceneGodTunnel.PlayerBCruiserType = playerB.HullType;
        PvPBattleSceneGodTunnel.EnemyCruiserType = EnemyCruiser.HullType;
        _opponentsWork = new CompletedBuildables(EnemyCruiser);

        playerA.Destroyed += OnCruiserDestroyed;
        playerB.Destroyed += OnCruiserDestroyed;
        CompletionHandler.BattleCompleted += (_, _) => Wind.Stop();
        if (SceneObject.GetComponent<PvPBattleSceneGodServer>() is not { } server)
            return;

        _ = new PvPGameEndMonitor(playerA, playerB)
        {
            Tunnel = Tunnel,
            TallyOf = side => DestructionTally.Of(side == Team.LEFT ? server.DeadBuildablesLeft : server.DeadBuildablesRight),
            Deferrer = Components.Deferrer,
        };
    }

    private void OnCruiserDestroyed(object? sender, DestroyedEventArgs e)
    {
        CloseControls();
        CameraComponents.CruiserDeathCameraFocuser.FocusOnLosingCruiser((Cruiser)e.DestroyedTarget);
        Log.Information($"Left Destruction Score: {_record.Left.DestructionScore.Value} Right Destruction Score: {_record.Right.DestructionScore.Value}");
    }

    private void GiveUp()
    {
        CloseControls();
        CompletionHandler.CompleteBattle(message: "");
    }

    /// <summary>Closing the game or following a link out of it is giving up too, once the battle has begun.</summary>
    private void WalkAway()
    {
        _hasLeft = true;
        if (IsReady)
            CompletionHandler.TryBookDefeat();
        NetSession.Current?.Shutdown();
    }

    private void OnQuitRequested(QuitRequest request) => WalkAway();
}

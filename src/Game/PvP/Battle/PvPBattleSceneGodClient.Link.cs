using Ironwake.Buildables;
using Ironwake.Engine;
using Ironwake.Engine.Network;
using Ironwake.PvP.Ending;

namespace Ironwake.PvP.Battle;

// A battle that ends because the link does. Only a player whom the relay tells that the other has gone wins by it.
public sealed partial class PvPBattleSceneGodClient
{
    private const long DisconnectionScore = 1000;

    /// <summary>The time that the player is given to take the news in.</summary>
    private const float DisconnectionNoticeInS = 5;

    private CompletedBuildables _opponentsWork = null!;

    /// <summary>A host's scene may stand before its guest is there.</summary>
    private bool _hasSeenOpponent;

    /// <summary>When the two can't understand each other, each sees the other go. The host wins by that, so the guest can't.</summary>
    private static bool HasOpponentQuit => PvPBattleSceneGodTunnel.OpponentQuit && NetSession.Current is not { EndedInNonsense: true };

    private static string DisconnectionNotice => HasOpponentQuit ? MatchmakingMessages.EnemyLeft : MatchmakingMessages.NetworkError;

    protected override void OnFrame()
    {
        _hasSeenOpponent |= NumOfClients > 1;
        bool isLost = _hasSeenOpponent && NumOfClients < 2 || NetSession.Current is { WasCutOff: true };
        if (!isLost || WasLeftMatch)
            return;

        // An opponent who is lost while the battle loads may only have failed to load it, which costs nobody anything.
        if (!IsReady)
            MatchmakingExit.Leave(DisconnectionNotice);
        else if (!IsDecided)
            HandleDisconnection();
    }

    private void HandleDisconnection()
    {
        PvPBattleSceneGodTunnel.IsDisconnected = IsHost ? Disconnection.PlayerB : Disconnection.PlayerA;
        CloseControls();
        if (!IsStartedPvP)
        {
            CompletionHandler.CompleteBattle(DisconnectionNotice);
            return;
        }

        bool wasVictory = HasOpponentQuit && !PlayerCruiser.IsDestroyed;
        Log.Information(HasOpponentQuit ? "Opponent Quit" : "No-fault Disconnect");
        OnlineHud.MessageBox.ShowMessage(DisconnectionNotice, OnlineHud.MessageBox.HideMessage, autoHide: true);

        float timeInS = CompletionHandler.BattleTimeInS;
        PvPBattleSceneGodTunnel.Figures = wasVictory
            ? _opponentsWork.ToTally(timeInS)
            : (IsHost ? _record.Left : _record.Right).ToTallyWithoutCruiser(timeInS);
        CompletionHandler.CompleteBattle(wasVictory, DisconnectionScore, DisconnectionNoticeInS);

        // The host's battle runs on, and must not sink a cruiser that the results know nothing of.
        PlayerCruiser.MakeInvincible();
        if (wasVictory)
            ShowDisconnectedCruiserExplosion();
        else
            EnemyCruiser.MakeInvincible();
    }

    private void ShowDisconnectedCruiserExplosion()
    {
        foreach (Target lost in (Target[])[EnemyCruiser, .. EnemyCruiser.UnitMonitor.AliveUnits.OfType<Target>()])
            lost.ShowDestruction(wasShotDown: false);
    }
}

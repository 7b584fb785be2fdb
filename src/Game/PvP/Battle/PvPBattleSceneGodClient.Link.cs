using Ironwake.Buildables;
using Ironwake.Cruisers;
using Ironwake.Engine;
using Ironwake.Engine.Network;
using Ironwake.PostBattleScreen;
using Ironwake.PvP.Ending;
using Ironwake.Scenes.BattleScene;

namespace Ironwake.PvP.Battle;

// A battle that ends because the link does. Only a player whom the relay tells that the other has gone wins by it.
public sealed partial class PvPBattleSceneGodClient
{
    /// <summary>The time that the player is given to take the news in.</summary>
    private const float DisconnectionNoticeInS = 5;

    /// <summary>What either player's lifetime destruction grows by.</summary>
    private const long ScoreOfABrokenOffBattle = 1000;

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
        if (!isLost || _hasLeft)
            return;

        // An opponent who is lost while the battle loads may only have failed to load it, which costs nobody anything.
        if (!IsReady)
            MatchmakingExit.Leave(DisconnectionNotice);
        else if (!CompletionHandler.IsCompleted)
            HandleDisconnection();
    }

    private void HandleDisconnection()
    {
        PvPBattleSceneGodTunnel.IsDisconnected = IsHost ? Disconnection.PlayerB : Disconnection.PlayerA;
        CloseControls();
        if (!IsStartedPvP)
        {
            if (HasOpponentQuit)
                CompletionHandler.CallOff(DisconnectionNotice);
            else
                CompletionHandler.CompleteBattle(MatchmakingMessages.LostWithTheLink);
            return;
        }

        bool wasVictory = HasOpponentQuit;
        Log.Information(wasVictory ? "Opponent Quit" : "No-fault Disconnect");

        // The loser sees nothing else happen until the results come.
        OnlineHud.MessageBox.ShowMessage(
            wasVictory ? MatchmakingMessages.EnemyLeft : MatchmakingMessages.LostWithTheLink, OnlineHud.MessageBox.HideMessage, autoHide: wasVictory);

        float timeInS = CompletionHandler.BattleTimeInS;
        PvPBattleSceneGodTunnel.Figures = wasVictory
            ? _opponentsWork.ToTally(timeInS)
            : (IsHost ? _record.Left : _record.Right).ToTallyWithoutCruiser(timeInS);
        CompletionHandler.CompleteBattle(wasVictory, ScoreOfABrokenOffBattle, DisconnectionNoticeInS);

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

/// <summary>All that one side has completed. If its player leaves, the other is credited with that and with the cruiser.</summary>
public sealed class CompletedBuildables
{
    /// <summary>Online, all that is destroyed counts as on the hardest difficulty.</summary>
    private const float ValueMultiplier = 2;

    private readonly Dictionary<TargetType, DeadBuildableCounter> _counters = DestructionTally.Types.ToDictionary(type => type, _ => new DeadBuildableCounter());

    public CompletedBuildables(Cruiser cruiser)
    {
        Add(TargetType.Cruiser, cruiser.MaxHealth);
        cruiser.BuildingMonitor.BuildingCompleted += (_, e) => Add(e.CompletedBuilding);
        cruiser.UnitMonitor.UnitCompleted += (_, e) => Add(e.CompletedUnit);
    }

    public DestructionTally ToTally(float timeInS) =>
        new([.. DestructionTally.Types.Select(type => (_counters[type].GetTotalDestroyed(), _counters[type].GetTotalDamageInCredits()))], timeInS);

    private void Add(IBuildable buildable) => Add(buildable.TargetType, buildable.BuildTimeInS * buildable.NumOfDronesRequired);

    private void Add(TargetType type, float value) => _counters.GetValueOrDefault(type)?.AddDeadBuildable((int)(value * ValueMultiplier));
}

using Ironwake.Cruisers;
using Ironwake.PostBattleScreen;
using Ironwake.PvP.Matchplay;
using Ironwake.Utils.BattleScene;
using Ironwake.Utils.Threading;

namespace Ironwake.PvP.Ending;

/// <summary>On the host, turns the loss of a cruiser into the end of the battle for both.</summary>
public sealed class PvPGameEndMonitor
{
    /// <summary>The winner's buildings and units outlast the loser's by so much game time.</summary>
    private const float WinnersBuildablesStayInS = 5;

    private readonly Cruiser _playerACruiser;
    private readonly Cruiser _playerBCruiser;

    public PvPGameEndMonitor(Cruiser playerACruiser, Cruiser playerBCruiser)
    {
        (_playerACruiser, _playerBCruiser) = (playerACruiser, playerBCruiser);
        new CruiserDestroyedMonitor(playerACruiser, playerBCruiser).CruiserDestroyed += OnCruiserDestroyed;
    }

    public required PvPBattleSceneGodTunnel Tunnel { get; init; }

    /// <summary>What a side has destroyed so far.</summary>
    public required Func<Team, DestructionTally> TallyOf { get; init; }

    /// <summary>Waits in game time.</summary>
    public required IDeferrer Deferrer { get; init; }

    private void OnCruiserDestroyed(object? sender, CruiserDestroyedEventArgs e)
    {
        (Cruiser winner, Cruiser loser) = e.WasPlayerVictory ? (_playerACruiser, _playerBCruiser) : (_playerBCruiser, _playerACruiser);
        (DestructionTally left, DestructionTally right) = (TallyOf(Team.LEFT), TallyOf(Team.RIGHT));
        try
        {
            BattleFreeze.Apply(winner, loser);
            Deferrer.Defer(() => BattleFreeze.DestroyBuildables(winner), WinnersBuildablesStayInS);
        }
        finally
        {
            Tunnel.CompleteBattle(e.WasPlayerVictory, left, right);
        }
    }
}

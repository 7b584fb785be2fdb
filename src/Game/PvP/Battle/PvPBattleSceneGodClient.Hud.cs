using Ironwake.PvP.Matchplay;
using Ironwake.UI.BattleScene;

namespace Ironwake.PvP.Battle;

// What lies over the battle on the screen.
public sealed partial class PvPBattleSceneGodClient
{
    private static CaptainPresentation Present(MatchPlayerData player) => Present(player.Name.Value, CaptainOf(player));

    // PENDING(issue 22, verdict): heckles, a menu without retry, the captains' moods.
    private void SetUpHud()
    {
        BattleHudArgs args = CreateHudArgs(
            Present(_record.GetPlayer(Team)),
            Present(_record.Opponent),
            giveUp: retryLevel => CompletionHandler.CompleteBattle(wasVictory: false, retryLevel));
        Hud.Initialise(args with { CanChangeSpeed = false });
    }
}

using Ironwake.Utils.BattleScene;

namespace Ironwake.PvP.Battle;

/// <summary>Completes an online battle on this device.</summary>
// PENDING(issue 22, verdict): all of it.
public sealed class PvPBattleCompletionHandler : IBattleCompletionHandler
{
    public event EventHandler? BattleCompleted;

    public void CompleteBattle(bool wasVictory, bool retryLevel) => BattleCompleted?.Invoke(this, EventArgs.Empty);
}

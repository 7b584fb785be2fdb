using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Utils.PlatformAbstractions.Time;

namespace Ironwake.Utils.BattleScene;

/// <summary>Completes a battle, once, and writes down how it ended.</summary>
public sealed class BattleCompletionHandler : IBattleCompletionHandler
{
    public event EventHandler? BattleCompleted;

    public bool IsCompleted { get; private set; }

    /// <param name="destructionScore">Counts only for a victory.</param>
    public void CompleteBattle(bool wasVictory, long destructionScore)
    {
        if (IsCompleted)
            return;

        IsCompleted = true;
        BattleCompleted?.Invoke(this, EventArgs.Empty);

        GameModel game = DataProvider.GameModel;
        game.LastBattleResult = new BattleResult(ApplicationModel.SelectedLevel, wasVictory);
        TimeIW.Instance.TimeScale = 1;
        if (!wasVictory)
            return;

        game.LifetimeDestructionScore += destructionScore;
        game.BestDestructionScore = Math.Max(game.BestDestructionScore, destructionScore);
        DataProvider.SaveGame();
    }
}

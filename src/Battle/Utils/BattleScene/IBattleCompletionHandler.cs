namespace Ironwake.Utils.BattleScene;

/// <summary>Knows when the battle is over.</summary>
public interface IBattleCompletionHandler
{
    /// <summary>Raised once, by victory or defeat.</summary>
    event EventHandler? BattleCompleted;
}

using Ironwake.Buildables;

namespace Ironwake.Utils.BattleScene;

/// <summary>Counts what the player has destroyed, for the reckoning after the battle.</summary>
public interface IBattleStatistics
{
    /// <param name="value">What it was worth: drone-seconds of work, or a cruiser's health.</param>
    void AddDeadBuildable(TargetType type, int value);

    /// <summary>Counts the time in which the battle is fought.</summary>
    void AddPlayedTime(float seconds);
}

/// <summary>Knows when the battle is over.</summary>
public interface IBattleCompletionHandler
{
    /// <summary>Raised once, by victory or defeat.</summary>
    event EventHandler? BattleCompleted;
}

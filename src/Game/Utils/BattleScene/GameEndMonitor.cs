/*
 * Listens for two events, the destruction of a cruiser and the completion of the battle, and
 * passes each to the GameEndHandler before raising GameEnded. The constructor subscribes to both,
 * and each handler begins by unsubscribing itself, so it acts once. A destroyed cruiser leaves the
 * completion handler subscribed, so the usual path runs through both, while a completion that
 * comes first shuts the cruiser path off.
 */
using Ironwake.Achievements;
using Ironwake.Cruisers;
using Ironwake.Engine;
using Ironwake.Scenes.BattleScene;

namespace Ironwake.Utils.BattleScene;

/// <summary>Turns the loss of a cruiser and the battle's completion into its end.</summary>
public sealed class GameEndMonitor
{
    private readonly CruiserDestroyedMonitor _cruiserDestroyedMonitor;
    private readonly IBattleCompletionHandler _battleCompletionHandler;
    private readonly GameEndHandler _gameEndHandler;
    private readonly BattleAchievementTracker? _achievementTracker;

    public GameEndMonitor(
        CruiserDestroyedMonitor cruiserDestroyedMonitor, IBattleCompletionHandler battleCompletionHandler, GameEndHandler gameEndHandler,
        BattleAchievementTracker? achievementTracker = null)
    {
        _achievementTracker = achievementTracker;
        _cruiserDestroyedMonitor = cruiserDestroyedMonitor;
        _battleCompletionHandler = battleCompletionHandler;
        _gameEndHandler = gameEndHandler;
        _cruiserDestroyedMonitor.CruiserDestroyed += OnCruiserDestroyed;
        _battleCompletionHandler.BattleCompleted += OnBattleCompleted;
    }

    /// <summary>Raised when a cruiser is destroyed, and again when the battle is completed.</summary>
    public event EventHandler? GameEnded;

    /// <summary>
    /// Sums credits over the counters in the static BattleSceneGod.DeadBuildables, so the score is
    /// whatever stands there at the moment of the call.
    /// </summary>
    public static long GetTotalDestructionScore() =>
        BattleSceneGod.DeadBuildables.Values.Sum(counter => counter.GetTotalDamageInCredits());

    private void OnCruiserDestroyed(object? sender, CruiserDestroyedEventArgs e)
    {
        _cruiserDestroyedMonitor.CruiserDestroyed -= OnCruiserDestroyed;
        if (e.WasPlayerVictory)
            UnlockAchievements();
        // Comes after the unlocking, which still needs the tracker. OnBattleCompleted disposes it
        // too, so Dispose can run twice.
        _achievementTracker?.Dispose();
        _gameEndHandler.HandleCruiserDestroyed(e.WasPlayerVictory, GetTotalDestructionScore());
        GameEnded?.Invoke(this, EventArgs.Empty);
    }

    private void UnlockAchievements()
    {
        // A failure here is only logged, so that the steps after it in OnCruiserDestroyed still
        // run.
        try
        {
            _achievementTracker?.EvaluateAndUnlock();
        }
        catch (Exception exception)
        {
            Log.Warning($"[Achievements] EvaluateAndUnlock failed: {exception.Message}");
        }
    }

    private void OnBattleCompleted(object? sender, EventArgs e)
    {
        _battleCompletionHandler.BattleCompleted -= OnBattleCompleted;
        _cruiserDestroyedMonitor.CruiserDestroyed -= OnCruiserDestroyed;
        _achievementTracker?.Dispose();
        _gameEndHandler.HandleGameEnd();
        GameEnded?.Invoke(this, EventArgs.Empty);
    }
}

using Ironwake.Achievements;
using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Engine;
using Ironwake.Gauntlet;
using Ironwake.PostBattleScreen;
using Ironwake.Scenes;
using Ironwake.Scenes.BattleScene;
using Ironwake.Utils.PlatformAbstractions.Time;

namespace Ironwake.Utils.BattleScene;

/// <summary>Completes a battle, once: writes down how it ended, and leaves for the scene that follows.</summary>
public sealed class BattleCompletionHandler : IBattleCompletionHandler
{
    /// <summary>Winning this level ends the story, which has a scene of its own.</summary>
    private const int FinaleLevel = 39;

    private (bool WasVictory, long DestructionScore)? _decided;

    public event EventHandler? BattleCompleted;

    public bool IsCompleted { get; private set; }

    /// <summary>A cruiser has gone down, or the player has left.</summary>
    public bool IsDecided => IsCompleted || _decided is not null;

    private static GameModel Game => DataProvider.GameModel;

    /// <summary>A cruiser has gone down. Nothing that the player does while it sinks changes the outcome.</summary>
    public void Decide(bool wasVictory, long destructionScore) => _decided = (wasVictory, destructionScore);

    /// <summary>The player quits or retries. A battle that is won already goes on to its rewards either way.</summary>
    public void CompleteBattle(bool wasVictory, bool retryLevel)
    {
        if (_decided is { WasVictory: true } victory)
        {
            CompleteBattle(wasVictory: true, retryLevel: false, victory.DestructionScore);
            return;
        }

        if (!TryComplete(wasVictory))
            return;

        Log.Information($"Was Victory: {wasVictory}");
        BattleReckoning.Last?.Pay();
        DataProvider.SaveGame();
        Leave(retryLevel);
    }

    /// <summary>The loser has sunk.</summary>
    /// <param name="destructionScore">Counts only for a victory.</param>
    public void CompleteBattle(bool wasVictory, bool retryLevel, long destructionScore)
    {
        if (!TryComplete(wasVictory))
            return;

        if (wasVictory && !retryLevel)
            SaveVictory(destructionScore);
        Leave(retryLevel);
    }

    /// <summary>For a game that is closed while the loser sinks: the outcome counts and is paid, and no scene follows.</summary>
    public void KeepDecidedOutcome()
    {
        if (_decided is not { } outcome || !TryComplete(outcome.WasVictory))
            return;

        if (outcome.WasVictory)
            SaveVictory(outcome.DestructionScore);
        else
            BattleReckoning.Last?.Pay();
    }

    private static void RecordOutcome(bool wasVictory)
    {
        switch (ApplicationModel.Mode)
        {
            case GameMode.Campaign or GameMode.Tutorial:
                RecordResult(new BattleResult(ApplicationModel.SelectedLevel, wasVictory));
                break;
            case GameMode.SideQuest:
                RecordResult(new BattleResult(ApplicationModel.SelectedSideQuestID, wasVictory));
                break;
            case GameMode.Skirmish or GameMode.CoinBattle:
                ApplicationModel.UserWonSkirmish = wasVictory;
                break;
            case GameMode.Gauntlet:
                ApplicationModel.UserWonGauntletRound = wasVictory;
                GauntletRunService.HandleBattleComplete(Game.GauntletRun, wasVictory);
                if (!wasVictory)
                    DataProvider.SaveGame();
                break;
        }
    }

    private static void RecordResult(BattleResult result)
    {
        Game.LastBattleResult = result;
        Game.UnhandledResultMode = result.WasVictory ? ApplicationModel.Mode : null;
    }

    private static void SaveVictory(long destructionScore)
    {
        if (!ApplicationModel.IsTutorial)
        {
            Game.LifetimeDestructionScore += destructionScore;
            Game.BestDestructionScore = Math.Max(Game.BestDestructionScore, destructionScore);

            if (ApplicationModel.Mode is GameMode.Campaign or GameMode.SideQuest)
                AchievementService.Instance.EvaluateLifetime(Game.LifetimeDestructionScore);
        }

        // Paid with the victory, as the game may be closed before the reckoning is shown.
        BattleReckoning.Last?.Pay();
        DataProvider.SaveGame();
    }

    private static void Leave(bool retryLevel)
    {
        if (retryLevel)
        {
            SceneNavigator.GoToScene(SceneNames.BATTLE_SCENE, stopMusic: true);
        }
        else if (ApplicationModel.IsTutorial)
        {
            SceneNavigator.StartScreensCatalogPrewarm("BattleCompletionHandler.TutorialSkipDestruction");
            SceneNavigator.GoToScene(SceneNames.SCREENS_SCENE, stopMusic: false);
        }
        else
        {
            bool isFinale = ApplicationModel.Mode == GameMode.Campaign && Game.LastBattleResult is { LevelNum: FinaleLevel, WasVictory: true };
            SceneNavigator.GoToScene(isFinale ? SceneNames.STAGE_INTERSTITIAL_SCENE : SceneNames.DESTRUCTION_SCENE, stopMusic: true);
        }
    }

    private bool TryComplete(bool wasVictory)
    {
        if (IsCompleted)
            return false;

        IsCompleted = true;
        BattleCompleted?.Invoke(this, EventArgs.Empty);

        RecordOutcome(wasVictory);
        BattleReckoning.Last = new BattleReckoning(DestructionTally.Of(BattleSceneGod.DeadBuildables), Game.LifetimeDestructionScore)
        {
            WasVictory = wasVictory,
            Taunt = wasVictory && ApplicationModel.Mode == GameMode.CoinBattle ? HeckleAward.TryAwardRandomHeckle() : null,
        };
        ApplicationModel.ShowPostBattleScreen = ApplicationModel.Mode != GameMode.CoinBattle;
        TimeIW.Instance.TimeScale = 1;
        return true;
    }
}

using Ironwake.Achievements;
using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Gauntlet;
using Ironwake.PostBattleScreen;
using Ironwake.Scenes;
using Ironwake.Scenes.BattleScene;
using Ironwake.Utils.PlatformAbstractions.Time;

namespace Ironwake.Utils.BattleScene;

/// <summary>Ends a battle. When it is decided, the outcome is booked and saved at once; its completion only leads on to the next scene.</summary>
public sealed class BattleCompletionHandler : IBattleCompletionHandler
{
    /// <summary>Winning this level ends the story, which has a scene of its own.</summary>
    private const int FinaleLevel = 39;

    /// <summary>A cruiser has gone down, or the player has left.</summary>
    private bool _isDecided;

    private bool _wasVictory;

    public event EventHandler? BattleCompleted;

    public bool IsCompleted { get; private set; }

    private static GameModel Game => DataProvider.GameModel;

    /// <summary>Only the first call counts: nothing that happens while a cruiser sinks changes the outcome, or pays again.</summary>
    /// <param name="destructionScore">Counts only for a victory.</param>
    /// <param name="isRetry">Whether the player begins the battle anew, which earns nothing.</param>
    public void Decide(bool wasVictory, long destructionScore, bool isRetry = false)
    {
        if (_isDecided)
            return;

        (_isDecided, _wasVictory) = (true, wasVictory);
        Log.Information($"Was Victory: {wasVictory}");
        RecordOutcome(wasVictory);
        DestructionTally tally = isRetry ? DestructionTally.Nothing : DestructionTally.Of(BattleSceneGod.DeadBuildables);
        BattleReckoning.Last = new BattleReckoning(tally, Game.LifetimeDestructionScore)
        {
            WasVictory = wasVictory,
            Taunt = wasVictory && ApplicationModel.Mode is GameMode.Skirmish or GameMode.CoinBattle ? TryAwardRandomHeckle() : null,
        };
        if (wasVictory && !ApplicationModel.IsTutorial)
            AddToLifetime(destructionScore);

        BattleReckoning.Last.Pay();
        DataProvider.SaveGame();
    }

    /// <summary>The loser has sunk, or the player quits or retries. A battle that is won goes on to its rewards either way.</summary>
    /// <param name="wasVictory">For a battle that isn't decided yet.</param>
    public void CompleteBattle(bool wasVictory, bool retryLevel)
    {
        if (IsCompleted)
            return;

        IsCompleted = true;
        BattleCompleted?.Invoke(this, EventArgs.Empty);
        Decide(wasVictory, destructionScore: 0, retryLevel);

        // A Gauntlet run goes on earning while the boss sinks.
        DataProvider.SaveGame();
        BattleReckoning.Last?.TellServerAsync().Forget("Booking a battle's reward");
        ApplicationModel.ShowPostBattleScreen = ApplicationModel.Mode != GameMode.CoinBattle;
        TimeIW.Instance.TimeScale = 1;
        Leave(retryLevel && !_wasVictory);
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
                break;
        }
    }

    private static void RecordResult(BattleResult result)
    {
        Game.LastBattleResult = result;
        Game.UnhandledResultMode = result.WasVictory ? ApplicationModel.Mode : null;
    }

    /// <summary>Gives the player a taunt that they lack, if there is one. The settings' cheats earn none.</summary>
    private static HeckleData? TryAwardRandomHeckle()
    {
        if (DataProvider.SettingsManager.RichMode || DataProvider.SettingsManager.TurboMode)
            return null;

        int[] prizes = [.. Enumerable.Range(0, StaticData.Heckles.Count).Except(Game.PurchasedHeckles)];
        if (prizes.Length == 0)
            return null;

        int index = RandomGenerator.RandomItem(prizes);
        Game.AddHeckle(index);
        return StaticData.Heckles[index];
    }

    private static void AddToLifetime(long destructionScore)
    {
        Game.LifetimeDestructionScore += destructionScore;
        Game.BestDestructionScore = Math.Max(Game.BestDestructionScore, destructionScore);
        if (ApplicationModel.Mode is GameMode.Campaign or GameMode.SideQuest)
            AchievementService.Instance.EvaluateLifetime(Game.LifetimeDestructionScore);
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
}

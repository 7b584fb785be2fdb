using Ironwake.Analytics;
using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Settings;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Interface;
using Ironwake.Scenes;
using Ironwake.UI.Common.BuildableDetails;
using Ironwake.UI.Music;
using Ironwake.UI.ScreensScene.LevelsScreen;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils;
using Ironwake.Utils.Localisation;

namespace Ironwake.UI.ScreensScene.PostBattleScreen;

/// <summary>Shows how a battle ended. It picks the state that fills it; that of a victory is where the campaign moves on.</summary>
public sealed partial class PostBattleScreenController : ScreenController
{
    private const int CONSECUTIVE_LOSSES_THRESHOLD = 3;

    // The states set the application's mode back to the campaign, but retry and next need that of the battle.
    private GameMode _gameMode;
    private bool _isVictory;

    public required Label Title { get; init; }

    public required LevelNameController LevelName { get; init; }

    public required LevelStatsController CompletedDifficultySymbol { get; init; }

    public required PostBattleBackgroundController Background { get; init; }

    public required SlidingPanel UnlockedItemSection { get; init; }

    public required ItemDetailsGroupController MiddleItemDetailsGroup { get; init; }

    public required ItemDetailsGroupController LeftItemDetailsGroup { get; init; }

    public required ItemDetailsGroupController RightItemDetailsGroup { get; init; }

    public required SceneObject DefeatMessage { get; init; }

    public required SceneObject VictoryNoLootMessage { get; init; }

    public required DecreaseDifficultySuggestionController DecreaseDifficultySection { get; init; }

    public required AppraisalSectionController AppraisalSection { get; init; }

    public required AppraisalButtonsPanel AppraisalButtonsPanel { get; init; }

    public required PostTutorialButtonsPanel PostTutorialButtonsPanel { get; init; }

    public required PostBattleButtonsPanel PostBattleButtonsPanel { get; init; }

    public required PostSkirmishButtonsPanel PostSkirmishButtonsPanel { get; init; }

    /// <summary>A saved game without a result counts as having lost its selected level.</summary>
    public static BattleResult BattleResult => Game.LastBattleResult ?? new BattleResult(Game.SelectedLevel, WasVictory: false);

    private static GameModel Game => DataProvider.GameModel;

    private static FirebaseAnalyticsManager? Analytics => FirebaseAnalyticsManager.Instance;

    /// <summary>Once in each life of the menus, before the screen is shown.</summary>
    public Task InitialiseAsync(ScreensSceneGod screensSceneGod, SingleSoundPlayer soundPlayer, IReadOnlyList<Sprite> difficultyIndicators)
    {
        Initialise(screensSceneGod);
        MiddleItemDetailsGroup.Initialise();
        LeftItemDetailsGroup.Initialise();
        RightItemDetailsGroup.Initialise();
        UnlockedItemSection.Initialise();
        if (DesiredBehaviour != PostBattleScreenBehaviour.Default)
            SetUpPreview();

        _gameMode = ApplicationModel.Mode;
        Log.Information($"Post-battle screen: mode {_gameMode}, behaviour {DesiredBehaviour}");
        PostBattleState state = _gameMode switch
        {
            _ when DesiredBehaviour == PostBattleScreenBehaviour.TutorialCompleted => CompleteTutorial(soundPlayer),
            GameMode.Tutorial => CompleteTutorial(soundPlayer),
            GameMode.Skirmish or GameMode.CoinBattle => CompleteSkirmish(soundPlayer),
            _ => CompleteLevel(soundPlayer),
        };

        _isVictory = state.ShowVictoryBackground;
        Background.Initialise(_isVictory, _gameMode == GameMode.Skirmish ? Game.Skirmish?.PlayerCruiser : null);
        Title.Colour = LevelName.LevelName.Colour = _isVictory ? Palette.Ink : Palette.Paper;
        CompletedDifficultySymbol.Initialise(state.ShowDifficultySymbol ? state.Difficulty : null, difficultyIndicators);
        return Task.CompletedTask;
    }

    public override void PlayMusic(MusicPlayer musicPlayer) =>
        (_isVictory ? musicPlayer.PlayVictoryMusic() : musicPlayer.PlayDefeatMusic()).Forget("The music after a battle");

    public override void Cancel() => GoToHomeScreen();

    public void GoToHomeScreen() => _screensSceneGod.GotoHubScreen();

    public void GoToLoadoutScreen() => _screensSceneGod.GoToLoadoutScreen();

    /// <summary>The way on from the tutorial.</summary>
    public void StartLevel1() => _screensSceneGod.GoToCampaignLevel(1);

    public void Retry()
    {
        ApplicationModel.Mode = _gameMode;
        if (_gameMode == GameMode.SideQuest)
            _screensSceneGod.GoToSideQuestTrashScreen(BattleResult.LevelNum);
        else
            _screensSceneGod.GoStraightToTrashScreen(BattleResult.LevelNum);
    }

    public void RetrySkirmish()
    {
        ApplicationModel.Mode = GameMode.Skirmish;
        _screensSceneGod.LoadBattleScene();
    }

    public void RetryTutorial()
    {
        ApplicationModel.Mode = GameMode.Tutorial;
        _screensSceneGod.GoToTrashScreen(1);
    }

    private TutorialCompletedState CompleteTutorial(SingleSoundPlayer soundPlayer)
    {
        if (BattleResult.WasVictory)
        {
            Analytics?.LogTutorialComplete("main_tutorial");
            Analytics?.LogLevelComplete("tutorial_1", 1, nameof(GameMode.Tutorial), timeSpent: 0, score: 0);
        }

        return new TutorialCompletedState(this, soundPlayer);
    }

    private PostSkirmishState CompleteSkirmish(SingleSoundPlayer soundPlayer)
    {
        if (Game.LastBattleResult is { LevelNum: var levelNum })
        {
            if (ApplicationModel.UserWonSkirmish)
                Analytics?.LogLevelComplete($"skirmish_{levelNum}", levelNum, _gameMode.ToString(), timeSpent: 0, score: 0);
            else
                Analytics?.LogLevelFail($"skirmish_{levelNum}", levelNum, _gameMode.ToString(), timeSpent: 0, "defeat");
        }

        return new PostSkirmishState(this, soundPlayer, _screensSceneGod.MessageBox);
    }

    private PostBattleState CompleteLevel(SingleSoundPlayer soundPlayer)
    {
        if (_gameMode != GameMode.SideQuest)
            LevelName.Initialise(BattleResult.LevelNum);

        PostBattleState state = BattleResult.WasVictory ? Win(soundPlayer) : Lose();
        if (ShowAppraisalButtons)
            AppraisalButtonsPanel.Initialise(AppraisalSection, soundPlayer);

        Command next = new(NextCommandExecute, CanNextCommandExecute);
        Command clockedGame = new(ClockedGameCommandExecute, CanClockedGameCommandExecute);
        PostBattleButtonsPanel.Initialise(this, next, clockedGame, soundPlayer, BattleResult.WasVictory);
        DecreaseDifficultySection.Initialise(this, soundPlayer);
        return state;
    }

    private VictoryState Win(SingleSoundPlayer soundPlayer)
    {
        int levelNum = BattleResult.LevelNum;
        Analytics?.LogLevelComplete($"level_{levelNum}", levelNum, _gameMode.ToString(), timeSpent: 0, Game.LifetimeDestructionScore);
        Analytics?.LogPlayerProgression(Game.SelectedLevel, Game.NumOfLevelsCompleted, playTime: 0);
        return new VictoryState(this, soundPlayer, new LootManager(MiddleItemDetailsGroup, LeftItemDetailsGroup, RightItemDetailsGroup));
    }

    private DefeatState Lose()
    {
        int levelNum = BattleResult.LevelNum;
        string reason = Game.TimesLostOnLastLevel > 1 ? "multiple_attempts" : "defeat";
        Analytics?.LogLevelFail($"level_{levelNum}", levelNum, _gameMode.ToString(), timeSpent: 0, reason);
        DefeatState state = new(this);
        if (_gameMode == GameMode.Campaign
            && Game.SelectedLevel == Game.NumOfLevelsCompleted + 1
            && DataProvider.SettingsManager.AIDifficulty != Difficulty.Normal)
        {
            CountDefeat();
        }

        return state;
    }

    private void CountDefeat()
    {
        if (++Game.TimesLostOnLastLevel >= CONSECUTIVE_LOSSES_THRESHOLD)
        {
            Log.Information($"Times lost on the last level: {Game.TimesLostOnLastLevel}");
            DefeatMessage.IsActive = false;
            PostBattleButtonsPanel.SceneObject.IsActive = false;
            DecreaseDifficultySection.SceneObject.IsActive = true;
            Game.TimesLostOnLastLevel = 0;
        }

        DataProvider.SaveGame();
    }

    private bool CanNextCommandExecute() =>
        _gameMode == GameMode.Campaign
        && BattleResult.LevelNum < StaticData.MaxCampaignLevel
        && DataProvider.LockedInfo.NumOfLevelsUnlocked > BattleResult.LevelNum;

    private void NextCommandExecute()
    {
        ApplicationModel.Mode = _gameMode;
        _screensSceneGod.GoToTrashScreen(BattleResult.LevelNum + 1);
    }

    private bool CanClockedGameCommandExecute() =>
        _gameMode == GameMode.Campaign
        && BattleResult.WasVictory
        && (BattleResult.LevelNum == LevelStages.CUTSCENE_LEVEL || CampaignCapPolicy.IsAtCap(BattleResult.LevelNum));

    private void ClockedGameCommandExecute()
    {
        if (BattleResult.LevelNum == LevelStages.CUTSCENE_LEVEL)
            _screensSceneGod.LoadCutsceneScene();
        else if (CampaignCapPolicy.IsLimitedEdition)
            _screensSceneGod.GoToLimitedCapNoticeScreen();
        else
            _screensSceneGod.LoadCreditsScene();
    }
}

/// <summary>Shows the picture of a victory or that of a defeat.</summary>
public sealed class PostBattleBackgroundController : SceneComponent
{
    public required SceneObject Victory { get; init; }

    public required SceneObject Defeat { get; init; }

    /// <param name="chosenHull">What the player fought in, if it needn't be the loadout's.</param>
    public void Initialise(bool isVictory, HullKey? chosenHull)
    {
        Victory.IsActive = isVictory;
        Defeat.IsActive = !isVictory;
        (isVictory ? Victory : Defeat).GetRequiredComponentInChildren<PlayerHullPicture>().Hull = chosenHull;
    }
}

/// <summary>Names a campaign level by its number and its enemy.</summary>
public sealed class LevelNameController : SceneComponent
{
    public required Label LevelName { get; init; }

    public void Initialise(int levelNum)
    {
        LevelName.Text = $"#{levelNum} {LocTableCache.StoryTable.GetString(StaticData.LevelTrashTalk[levelNum].EnemyNameKey)}";
        SceneObject.IsActive = true;
    }
}

/// <summary>Offers the easiest difficulty to a player who keeps losing. Either answer leads to the hub.</summary>
public sealed class DecreaseDifficultySuggestionController : SceneComponent
{
    public required CanvasGroupButton YesButton { get; init; }

    public required CanvasGroupButton NoButton { get; init; }

    public void Initialise(PostBattleScreenController screen, SingleSoundPlayer soundPlayer)
    {
        NoButton.Initialise(soundPlayer, screen.GoToHomeScreen);
        YesButton.Initialise(soundPlayer, () =>
        {
            DataProvider.SettingsManager.AIDifficulty = Difficulty.Normal;
            DataProvider.SaveGame();
            screen.GoToHomeScreen();
        });
    }
}

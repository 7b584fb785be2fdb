using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Settings;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.PostBattleScreen;
using Ironwake.UI.ScreensScene.TrashScreen;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils.Localisation;

namespace Ironwake.UI.ScreensScene.PostBattleScreen;

/// <summary>One way in which a battle can have ended. Its constructor fills the post-battle screen.</summary>
public abstract class PostBattleState(PostBattleScreenController postBattleScreen)
{
    protected const string VICTORY_TITLE_NO_LOOT_KEY = "UI/PostBattleScreen/Title/VictoryNoLoot";
    protected const string VICTORY_TITLE_LOOT_KEY = "UI/PostBattleScreen/Title/VictoryLoot";
    protected const string LOSS_TITLE_KEY = "UI/PostBattleScreen/Title/Defeat";
    protected const string TUTORIAL_TITLE_KEY = "UI/PostBattleScreen/Title/Tutorial";

    public virtual bool ShowDifficultySymbol => false;

    public virtual Difficulty Difficulty => DataProvider.SettingsManager.AIDifficulty;

    public virtual bool ShowVictoryBackground => true;

    protected static GameModel Game => DataProvider.GameModel;

    protected PostBattleScreenController Screen => postBattleScreen;

    protected void ShowTitle(string key) => Screen.Title.Text = LocTableCache.ScreensSceneTable.GetString(key);

    protected void ShowDefeat()
    {
        ShowTitle(LOSS_TITLE_KEY);
        Screen.DefeatMessage.IsActive = true;
    }
}

/// <summary>After a won campaign level or side quest: hands over the loot, records the victory and selects the next level.</summary>
public sealed class VictoryState : PostBattleState
{
    private readonly bool _isSideQuest = ApplicationModel.Mode == GameMode.SideQuest;

    // After a side quest this is its number.
    private readonly int _levelNum = PostBattleScreenController.BattleResult.LevelNum;

    public VictoryState(PostBattleScreenController screen, SingleSoundPlayer soundPlayer, LootManager lootManager)
        : base(screen)
    {
        TrashTalkData talk = (_isSideQuest ? StaticData.SideQuestTrashTalk : StaticData.LevelTrashTalk)[_levelNum];
        Loot? loot = UnlockOfferedLoot();

        // A button that reveals nothing would only disappoint.
        Action? showLoot = loot is { Items.Count: > 0 } ? () => ShowLoot(lootManager, loot, soundPlayer) : null;
        ShowTitle(loot is null ? VICTORY_TITLE_NO_LOOT_KEY : VICTORY_TITLE_LOOT_KEY);
        screen.PostBattleButtonsPanel.SceneObject.IsActive = showLoot is null;
        screen.AppraisalSection.Initialise(LocTableCache.StoryTable.GetString(talk.AppraisalDroneTextKey), soundPlayer, showLoot);

        SaveVictory();
    }

    public override bool ShowDifficultySymbol => true;

    private Loot? UnlockOfferedLoot()
    {
        bool isOffered = Screen.DesiredBehaviour switch
        {
            PostBattleScreenBehaviour.Default when _isSideQuest => LootManager.ShouldShowSideQuestLoot(_levelNum),
            PostBattleScreenBehaviour.Default => LootManager.ShouldShowLevelLoot(_levelNum),
            var preview => preview is PostBattleScreenBehaviour.Victory_LootUnlocked or PostBattleScreenBehaviour.Victory_SideQuest_LootUnlocked,
        };
        if (!isOffered)
            return null;

        return _isSideQuest ? LootManager.UnlockSideQuestLoot(_levelNum) : LootManager.UnlockLevelLoot(_levelNum);
    }

    private void ShowLoot(LootManager lootManager, Loot loot, SingleSoundPlayer soundPlayer)
    {
        Screen.AppraisalSection.SceneObject.IsActive = false;
        Screen.PostBattleButtonsPanel.SceneObject.IsActive = true;
        Screen.UnlockedItemSection.Show();
        lootManager.ShowLoot(loot);
        soundPlayer.PlaySoundAsync(SoundKeys.UI.Reward).Forget("The sound of loot");
    }

    private void SaveVictory()
    {
        CompletedLevel completed = new(_levelNum, Difficulty);
        if (_isSideQuest)
        {
            Game.AddCompletedSideQuest(completed);
            LootManager.RestoreSideQuestLootIfMissing(_levelNum);
        }
        else
        {
            Game.AddCompletedLevel(completed);
            LootManager.RestoreLevelLootIfMissing(_levelNum);
        }

        Game.TimesLostOnLastLevel = 0;
        int nextLevel = _isSideQuest ? 1 : _levelNum + 1;
        if (DataProvider.LockedInfo.NumOfLevelsUnlocked >= nextLevel)
            Game.SelectedLevel = nextLevel;

        Game.UnhandledResultMode = null;
        DataProvider.SaveGame();
    }
}

/// <summary>After a lost campaign level or side quest.</summary>
public sealed class DefeatState : PostBattleState
{
    public DefeatState(PostBattleScreenController screen) : base(screen)
    {
        ShowDefeat();
        screen.PostBattleButtonsPanel.SceneObject.IsActive = true;
        ApplicationModel.Mode = GameMode.Campaign;
    }

    public override bool ShowVictoryBackground => false;
}

/// <summary>After a skirmish or coin battle. Winning one earns a taunt.</summary>
public sealed class PostSkirmishState : PostBattleState
{
    private readonly bool _userWonSkirmish = ApplicationModel.UserWonSkirmish;

    public PostSkirmishState(PostBattleScreenController screen, SingleSoundPlayer soundPlayer, MessageBox messageBox)
        : base(screen)
    {
        if (_userWonSkirmish)
        {
            ShowTitle(VICTORY_TITLE_NO_LOOT_KEY);
            screen.VictoryNoLootMessage.IsActive = true;
            TellOfTaunt(messageBox);
        }
        else
        {
            ShowDefeat();
        }

        screen.PostSkirmishButtonsPanel.Initialise(screen, soundPlayer, _userWonSkirmish);
        ApplicationModel.Mode = GameMode.Campaign;
        ApplicationModel.UserWonSkirmish = false;
    }

    public override bool ShowDifficultySymbol => _userWonSkirmish;

    public override Difficulty Difficulty => Game.Skirmish?.Difficulty ?? base.Difficulty;

    public override bool ShowVictoryBackground => _userWonSkirmish;

    private static void TellOfTaunt(MessageBox messageBox)
    {
        if (BattleReckoning.Last?.Taunt is not { } heckle)
            return;

        string news = LocTableCache.ScreensSceneTable.GetString("HecklePurchased");
        messageBox.ShowMessage($"{news} {LocTableCache.HecklesTable.GetString(heckle.StringKeyBase)}", autoHide: true);
    }
}

/// <summary>After the tutorial, however it ended.</summary>
public sealed class TutorialCompletedState : PostBattleState
{
    private const string TUTORIAL_APPRAISAL_DRONE_TEXT = "UI/PostBattleScreen/TutorialDroneText";

    public TutorialCompletedState(PostBattleScreenController screen, SingleSoundPlayer soundPlayer)
        : base(screen)
    {
        ApplicationModel.Mode = GameMode.Campaign;
        ShowTitle(TUTORIAL_TITLE_KEY);
        screen.AppraisalSection.Initialise(LocTableCache.ScreensSceneTable.GetString(TUTORIAL_APPRAISAL_DRONE_TEXT), soundPlayer);
        screen.PostTutorialButtonsPanel.Initialise(screen, soundPlayer);

        Game.UnhandledResultMode = null;
        DataProvider.SaveGame();
    }
}

using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.UI.Music;
using Ironwake.UI.ScreensScene.TrashScreen;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils.Localisation;

namespace Ironwake.UI.ScreensScene.PostBattleScreen.States;

/// <summary>After a won campaign level or side quest: hands over the loot, records the victory and selects the next level.</summary>
public sealed class VictoryState : PostBattleState
{
    private readonly bool _isSideQuest = ApplicationModel.Mode == GameMode.SideQuest;

    // After a side quest this is its number.
    private readonly int _levelNum = PostBattleScreenController.BattleResult.LevelNum;

    public VictoryState(PostBattleScreenController screen, SingleSoundPlayer soundPlayer, MusicPlayer? musicPlayer, LootManager lootManager)
        : base(screen, musicPlayer)
    {
        TrashTalkData talk = (_isSideQuest ? StaticData.SideQuestTrashTalk : StaticData.LevelTrashTalk)[_levelNum];
        Loot? loot = UnlockOfferedLoot();

        // A button that reveals nothing would only disappoint.
        Action? showLoot = loot is { Items.Count: > 0 } ? () => ShowLoot(lootManager, loot, soundPlayer) : null;
        ShowTitle(loot is null ? VICTORY_TITLE_NO_LOOT_KEY : VICTORY_TITLE_LOOT_KEY);
        screen.PostBattleButtonsPanel.SceneObject.IsActive = showLoot is null;
        screen.AppraisalSection.Initialise(LocTableCache.StoryTable.GetString(talk.AppraisalDroneTextKey), soundPlayer, showLoot);

        // It is playing already, unless the game was closed in between.
        PlayVictoryMusic();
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
        if (!_isSideQuest && DataProvider.LockedInfo.NumOfLevelsUnlocked > _levelNum)
            Game.SelectedLevel = _levelNum + 1;

        Game.UnhandledResultMode = null;
        DataProvider.SaveGame();
    }
}

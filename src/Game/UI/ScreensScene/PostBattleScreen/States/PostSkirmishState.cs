using Ironwake.Data;
using Ironwake.Data.Settings;
using Ironwake.UI.Music;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils.Localisation;

namespace Ironwake.UI.ScreensScene.PostBattleScreen.States;

/// <summary>After a skirmish or coin battle. Winning one earns a taunt.</summary>
public sealed class PostSkirmishState : PostBattleState
{
    private readonly bool _userWonSkirmish = ApplicationModel.UserWonSkirmish;

    public PostSkirmishState(PostBattleScreenController screen, SingleSoundPlayer soundPlayer, MusicPlayer? musicPlayer, MessageBox messageBox)
        : base(screen, musicPlayer)
    {
        if (_userWonSkirmish)
        {
            ShowTitle(VICTORY_TITLE_NO_LOOT_KEY);
            screen.VictoryNoLootMessage.IsActive = true;
            PlayVictoryMusic();
            TryAwardRandomHeckle(messageBox);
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

    private static void TryAwardRandomHeckle(MessageBox messageBox)
    {
        if (HeckleAward.TryAwardRandomHeckle() is not { } heckle)
            return;

        DataProvider.SaveGame();
        string news = LocTableCache.ScreensSceneTable.GetString("HecklePurchased");
        messageBox.ShowMessage($"{news} {LocTableCache.HecklesTable.GetString(heckle.StringKeyBase)}", autoHide: true);
    }
}

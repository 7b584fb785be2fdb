using Ironwake.Data;
using Ironwake.UI.Music;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils.Localisation;

namespace Ironwake.UI.ScreensScene.PostBattleScreen.States;

/// <summary>After the tutorial, however it ended.</summary>
public sealed class TutorialCompletedState : PostBattleState
{
    private const string TUTORIAL_APPRAISAL_DRONE_TEXT = "UI/PostBattleScreen/TutorialDroneText";

    public TutorialCompletedState(PostBattleScreenController screen, SingleSoundPlayer soundPlayer, MusicPlayer? musicPlayer)
        : base(screen, musicPlayer)
    {
        ApplicationModel.Mode = GameMode.Campaign;
        ShowTitle(TUTORIAL_TITLE_KEY);
        screen.AppraisalSection.Initialise(LocTableCache.ScreensSceneTable.GetString(TUTORIAL_APPRAISAL_DRONE_TEXT), soundPlayer);
        PlayVictoryMusic();
        screen.PostTutorialButtonsPanel.Initialise(screen, soundPlayer);

        // The tutorial was fought on level 1, where the chart would open.
        Game.SelectedLevel = DataProvider.LockedInfo.NextLevel;
        Game.UnhandledResultMode = null;
        DataProvider.SaveGame();
    }
}

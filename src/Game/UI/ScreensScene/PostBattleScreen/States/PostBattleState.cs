using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Settings;
using Ironwake.Engine;
using Ironwake.UI.Music;
using Ironwake.Utils.Localisation;

namespace Ironwake.UI.ScreensScene.PostBattleScreen.States;

/// <summary>One way in which a battle can have ended. Its constructor fills the post-battle screen.</summary>
public abstract class PostBattleState(PostBattleScreenController postBattleScreen, MusicPlayer? musicPlayer)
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

    protected void PlayVictoryMusic() => musicPlayer?.PlayVictoryMusic().Forget("The music of a victory");

    protected void ShowDefeat()
    {
        ShowTitle(LOSS_TITLE_KEY);
        Screen.DefeatMessage.IsActive = true;
        musicPlayer?.PlayDefeatMusic().Forget("The music of a defeat");
    }
}

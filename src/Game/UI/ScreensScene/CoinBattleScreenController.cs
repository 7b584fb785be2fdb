using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Utils;

namespace Ironwake.UI.ScreensScene;

/// <summary>Begins a battle for coins against the enemy of any unlocked level.</summary>
public sealed class CoinBattleScreenController : ScreenController
{
    public void Battle()
    {
        ApplicationModel.Mode = GameMode.CoinBattle;
        GameModel game = DataProvider.GameModel;
        game.CoinBattle = new CoinBattleModel(DataProvider.SettingsManager.AIDifficulty, game.PlayerLoadout.Hull);
        DataProvider.SaveGame();
        _screensSceneGod.GoToTrashScreen(RandomGenerator.Range(1, Math.Max(1, DataProvider.LockedInfo.NumOfLevelsUnlocked)));
    }

    public void Home() => _screensSceneGod.GotoHubScreen();
}

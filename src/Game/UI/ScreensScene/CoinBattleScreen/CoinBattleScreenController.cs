using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Utils;

namespace Ironwake.UI.ScreensScene.CoinBattleScreen;

/// <summary>Begins a battle for coins against the computer.</summary>
// PENDING(issue 16): all of it.
public sealed class CoinBattleScreenController : ScreenController
{
    public void Battle()
    {
        ApplicationModel.Mode = GameMode.CoinBattle;
        DataProvider.GameModel.CoinBattle =
            new CoinBattleModel(DataProvider.SettingsManager.AIDifficulty, DataProvider.GameModel.PlayerLoadout.Hull);
        _screensSceneGod.GoToTrashScreen(RandomGenerator.Range(1, DataProvider.LockedInfo.NumOfLevelsUnlocked));
    }
}

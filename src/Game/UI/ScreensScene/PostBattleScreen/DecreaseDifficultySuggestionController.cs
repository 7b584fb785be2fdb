using Ironwake.Data;
using Ironwake.Data.Settings;
using Ironwake.Engine;
using Ironwake.UI.Sound.Players;

namespace Ironwake.UI.ScreensScene.PostBattleScreen;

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

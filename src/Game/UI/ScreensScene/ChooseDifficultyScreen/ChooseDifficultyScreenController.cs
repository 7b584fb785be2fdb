using Ironwake.Data.Settings;
using Ironwake.Scenes;
using Ironwake.UI.Sound.Players;

namespace Ironwake.UI.ScreensScene.ChooseDifficultyScreen;

/// <summary>Asks a new player how hard the campaign should be.</summary>
// PENDING(issue 16): all of it.
public sealed class ChooseDifficultyScreenController : ScreenController
{
    public void Initialise(ScreensSceneGod screensSceneGod, SingleSoundPlayer soundPlayer, SettingsManager settingsManager) =>
        Initialise(screensSceneGod);

    public override void Cancel() => _screensSceneGod.GoToHomeScreen();
}

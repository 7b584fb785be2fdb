using Ironwake.Data.Models;
using Ironwake.Data.Settings;
using Ironwake.Scenes;
using Ironwake.UI.Sound.Players;

namespace Ironwake.UI.ScreensScene.SettingsScreen;

/// <summary>Lets the player change the settings.</summary>
// PENDING(issue 16): all of it.
public sealed class SettingsScreenController : ScreenController
{
    public void Initialise(ScreensSceneGod screensSceneGod, SingleSoundPlayer soundPlayer, SettingsManager settingsManager, HotkeysModel hotkeys) =>
        Initialise(screensSceneGod);

    public override void Cancel() => _screensSceneGod.GoToHomeScreen();
}

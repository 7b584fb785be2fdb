using Ironwake.Scenes;
using Ironwake.UI.Sound.Players;

namespace Ironwake.UI.ScreensScene.SkirmishScreen;

/// <summary>Sets up a battle of the player's own choosing.</summary>
// PENDING(issue 16): all of it.
public sealed class SkirmishScreenController : ScreenController
{
    public void Initialise(ScreensSceneGod screensSceneGod, SingleSoundPlayer soundPlayer) => Initialise(screensSceneGod);

    public override void Cancel() => _screensSceneGod.GotoHubScreen();
}

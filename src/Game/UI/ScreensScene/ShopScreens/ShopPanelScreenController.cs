using Ironwake.Scenes;
using Ironwake.UI.Sound.Players;

namespace Ironwake.UI.ScreensScene.ShopScreens;

/// <summary>Sells captains, heckles, body kits and variants.</summary>
// PENDING(issue 17): all of it.
public sealed class ShopPanelScreenController : ScreenController
{
    public void Initialise(ScreensSceneGod screensSceneGod, SingleSoundPlayer soundPlayer, bool hasNetwork) =>
        Initialise(screensSceneGod);

    public void InitialiseCaptains() { }

    public void BodykitButton_OnClick() { }

    public override void Cancel() => _screensSceneGod.GotoHubScreen();
}

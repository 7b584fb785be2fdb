using Ironwake.Scenes;
using Ironwake.UI.Sound.Players;

namespace Ironwake.UI.ScreensScene.LoadoutScreen;

/// <summary>Lets the player choose what goes into battle.</summary>
// PENDING(issue 17): all of it.
public sealed class InfiniteLoadoutScreenController : ScreenController
{
    public void Initialise(ScreensSceneGod screensSceneGod, SingleSoundPlayer soundPlayer) => Initialise(screensSceneGod);

    public void SetOpenProfileOnPresent() { }

    public void SetCategoryBarVisible(bool isVisible) { }

    public void FinishDeferredCategoryNavigationPresentation() { }

    public override void Cancel() => _screensSceneGod.GotoHubScreen();
}

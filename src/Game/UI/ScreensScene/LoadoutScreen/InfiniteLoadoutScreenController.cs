using Ironwake.Scenes;
using Ironwake.UI.ScreensScene.ProfileScreen;
using Ironwake.UI.Sound.Players;

namespace Ironwake.UI.ScreensScene.LoadoutScreen;

/// <summary>Lets the player choose what goes into battle.</summary>
// PENDING(issue 17): all but the profile, which is the only page so far.
public sealed class InfiniteLoadoutScreenController : ScreenController
{
    public required CanvasGroupButton BackButton { get; init; }

    public required ProfileDetailsController ProfileDetails { get; init; }

    public void Initialise(ScreensSceneGod screensSceneGod, SingleSoundPlayer soundPlayer)
    {
        Initialise(screensSceneGod);
        BackButton.Initialise(soundPlayer, Cancel);
        ProfileDetails.Initialise(soundPlayer);
    }

    public override void OnPresenting(object? activationParameter)
    {
        base.OnPresenting(activationParameter);
        ProfileDetails.ShowProfile();
    }

    public void SetOpenProfileOnPresent() { }

    public void SetCategoryBarVisible(bool isVisible) { }

    public void FinishDeferredCategoryNavigationPresentation() { }

    public override void Cancel() => _screensSceneGod.GotoHubScreen();
}

using Ironwake.Scenes;
using Ironwake.UI.Sound.Players;

namespace Ironwake.UI.ScreensScene.LevelsScreen;

/// <summary>Leads to the home screen.</summary>
public sealed class HomeButtonController : TextButton
{
    private ScreensSceneGod _screensSceneGod = null!;

    public void Initialise(SingleSoundPlayer soundPlayer, ScreensSceneGod screensSceneGod, IDismissableEmitter parent)
    {
        Initialise(soundPlayer, parent);
        _screensSceneGod = screensSceneGod;
    }

    protected override void OnClicked()
    {
        base.OnClicked();
        _screensSceneGod.GoToHomeScreen();
    }
}

using Ironwake.Engine;
using Ironwake.UI.Sound.Players;

namespace Ironwake.UI.ScreensScene.HomeScreen;

/// <summary>One set of the home screen's buttons.</summary>
public sealed class HomeScreenLayout : SceneComponent
{
    public required IReadOnlyList<HomeScreenButton> Buttons { get; init; }

    public void Initialise(HomeScreenController homeScreen, SingleSoundPlayer soundPlayer)
    {
        foreach ((CanvasGroupButton button, Action<HomeScreenController> clickAction) in Buttons)
            button.Initialise(soundPlayer, () => clickAction(homeScreen), homeScreen);
    }
}

using Ironwake.Engine;
using Ironwake.UI.Sound.Players;

namespace Ironwake.UI.ScreensScene.PostBattleScreen;

/// <summary>The base of the post-battle screen's sets of buttons, of which one is shown.</summary>
public abstract class ButtonsPanel : SceneComponent
{
    public required CanvasGroupButton HomeButton { get; init; }

    protected void InitialiseHome(PostBattleScreenController screen, SingleSoundPlayer soundPlayer) =>
        HomeButton.Initialise(soundPlayer, screen.GoToHomeScreen);
}

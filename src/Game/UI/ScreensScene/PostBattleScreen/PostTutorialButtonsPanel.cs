using Ironwake.Engine;
using Ironwake.UI.Sound.Players;

namespace Ironwake.UI.ScreensScene.PostBattleScreen;

/// <summary>The ways on from the tutorial.</summary>
public sealed class PostTutorialButtonsPanel : ButtonsPanel
{
    public required CanvasGroupButton NextButton { get; init; }

    public void Initialise(PostBattleScreenController screen, SingleSoundPlayer soundPlayer)
    {
        InitialiseHome(screen, soundPlayer);
        NextButton.Initialise(soundPlayer, screen.StartLevel1);
        SceneObject.IsActive = true;
    }
}

using Ironwake.Engine;
using Ironwake.UI.Sound.Players;

namespace Ironwake.UI.ScreensScene.PostBattleScreen;

/// <summary>The ways on from a skirmish.</summary>
public sealed class PostSkirmishButtonsPanel : ButtonsPanel
{
    public required CanvasGroupButton LoadoutButton { get; init; }

    public required CanvasGroupButton RetryButton { get; init; }

    public void Initialise(PostBattleScreenController screen, SingleSoundPlayer soundPlayer, bool wasVictory)
    {
        InitialiseHome(screen, soundPlayer);
        LoadoutButton.Initialise(soundPlayer, screen.GoToLoadoutScreen);
        RetryButton.Initialise(soundPlayer, screen.RetrySkirmish);
        RetryButton.SceneObject.IsActive = !wasVictory;
        SceneObject.IsActive = true;
    }
}

using Ironwake.Data;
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

/// <summary>The ways on from a campaign level or side quest.</summary>
public sealed class PostBattleButtonsPanel : ButtonsPanel
{
    public required ButtonController NextButton { get; init; }

    /// <summary>Leads on to the story, and is then the only button.</summary>
    public required ButtonController ClockedGameButton { get; init; }

    public required CanvasGroupButton RetryButton { get; init; }

    public required CanvasGroupButton LoadoutButton { get; init; }

    public void Initialise(
        PostBattleScreenController screen, Command nextCommand, Command clockedGameCommand, SingleSoundPlayer soundPlayer, bool wasVictory)
    {
        Log.Information($"Initializing PostBattleButtonsPanel with SelectedLevel: {ApplicationModel.SelectedLevel}, Mode: {ApplicationModel.Mode}");
        InitialiseHome(screen, soundPlayer);
        RetryButton.Initialise(soundPlayer, screen.Retry);
        LoadoutButton.Initialise(soundPlayer, screen.GoToLoadoutScreen);
        NextButton.Initialise(soundPlayer, nextCommand);
        ClockedGameButton.Initialise(soundPlayer, clockedGameCommand);

        bool isClocked = clockedGameCommand.CanExecute;
        RetryButton.SceneObject.IsActive = !wasVictory;
        HomeButton.SceneObject.IsActive = !isClocked;
        LoadoutButton.SceneObject.IsActive = !isClocked;
        NextButton.SceneObject.IsActive = !isClocked && nextCommand.CanExecute;

        // A screen has one red button, and after a defeat that is the retry.
        if (!wasVictory)
            NextButton.SceneObject.GetRequiredComponent<ButtonFace>().Look = LoadoutButton.SceneObject.GetRequiredComponent<ButtonFace>().Look;
    }
}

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

using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Engine;
using Ironwake.Scenes;
using Ironwake.UI.Sound.Players;

namespace Ironwake.UI.ScreensScene.HomeScreen;

/// <summary>The front screen of the menus: a few buttons for a new player, and all of them for one who has fought.</summary>
public sealed partial class HomeScreenController : ScreenController
{
    private SingleSoundPlayer _soundPlayer = null!;
    private HomeScreenLayout? _shownLayout;

    public required HomeScreenLayout FirstTimeLayout { get; init; }

    public required HomeScreenLayout DefaultLayout { get; init; }

    private static GameModel Game => DataProvider.GameModel;

    public override void Initialise(ScreensSceneGod screensSceneGod, SingleSoundPlayer soundPlayer)
    {
        Initialise(screensSceneGod);
        _soundPlayer = soundPlayer;
        FirstTimeLayout.SceneObject.IsActive = false;
        DefaultLayout.SceneObject.IsActive = false;
    }

    public override void OnPresenting(object? activationParameter)
    {
        base.OnPresenting(activationParameter);
        if (_shownLayout is null)
            Show(GetLayout());
    }

    /// <summary>A game that came from the cloud may be further on than the one that chose the layout.</summary>
    public void RefreshLayoutAfterModelChange()
    {
        HomeScreenLayout layout = GetLayout();
        if (_shownLayout is null || _shownLayout == layout)
            return;

        Show(layout);
        Log.Information($"[HomeScreen] Layout swapped to '{layout.SceneObject.Name}' after GameModel change");
    }

    /// <summary>The tutorial, or for a player who has tried that, the beginning of the campaign.</summary>
    public void Play()
    {
        if (Game.HasAttemptedTutorial)
            GoToChooseDifficultyScreen();
        else
            StartTutorial();
    }

    public void StartTutorial()
    {
        ApplicationModel.Mode = GameMode.Tutorial;
        _screensSceneGod.GoToTrashScreen(levelNum: 1);
    }

    public void GoToChooseDifficultyScreen() => _screensSceneGod.GoToChooseDifficultyScreen();

    public void Continue() => _screensSceneGod.GoToCampaignLevel(DataProvider.LockedInfo.NextLevel);

    public void GoToLevelsScreen()
    {
        ApplicationModel.Mode = GameMode.Campaign;
        _screensSceneGod.GoToLevelsScreen();
    }

    public void GoToLoadoutScreen() => _screensSceneGod.GoToLoadoutScreen();

    public void GoToSettingsScreen() => _screensSceneGod.GoToSettingsScreen();

    public void GoToSkirmishScreen() => _screensSceneGod.GoToSkirmishScreen();

    public void StartBattleHub() => _screensSceneGod.GotoHubScreen();

    /// <summary>Goes by way of the hub, which checks version and server, asks for the arena, and says why if there is no online play.</summary>
    public void GoToMultiplayScreen()
    {
        _screensSceneGod.GotoHubScreen();
        if (_screensSceneGod.HubScreen.CanBattleOnline)
            _screensSceneGod.HubScreen.GotoPvPMode();
    }

    public void ShowNewsPanel() => _screensSceneGod.ShowNewsPanel();

    public void Quit() => GameHost.Current.RequestQuit();

    private static bool HasFought => Game.NumOfLevelsCompleted > 0 || Game.LastBattleResult is not null || Game.LifetimeDestructionScore > 0;

    private HomeScreenLayout GetLayout() =>
        Game.HasFoughtOnline || Game.HasAttemptedTutorial && HasFought ? DefaultLayout : FirstTimeLayout;

    private void Show(HomeScreenLayout layout)
    {
        _shownLayout?.SceneObject.IsActive = false;
        _shownLayout = layout;
        layout.Initialise(this, _soundPlayer);
        layout.SceneObject.IsActive = true;
    }
}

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

/// <summary>A button of the home screen, and which of the screen's actions it stands for.</summary>
public sealed record HomeScreenButton(CanvasGroupButton Button, Action<HomeScreenController> ClickAction);

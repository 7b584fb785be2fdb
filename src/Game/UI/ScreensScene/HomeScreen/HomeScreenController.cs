using Ironwake.Data;
using Ironwake.Data.Cloud;
using Ironwake.Data.Models;
using Ironwake.Engine;
using Ironwake.PostBattleScreen;
using Ironwake.Scenes;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils.Localisation;

namespace Ironwake.UI.ScreensScene.HomeScreen;

/// <summary>The front screen of the menus: a few buttons for a new player, and all of them for one who has fought.</summary>
public sealed class HomeScreenController : ScreenController
{
    private SingleSoundPlayer _soundPlayer = null!;
    private HomeScreenLayout? _shownLayout;
    private bool _manualCloudRestoreInProgress;

    public required HomeScreenLayout FirstTimeLayout { get; init; }

    public required HomeScreenLayout DefaultLayout { get; init; }

    /// <summary>Shows the player's rank beside the captain.</summary>
    public required DestructionRanker Ranker { get; init; }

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
        Ranker.DisplayRank(Game.LifetimeDestructionScore);
        if (_shownLayout is null)
            Show(GetLayout());
    }

    /// <summary>A game that came from the cloud may be further on than the one that chose the layout.</summary>
    public void RefreshLayoutAfterModelChange()
    {
        Ranker.DisplayRank(Game.LifetimeDestructionScore);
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

    /// <summary>No layout has a button for this: the game saves by itself.</summary>
    public void CloudSave()
    {
        bool hasSaved = DataProvider.TrySaveGame();
        if (!hasSaved)
            Log.Error("[HomeScreen] Cloud save failed: the game could not be written");
        Tell(Text(hasSaved ? "UI/HomeScreen/Saved" : "TryAgain"));
    }

    public void OnCloudLoadButtonClicked()
    {
        if (!_manualCloudRestoreInProgress)
            ManualCloudRestoreFromCloudAsync().Forget("Loading from the cloud");
    }

    private static string Text(string key) => LocTableCache.ScreensSceneTable.GetString(key);

    private static string DescribeFailedRestore() => DataProvider.LastCloudLoadOutcome switch
    {
        CloudLoadOutcome.Invalid => WithDetail("UI/HomeScreen/CloudUnreadable", DataProvider.LastCloudLoadInvalidReason),
        CloudLoadOutcome.Error => Text("UI/HomeScreen/CloudUnreachable"),
        CloudLoadOutcome.NotFound => Text("UI/HomeScreen/CloudEmpty"),
        _ => Text("UI/HomeScreen/CloudNotNewer"),
    };

    private static string WithDetail(string key, string? detail) =>
        string.IsNullOrEmpty(detail) ? Text(key) : string.Format(Text($"{key}WithDetail"), detail);

    private HomeScreenLayout GetLayout() =>
        Game.HasAttemptedTutorial && (Game.NumOfLevelsCompleted > 0 || Game.LastBattleResult is not null) ? DefaultLayout : FirstTimeLayout;

    private void Show(HomeScreenLayout layout)
    {
        _shownLayout?.SceneObject.IsActive = false;
        _shownLayout = layout;
        layout.Initialise(this, _soundPlayer);
        layout.SceneObject.IsActive = true;
    }

    private async Task ManualCloudRestoreFromCloudAsync()
    {
        if (!_screensSceneGod.OnlineBootstrapSucceeded)
        {
            Tell(Text("UI/HomeScreen/CloudNeedsSignIn"));
            Log.Warning("[HomeScreen] Manual cloud restore skipped — online bootstrap not succeeded");
            return;
        }

        _manualCloudRestoreInProgress = true;
        _screensSceneGod.ProcessingPanel.IsActive = true;
        try
        {
            Tell(await DataProvider.TryManualCloudRestoreAsync() ? Text("UI/HomeScreen/CloudMerged") : DescribeFailedRestore());
        }
        catch (Exception exception)
        {
            Log.Error($"[HomeScreen] Manual cloud restore failed: {exception.Message}");
            Tell(Text("TryAgain"));
        }
        finally
        {
            _screensSceneGod.ProcessingPanel.IsActive = false;
            _manualCloudRestoreInProgress = false;
        }
    }

    private void Tell(string message)
    {
        if (this.Exists())
            _screensSceneGod.MessageBox.ShowMessage(message, autoHide: true);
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

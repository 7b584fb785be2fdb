using Ironwake.Data;
using Ironwake.Data.Static;
using Ironwake.Diagnostics;
using Ironwake.Engine;
using Ironwake.PostBattleScreen;
using Ironwake.Scenes;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils.Fetchers;

namespace Ironwake.UI.ScreensScene.BattleHubScreen;

/// <summary>The screen from which every kind of battle starts. It shows one of three panels above its tabs.</summary>
public sealed partial class BattleHubScreensController : ScreenController
{
    private SingleSoundPlayer _soundPlayer = null!;

    public required CanvasGroupButton HomeButton { get; init; }

    public required CanvasGroupButton BattleHubButton { get; init; }

    public required CanvasGroupButton LoadoutButton { get; init; }

    public required CanvasGroupButton ShopButton { get; init; }

    public required CanvasGroupButton LeaderboardButton { get; init; }

    public required CanvasGroupButton ProfileButton { get; init; }

    public required CanvasGroupButton ArenaBackButton { get; init; }

    public required CanvasGroupButton DiscordButton { get; init; }

    /// <summary>The cards of all kinds of battle.</summary>
    public required ScreenController BattlePanel { get; init; }

    public required LeaderboardPanelScreenController LeaderboardPanel { get; init; }

    public required ArenaSelectPanelScreenController ArenaSelectPanel { get; init; }

    /// <summary>Lies outside the hub's object, because the shop shows it too.</summary>
    public required PlayerInfoPanelController PlayerInfoPanel { get; init; }

    /// <summary>The player's, on the quay.</summary>
    public required HubCaptain Captain { get; init; }

    /// <summary>Shows the player's rank below the captain.</summary>
    public required DestructionRanker Ranker { get; init; }

    public ScreenController? CurrentPanel { get; private set; }

    public override bool IsInView
    {
        set
        {
            base.IsInView = value;
            PlayerInfoPanel.SceneObject.IsActive = value;
        }
    }

    public override void Initialise(ScreensSceneGod screensSceneGod, SingleSoundPlayer soundPlayer)
    {
        Initialise(screensSceneGod);
        _soundPlayer = soundPlayer;
        (CanvasGroupButton Button, Action Action)[] buttons =
        [
            (HomeButton, GoHome),
            (BattleHubButton, OpenBattleHub),
            (ArenaBackButton, OpenBattleHub),
            (LoadoutButton, OpenLoadout),
            (ShopButton, OpenShop),
            (LeaderboardButton, OpenLeaderboard),
            (ProfileButton, OpenProfile),
            (DiscordButton, OpenDiscord),
            (ContinueButton, Continue),
            (LevelsButton, GoToLevelsScreen),
            (SkirmishButton, GoToSkirmishScreen),
            (GauntletButton, GoToGauntlet),
            (BattleButton, GotoPvPMode),
            (CoinBattleButton, GotoCoinBattle),
            (PrivateMatchButton, ShowPrivateMatchPanel),
        ];
        foreach ((CanvasGroupButton button, Action action) in buttons)
            button.Initialise(soundPlayer, action, this);
        DiscordButton.SceneObject.IsActive = OperatingSystem.IsWindows() && WebAddresses.Current.Community.Length > 0;

        GauntletPrompt.Initialise(soundPlayer, screensSceneGod.ResumeGauntlet, StartNewGauntletRun);
        BattlePanel.Initialise(screensSceneGod);
        CoinBattleController.Initialise(screensSceneGod);
        LeaderboardPanel.Initialise(screensSceneGod);
        ArenaSelectPanel.Initialise(screensSceneGod, soundPlayer, CoinBattleController);
        foreach (ScreenController panel in (ScreenController[])[BattlePanel, LeaderboardPanel, ArenaSelectPanel])
            panel.SceneObject.IsActive = false;
        PlayerInfoPanel.SceneObject.IsActive = false;
    }

    public override void OnPresenting(object? activationParameter)
    {
        StepTimer timer = new("HUB_TIMING", "BattleHubScreensController.OnPresenting", "entry");
        base.OnPresenting(activationParameter);
        OpenBattleHub();
        timer.Record("after_open_battle_hub");
        Refresh();
        timer.Record("after_player_info_update");
        ArmAutomation();
        PrefabFactory.StartLoadoutWarmupInBackground(DataProvider.GameModel).Forget("Warming up the loadout");
    }

    public override void OnResuming()
    {
        Refresh();
        if (CurrentPanel == LeaderboardPanel)
            LeaderboardPanel.Load();
    }

    public override void Cancel() => GoHome();

    /// <summary>Shows the saved game as it is now; the loadout or the cloud may have changed it.</summary>
    public void Refresh()
    {
        PlayerInfoPanel.UpdateInfo();
        Ranker.DisplayRank(DataProvider.GameModel.LifetimeDestructionScore);
        ContinueCard.Show(DataProvider.LockedInfo.NextLevel);
        GateButtons();
        ShowCurrentTab();
    }

    public void GoHome()
    {
        if (CurrentPanel == ArenaSelectPanel)
            OpenBattleHub();
        else
            _screensSceneGod.GoToHomeScreen();
    }

    public void OpenBattleHub() => GoToScreen(BattlePanel);

    public void OpenLeaderboard()
    {
        GoToScreen(LeaderboardPanel);
        LeaderboardPanel.Load();
    }

    public void OpenArenas() => GoToScreen(ArenaSelectPanel);

    public void OpenLoadout() => _screensSceneGod.GoToLoadoutScreen();

    public void OpenProfile() => _screensSceneGod.GoToLoadoutScreen(openProfile: true);

    public void OpenShop() => _screensSceneGod.GotoShopScreen();

    public void OpenDiscord() => GameHost.Current.Window.OpenLink(WebAddresses.Current.Community);

    protected override void OnFrame() => GateButtons();

    private void GoToScreen(ScreenController destination)
    {
        if (destination != CurrentPanel)
        {
            if (CurrentPanel is not null)
            {
                CurrentPanel.OnDismissing();
                CurrentPanel.SceneObject.IsActive = false;
                _soundPlayer.PlaySoundAsync(SoundKeys.UI.ScreenChange).Forget("The sound of a screen change");
            }

            CurrentPanel = destination;
            destination.SceneObject.IsActive = true;
            destination.OnPresenting(null);
        }

        ShowCurrentTab();
    }

    private void ShowCurrentTab()
    {
        bool showsLeaderboard = CurrentPanel == LeaderboardPanel;
        BattleHubButton.IsSelected = !showsLeaderboard;
        LeaderboardButton.IsSelected = showsLeaderboard;

        // The leaderboard's first player stands where the captain does.
        if (showsLeaderboard)
            Captain.Hide();
        else
            Captain.RestoreSingleCaptainPreview();
    }
}

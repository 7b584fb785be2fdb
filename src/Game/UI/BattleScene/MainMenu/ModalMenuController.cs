using Ironwake.Cruisers;
using Ironwake.Data;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils.Properties;

namespace Ironwake.UI.BattleScene.MainMenu;

/// <summary>The menu within a battle: its pages and the bonuses in force. Time stands still while it is open.</summary>
public sealed class ModalMenuController : SceneComponent
{
    public const int MenuCanvasSortingOrder = 100;

    private readonly SettableBroadcastingProperty<bool> _isVisible = new(false);
    private IReadOnlyList<BoostStats> _hullBoosts = [];
    private SpeedComponents? _speed;
    private GameSpeedButton? _speedToResume;

    public ModalMenuController() => IsVisible = new BroadcastingProperty<bool>(_isVisible);

    public required MainMenuButtonsPanel ButtonsPanel { get; init; }

    public required InGameSettingsPanel SettingsPanel { get; init; }

    public PauseBonusStatsController? PauseBonusStats { get; init; }

    public IBroadcastingProperty<bool> IsVisible { get; }

    /// <param name="speed">Nothing for a battle whose time can't be stopped.</param>
    public void Initialise(BattleHudArgs args, IMainMenuManager mainMenuManager, SpeedComponents? speed)
    {
        _hullBoosts = args.PlayerCruiser.Boosts;
        _speed = speed;
        ButtonsPanel.Initialise(args.UISoundPlayer, ApplicationModel.Mode, mainMenuManager);
        SettingsPanel.Initialise(args.UISoundPlayer, mainMenuManager, DataProvider.SettingsManager);
        HideMenu();
    }

    public void ShowMenu()
    {
        SceneObject.IsActive = true;
        ButtonsPanel.Show();
        SettingsPanel.Hide();
        PauseBonusStats?.Refresh(BattleBonusAggregator.Aggregate(
            _hullBoosts, ApplicationModel.Mode == GameMode.Gauntlet ? DataProvider.GameModel.GauntletRun : null));

        _speedToResume ??= _speed?.SpeedButtonGroup.SelectedButton;
        _speed?.SpeedButtonGroup.SelectedButton = _speed.PauseButton;
        _isVisible.Value = true;
    }

    public void HideMenu()
    {
        SceneObject.IsActive = false;
        if (_speedToResume is not null)
            _speed?.SpeedButtonGroup.SelectedButton = _speedToResume;

        _speedToResume = null;
        _isVisible.Value = false;
    }

    public void ShowSettings()
    {
        ButtonsPanel.Hide();
        SettingsPanel.Show();
    }
}

/// <summary>The menu's first page. The tutorial can be skipped, but neither lost nor begun again; a Gauntlet run has one life.</summary>
public sealed class MainMenuButtonsPanel : Panel
{
    public required CanvasGroupButton EndGameButton { get; init; }

    public required CanvasGroupButton SkipTutorialButton { get; init; }

    public required CanvasGroupButton ResumeButton { get; init; }

    public required CanvasGroupButton RetryButton { get; init; }

    public required CanvasGroupButton SettingsButton { get; init; }

    public void Initialise(SingleSoundPlayer soundPlayer, GameMode mode, IMainMenuManager mainMenuManager)
    {
        EndGameButton.Initialise(soundPlayer, mainMenuManager.QuitGame);
        SkipTutorialButton.Initialise(soundPlayer, mainMenuManager.QuitGame);
        ResumeButton.Initialise(soundPlayer, mainMenuManager.DismissMenu);
        RetryButton.Initialise(soundPlayer, mainMenuManager.RetryLevel);
        SettingsButton.Initialise(soundPlayer, mainMenuManager.ShowSettings);

        // Whoever gives up a round of the Gauntlet gives up the run.
        if (mode == GameMode.Gauntlet)
            EndGameButton.SceneObject.GetComponentInChildren<LocalisedText>(includeInactive: true)!.Key = "Gauntlet/AbandonRun";

        (mode == GameMode.Tutorial ? EndGameButton : SkipTutorialButton).DestroySelf();
        if (mode is GameMode.Tutorial or GameMode.Gauntlet or GameMode.PvP_1VS1)
            RetryButton.DestroySelf();
    }
}

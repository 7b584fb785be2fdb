using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Settings;
using Ironwake.Engine;
using Ironwake.Scenes;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.UI.ScreensScene.SettingsScreen;

/// <summary>
/// Lets the player change the settings. Nothing is stored before Save, and leaving the screen throws away what wasn't.
/// </summary>
public sealed partial class SettingsScreenController : ScreenController
{
    private const string TAG = "[SettingsScreen]";

    private SettingsManager? _settingsManager;

    public required SaveButton SaveButton { get; init; }
    public required CancelButton CancelButton { get; init; }
    public required CanvasGroupButton ResetHotkeysButton { get; init; }

    public required Panel GameSettingsPanel { get; init; }
    public required HotkeysPanel HotkeysPanel { get; init; }
    public required Panel AudioPanel { get; init; }
    public required Panel VideoPanel { get; init; }

    public required CanvasGroupButton GameSettingsButton { get; init; }
    public required CanvasGroupButton HotkeysButton { get; init; }
    public required CanvasGroupButton AudioButton { get; init; }

    /// <summary>The tab of <see cref="VideoPanel"/>.</summary>
    public CanvasGroupButton? LanguageButton { get; init; }

    /// <summary>Else the hotkeys come first, on a device that has keys.</summary>
    public bool ShowGameSettingsFirst { get; init; } = true;

    public ISystemInfo SystemInfo { get; set; } = SystemInfoIW.Instance;

    private (Panel Page, CanvasGroupButton? Button)[] Tabs =>
        [(GameSettingsPanel, GameSettingsButton), (HotkeysPanel, HotkeysButton), (AudioPanel, AudioButton), (VideoPanel, LanguageButton)];

    /// <summary>Called once.</summary>
    public void Initialise(ScreensSceneGod screensSceneGod, SingleSoundPlayer soundPlayer, SettingsManager settingsManager, HotkeysModel hotkeysModel)
    {
        Initialise(screensSceneGod);
        MessageBoxBig ??= screensSceneGod.MessageBoxBig;
        _settingsManager = settingsManager;
        CancelButton.Initialise(soundPlayer, this);

        // The save button's set-up stores what these two change.
        if (settingsManager.ScrollSpeedLevel < ScrollLevels.Min || settingsManager.ScrollSpeedLevel > ScrollLevels.Max)
            settingsManager.ScrollSpeedLevel = SettingsModel.DEFAULT_SCROLL_SPEED_LEVEL;
        Attempt("InitialiseGraphicsSettings failed (non-fatal)", DataProvider.GameModel.Settings.InitialiseGraphicsSettings);

        BindControls(settingsManager);
        HotkeysPanel.Initialise(hotkeysModel);
        SaveButton.Initialise(soundPlayer, this, settingsManager, _values, HotkeysPanel);
        ResetHotkeysButton.Initialise(soundPlayer, HotkeysPanel.ResetToDefaults);
        GameSettingsButton.Initialise(soundPlayer, ShowGameSettings, this);
        HotkeysButton.Initialise(soundPlayer, ShowHotkeys, this);
        AudioButton.Initialise(soundPlayer, ShowAudioSettings, this);
        LanguageButton?.Initialise(soundPlayer, ShowLanguageSettings, this);
        ShowTab();
        InitialiseAccount(soundPlayer);
    }

    public override void Cancel()
    {
        if (IsInitialised)
            _screensSceneGod.GoToHomeScreen();
        else
            Log.Error($"{TAG} Cancel ignored: screen was not initialised.");
    }

    /// <summary>Other screens change settings too, and the player may have signed in since.</summary>
    public override void OnPresenting(object? activationParameter)
    {
        base.OnPresenting(activationParameter);
        DiscardUnsavedChanges();
        DisplayUserID();
    }

    public override void OnDismissing()
    {
        base.OnDismissing();
        DiscardUnsavedChanges();
    }

    public void DiscardUnsavedChanges()
    {
        if (_settingsManager is null)
            return;

        Attempt("Failed to discard unsaved changes (non-fatal)", () =>
        {
            HotkeysPanel.ResetToSavedState();
            foreach (WorkingValue value in _values)
                value.Discard();
        });
    }

    /// <summary>Opens the first tab.</summary>
    public void ShowTab()
    {
        HotkeysButton.IsVisible = !SystemInfo.IsHandheld;
        if (ShowGameSettingsFirst || SystemInfo.IsHandheld)
            ShowGameSettings();
        else
            ShowHotkeys();
    }

    public void ShowGameSettings()
    {
        Show(GameSettingsPanel);
        RefreshOpenToChallenge();
    }

    public void ShowHotkeys() => Show(HotkeysPanel);

    public void ShowAudioSettings() => Show(AudioPanel);

    public void ShowLanguageSettings() => Show(VideoPanel);

    private static void Attempt(string failure, Action action)
    {
        try
        {
            action();
        }
        catch (Exception exception)
        {
            Log.Warning($"{TAG} {failure}: {exception.Message}");
        }
    }

    private void Show(Panel chosen)
    {
        foreach ((Panel page, CanvasGroupButton? button) in Tabs)
        {
            button?.IsSelected = page == chosen;
            if (page == chosen)
                page.Show();
            else
                page.Hide();
        }

        ResetHotkeysButton.IsVisible = chosen == HotkeysPanel;
    }
}

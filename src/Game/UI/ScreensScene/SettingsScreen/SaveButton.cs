using System.Numerics;
using Ironwake.Data.Settings;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.UI.Sound.Players;

namespace Ironwake.UI.ScreensScene.SettingsScreen;

/// <summary>Turns the working values into stored settings. It is enabled only while one of them differs.</summary>
public sealed class SaveButton : ElementWithClickSound
{
    private SettingsManager _settingsManager = null!;
    private IReadOnlyList<WorkingValue> _values = [];
    private HotkeysPanel _hotkeysPanel = null!;

    public bool ShouldBeEnabled => _values.Any(value => value.Differs) || _hotkeysPanel.IsDirty.Value;

    protected override CanvasGroup? CanvasGroup => GetComponent<CanvasGroup>();

    /// <summary>Saves the game once.</summary>
    public void Initialise(
        SingleSoundPlayer soundPlayer, IDismissableEmitter parent, SettingsManager settingsManager, IReadOnlyList<WorkingValue> values,
        HotkeysPanel hotkeysPanel)
    {
        Initialise(soundPlayer, null, parent);
        _settingsManager = settingsManager;
        _values = values;
        _hotkeysPanel = hotkeysPanel;
        foreach (WorkingValue value in values)
            value.Changed += UpdateEnabledStatus;
        hotkeysPanel.IsDirty.ValueChanged += (_, _) => UpdateEnabledStatus();
        Save();
    }

    public void UpdateEnabledStatus() => Enabled = ShouldBeEnabled;

    protected override void OnClicked()
    {
        base.OnClicked();
        _hotkeysPanel.UpdateHotkeysModel();
        (ScreenDisplayMode, Vector2) display = (_settingsManager.DisplayMode, _settingsManager.Resolution);
        foreach (WorkingValue value in _values)
            value.Store();

        // Whoever saves a volume may have resized the window, or started the game with a size of its own.
        IWindow window = GameHost.Current.Window;
        if (display != (_settingsManager.DisplayMode, _settingsManager.Resolution))
            _settingsManager.ApplyTo(window);
        window.HasVerticalSync = _settingsManager.VSync;
        Save();
    }

    private void Save()
    {
        _settingsManager.Save();
        UpdateEnabledStatus();
    }
}

/// <summary>Takes a screen's way back.</summary>
public sealed class CancelButton : CanvasGroupButton
{
    public void Initialise(SingleSoundPlayer soundPlayer, ScreenController screen) => Initialise(soundPlayer, screen.Cancel, screen);
}

using Ironwake.Data.Models;
using Ironwake.Data.Settings;
using Ironwake.Engine;
using Ironwake.Integrations.Discord;
using Ironwake.UI.ScreensScene.SettingsScreen;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils.DataStructures;
using Ironwake.Utils.Properties;

namespace Ironwake.UI.BattleScene.MainMenu;

/// <summary>The menu's second page. Volumes are heard at once; what isn't saved is forgotten when the menu closes.</summary>
public sealed class InGameSettingsPanel : Panel
{
    private readonly List<InGameSetting> _settings = [];
    private SettingsManager? _settingsManager;
    private bool _openToChallengeInitialised;

    public required CanvasGroupButton SaveButton { get; init; }

    public required CanvasGroupButton CancelButton { get; init; }

    public required FloatSliderController MasterVolumeSlider { get; init; }

    public required FloatSliderController MusicVolumeSlider { get; init; }

    public required FloatSliderController EffectVolumeSlider { get; init; }

    public required FloatSliderController AlertVolumeSlider { get; init; }

    public required FloatSliderController InterfaceVolumeSlider { get; init; }

    public required FloatSliderController AmbientVolumeSlider { get; init; }

    public required SliderController ZoomSlider { get; init; }

    public required SliderController ScrollSlider { get; init; }

    public required ToggleController ShowToolTipsToggle { get; init; }

    public required ToggleController OpenToChallengeToggle { get; init; }

    public required SceneObject OpenToChallengeDiscordHint { get; init; }

    public void Initialise(SingleSoundPlayer soundPlayer, IMainMenuManager mainMenuManager, SettingsManager stored)
    {
        _settingsManager = stored;

        AddVolume(MasterVolumeSlider, () => stored.MasterVolume, value => stored.MasterVolume = value);
        AddVolume(EffectVolumeSlider, () => stored.EffectVolume, value => stored.EffectVolume = value);
        AddVolume(AmbientVolumeSlider, () => stored.AmbientVolume, value => stored.AmbientVolume = value);
        AddVolume(AlertVolumeSlider, () => stored.AlertVolume, value => stored.AlertVolume = value);
        AddVolume(InterfaceVolumeSlider, () => stored.InterfaceVolume, value => stored.InterfaceVolume = value);
        AddVolume(MusicVolumeSlider, () => stored.MusicVolume, value => stored.MusicVolume = value);

        ZoomSlider.Initialise(stored.ZoomSpeedLevel, new Range<int>(SettingsModel.MIN_ZOOM_SPEED_LEVEL, SettingsModel.MAX_ZOOM_SPEED_LEVEL));
        Add(ZoomSlider.SliderValue, ZoomSlider.ResetToDefaults, () => stored.ZoomSpeedLevel, value => stored.ZoomSpeedLevel = value);
        ScrollSlider.Initialise(
            stored.ScrollSpeedLevel, new Range<int>(SettingsModel.MIN_SCROLL_SPEED_LEVEL, SettingsModel.MAX_SCROLL_SPEED_LEVEL));
        Add(ScrollSlider.SliderValue, ScrollSlider.ResetToDefaults, () => stored.ScrollSpeedLevel, value => stored.ScrollSpeedLevel = value);

        ShowToolTipsToggle.Initialise(stored.ShowToolTips);
        Add(ShowToolTipsToggle.IsChecked, ShowToolTipsToggle.ResetToDefaults, () => stored.ShowToolTips, value => stored.ShowToolTips = value);
        RefreshOpenToChallenge();
        Add(
            OpenToChallengeToggle.IsChecked, OpenToChallengeToggle.ResetToDefaults,
            () => stored.OpenToChallenge, value => stored.OpenToChallenge = value);

        SaveButton.Initialise(soundPlayer, Save, mainMenuManager);
        CancelButton.Initialise(soundPlayer, mainMenuManager.DismissMenu);
        mainMenuManager.Dismissed += (_, _) => Forget();
        UpdateSaveButton();
        stored.Save();
    }

    protected override void OnEnabled()
    {
        DiscordLinkStatus.Linked += RefreshOpenToChallenge;
        RefreshOpenToChallenge();
    }

    protected override void OnDisabled() => DiscordLinkStatus.Linked -= RefreshOpenToChallenge;

    /// <summary>A battle can end while its menu is open.</summary>
    protected override void OnGone() => _settingsManager?.ClearVolumePreview();

    private void AddVolume(FloatSliderController slider, Func<float> load, Action<float> store)
    {
        slider.Initialise(load(), new Range<float>(0, 1));
        slider.SliderValue.ValueChanged += (_, _) => PreviewVolumes();
        Add(slider.SliderValue, slider.ResetToDefaults, load, store);
    }

    private void Add<T>(IBroadcastingProperty<T> working, Action<T> show, Func<T> load, Action<T> store) =>
        _settings.Add(InGameSetting.Of(working, show, load, store, UpdateSaveButton));

    private void RefreshOpenToChallenge() => OpenToChallengeToggleBinder.Refresh(
        OpenToChallengeToggle, OpenToChallengeDiscordHint, _settingsManager, ref _openToChallengeInitialised);

    private void UpdateSaveButton() => SaveButton.Enabled = _settings.Any(setting => setting.IsChanged());

    private void PreviewVolumes() => _settingsManager!.SetVolumePreview(new VolumeSettingsSnapshot(
        MasterVolumeSlider.SliderValue.Value,
        MusicVolumeSlider.SliderValue.Value,
        EffectVolumeSlider.SliderValue.Value,
        AlertVolumeSlider.SliderValue.Value,
        InterfaceVolumeSlider.SliderValue.Value,
        AmbientVolumeSlider.SliderValue.Value));

    private void Save()
    {
        _settings.ForEach(setting => setting.Store());
        _settingsManager!.Save();
        _settingsManager.ClearVolumePreview();
        UpdateSaveButton();
    }

    private void Forget()
    {
        _settings.ForEach(setting => setting.Reset());
        _settingsManager!.ClearVolumePreview();
    }
}

/// <summary>A control of the settings page, tied to what it edits.</summary>
/// <param name="IsChanged">Whether the control differs from the stored setting.</param>
public sealed record InGameSetting(Func<bool> IsChanged, Action Store, Action Reset)
{
    public static InGameSetting Of<T>(IBroadcastingProperty<T> working, Action<T> show, Func<T> load, Action<T> store, Action onChanged)
    {
        working.ValueChanged += (_, _) => onChanged();
        return new(() => !EqualityComparer<T>.Default.Equals(working.Value, load()), () => store(working.Value), () => show(load()));
    }
}

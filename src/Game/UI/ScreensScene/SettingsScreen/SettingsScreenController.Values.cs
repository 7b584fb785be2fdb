using System.Numerics;
using Ironwake.Data.Models;
using Ironwake.Data.Settings;
using Ironwake.Engine;
using Ironwake.Utils.DataStructures;
using Ironwake.Utils.Localisation;
using Ironwake.Utils.Properties;

namespace Ironwake.UI.ScreensScene.SettingsScreen;

// The controls, and which setting each of them edits.
public sealed partial class SettingsScreenController
{
    private const string BORDERLESS_WINDOW = "BorderlessWindow";

    private static readonly Range<float> Volumes = new(0, 1);
    private static readonly Range<int> ZoomLevels = new(SettingsModel.MIN_ZOOM_SPEED_LEVEL, SettingsModel.MAX_ZOOM_SPEED_LEVEL);
    private static readonly Range<int> ScrollLevels = new(SettingsModel.MIN_SCROLL_SPEED_LEVEL, SettingsModel.MAX_SCROLL_SPEED_LEVEL);

    private readonly List<WorkingValue> _values = [];

    public required DifficultyDropdown DifficultyDropdown { get; init; }
    public required LanguageDropdown LanguageDropdown { get; init; }
    public required ResolutionDropdown ResolutionDropdown { get; init; }

    public required SliderController ZoomSlider { get; init; }
    public required SliderController ScrollSlider { get; init; }

    public required FloatSliderController MasterVolumeSlider { get; init; }
    public required FloatSliderController EffectVolumeSlider { get; init; }
    public required FloatSliderController AmbientVolumeSlider { get; init; }
    public required FloatSliderController AlertVolumeSlider { get; init; }
    public required FloatSliderController InterfaceVolumeSlider { get; init; }
    public required FloatSliderController MusicVolumeSlider { get; init; }

    public required ToggleController ShowInGameHintsToggle { get; init; }
    public required ToggleController ShowToolTipsToggle { get; init; }
    public required ToggleController AltDroneSoundsToggle { get; init; }
    public required ToggleController FullScreenToggle { get; init; }
    public required ToggleController VSyncToggle { get; init; }
    public required ToggleController TurboToggle { get; init; }
    public required ToggleController RichToggle { get; init; }
    public required ToggleController HecklesToggle { get; init; }

    /// <summary>A copy of <see cref="FullScreenToggle"/>, if left out.</summary>
    public ToggleController? BorderlessWindowToggle { get; set; }

    public ToggleController? OpenToChallengeToggle { get; init; }

    private void BindControls(SettingsManager settings)
    {
        BindDropdowns(settings);
        BindDisplay(settings);

        Bind(ZoomSlider, ZoomLevels, () => settings.ZoomSpeedLevel, level => settings.ZoomSpeedLevel = level);
        Bind(ScrollSlider, ScrollLevels, () => settings.ScrollSpeedLevel, level => settings.ScrollSpeedLevel = level);

        Bind(MasterVolumeSlider, Volumes, () => settings.MasterVolume, volume => settings.MasterVolume = volume);
        Bind(EffectVolumeSlider, Volumes, () => settings.EffectVolume, volume => settings.EffectVolume = volume);
        Bind(AmbientVolumeSlider, Volumes, () => settings.AmbientVolume, volume => settings.AmbientVolume = volume);
        Bind(AlertVolumeSlider, Volumes, () => settings.AlertVolume, volume => settings.AlertVolume = volume);
        Bind(InterfaceVolumeSlider, Volumes, () => settings.InterfaceVolume, volume => settings.InterfaceVolume = volume);
        Bind(MusicVolumeSlider, Volumes, () => settings.MusicVolume, volume => settings.MusicVolume = volume);

        Bind(ShowInGameHintsToggle, () => settings.ShowInGameHints, isOn => settings.ShowInGameHints = isOn);
        Bind(ShowToolTipsToggle, () => settings.ShowToolTips, isOn => settings.ShowToolTips = isOn);
        Bind(AltDroneSoundsToggle, () => settings.AltDroneSounds, isOn => settings.AltDroneSounds = isOn);
        Bind(VSyncToggle, () => settings.VSync, isOn => settings.VSync = isOn);
        Bind(TurboToggle, () => settings.TurboMode, isOn => settings.TurboMode = isOn);
        Bind(RichToggle, () => settings.RichMode, isOn => settings.RichMode = isOn);
        Bind(HecklesToggle, () => settings.HecklesAllowed, isOn => settings.HecklesAllowed = isOn);

        RefreshOpenToChallenge();
        if (OpenToChallengeToggle is { } toggle)
        {
            _values.Add(WorkingValue.Of(
                toggle.IsChecked, isOn => OpenToChallengeToggleBinder.ResetIfReady(toggle, _openToChallengeInitialised, isOn),
                () => settings.OpenToChallenge, isOn => settings.OpenToChallenge = isOn));
        }
    }

    private void BindDropdowns(SettingsManager settings)
    {
        DifficultyDropdown.Initialise(settings.AIDifficulty);
        DifficultyDropdown.DifficultyChanged += Add(WorkingValue.Of(
            () => DifficultyDropdown.Difficulty, DifficultyDropdown.ResetToDefaults,
            () => settings.AIDifficulty, difficulty => settings.AIDifficulty = difficulty));

        // Until the player has chosen, the game speaks the system's language, and saving something else must not change that.
        string? spoken = GameHost.Current.Texts.SelectedLocale?.Name;
        LanguageDropdown.Initialise(settings.Language ?? spoken);
        LanguageDropdown.LanguageChanged += Add(WorkingValue.Of<string?>(
            () => LanguageDropdown.Language, LanguageDropdown.ResetToDefaults,
            () => settings.Language ?? spoken, language => settings.Language = language));
    }

    private void BindDisplay(SettingsManager settings)
    {
        string label = LocTableCache.CommonTable.GetString(BORDERLESS_WINDOW);
        BorderlessWindowToggle ??= SettingsToggleCloner.CloneBelow(FullScreenToggle, BORDERLESS_WINDOW, label)!;
        SettingsToggleCloner.SetLocalisedLabel(BorderlessWindowToggle, TableName.Common, BORDERLESS_WINDOW, label);

        DisplayControls display = new(ResolutionDropdown, FullScreenToggle, BorderlessWindowToggle);
        Bind(display.FullScreen, () => settings.DisplayMode == ScreenDisplayMode.FullScreen, _ => display.Store(settings));
        Bind(display.Borderless, () => settings.DisplayMode == ScreenDisplayMode.BorderlessWindow, _ => display.Store(settings));
        display.Connect();

        ResolutionDropdown.Initialise(settings.Resolution.X, settings.Resolution.Y);
        ResolutionDropdown.ResolutionChanged += Add(WorkingValue.Of<Vector2>(
            () => ResolutionDropdown.Resolution, size => ResolutionDropdown.ResetToDefaults(size.X, size.Y),
            () => settings.Resolution, _ => display.Store(settings)));
    }

    private void Bind<T>(SliderControllerBase<T> slider, IRange<T> range, Func<T> stored, Action<T> store) where T : struct
    {
        slider.Initialise(stored(), range);
        _values.Add(WorkingValue.Of(slider.SliderValue, slider.ResetToDefaults, stored, store));
    }

    private void Bind(ToggleController toggle, Func<bool> stored, Action<bool> store)
    {
        toggle.Initialise(stored());
        _values.Add(WorkingValue.Of(toggle.IsChecked, toggle.ResetToDefaults, stored, store));
    }

    /// <returns>What is to hear of the control's changes.</returns>
    private EventHandler Add(WorkingValue value)
    {
        _values.Add(value);
        return value.OnChanged;
    }
}

/// <summary>What a control holds for one setting, until it is stored or thrown away.</summary>
public sealed class WorkingValue
{
    private readonly Func<bool> _differs;

    private WorkingValue(Func<bool> differs, Action store, Action discard)
    {
        _differs = differs;
        Store = store;
        Discard = discard;
    }

    public event Action? Changed;

    /// <summary>Whether it isn't what is stored.</summary>
    public bool Differs => _differs();

    public Action Store { get; }

    /// <summary>Sets the control back to what is stored.</summary>
    public Action Discard { get; }

    /// <summary>For a control that has an event of its own, which is passed to <see cref="OnChanged"/>.</summary>
    public static WorkingValue Of<T>(Func<T> working, Action<T> reset, Func<T> stored, Action<T> store) =>
        new(() => !EqualityComparer<T>.Default.Equals(working(), stored()), () => store(working()), () => reset(stored()));

    public static WorkingValue Of<T>(IBroadcastingProperty<T> working, Action<T> reset, Func<T> stored, Action<T> store)
    {
        WorkingValue value = Of(() => working.Value, reset, stored, store);
        working.ValueChanged += value.OnChanged;
        return value;
    }

    public void OnChanged(object? sender, EventArgs e) => Changed?.Invoke();
}

/// <summary>The three controls that together say how the game is shown.</summary>
public sealed record DisplayControls(ResolutionDropdown ResolutionDropdown, ToggleController FullScreen, ToggleController Borderless)
{
    private static readonly Vector2 SmallestResolution = new(640, 360);

    public Vector2 Resolution => Vector2.Max(Vector2.Truncate(ResolutionDropdown.Resolution), SmallestResolution);

    public ScreenDisplayMode Mode =>
        FullScreen.IsChecked.Value ? ScreenDisplayMode.FullScreen
        : Borderless.IsChecked.Value ? ScreenDisplayMode.BorderlessWindow
        : ScreenDisplayMode.Windowed;

    /// <summary>From now on, either toggle turns the other one off, and the resolution can be chosen where it matters.</summary>
    public void Connect()
    {
        FullScreen.IsChecked.ValueChanged += (_, _) => TurnOff(Borderless, FullScreen);
        Borderless.IsChecked.ValueChanged += (_, _) => TurnOff(FullScreen, Borderless);
        Borderless.IsChecked.ValueChanged += (_, _) => OfferResolution();
        OfferResolution();

        // A borderless window is as large as the screen.
        void OfferResolution() => ResolutionDropdown.CanBeChanged = !Borderless.IsChecked.Value;

        static void TurnOff(ToggleController toggle, ToggleController other)
        {
            if (other.IsChecked.Value)
                toggle.ResetToDefaults(false);
        }
    }

    public void Store(SettingsManager settings)
    {
        settings.Resolution = Resolution;
        settings.DisplayMode = Mode;
        settings.FullScreen = Mode == ScreenDisplayMode.BorderlessWindow;
    }
}

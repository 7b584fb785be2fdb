using System.Numerics;
using Ironwake.Data.Models;
using Ironwake.Utils;

namespace Ironwake.Data.Settings;

/// <summary>
/// The one way to the player's settings. A change works at once and lasts once it is saved. While the player moves the
/// volume sliders in battle, the effective volumes follow them.
/// </summary>
/// <param name="saveGame">Saves the whole game.</param>
public sealed class SettingsManager(SettingsModel settings, Action saveGame)
{
    // Every engine and muzzle in a battle is one.
    private readonly Subscribers<EventHandler> _subscribers = new();
    private VolumeSettingsSnapshot? _volumePreview;

    /// <summary>Raised after a save, and whenever the effective volumes may have changed.</summary>
    public event EventHandler? SettingsSaved
    {
        add => _subscribers.Add(value);
        remove => _subscribers.Remove(value);
    }

    /// <summary>Never <see cref="Difficulty.Easy"/>, which old saved games may hold but no opponent can play.</summary>
    public Difficulty AIDifficulty
    {
        get => settings.AIDifficulty == Difficulty.Easy ? Difficulty.Normal : settings.AIDifficulty;
        set => settings.AIDifficulty = value;
    }

    public int ZoomSpeedLevel { get => settings.ZoomSpeedLevel; set => settings.ZoomSpeedLevel = value; }

    public int ScrollSpeedLevel { get => settings.ScrollSpeedLevel; set => settings.ScrollSpeedLevel = value; }

    public float MasterVolume { get => settings.MasterVolume; set => settings.MasterVolume = value; }

    public float MusicVolume { get => settings.MusicVolume; set => settings.MusicVolume = value; }

    public float EffectVolume { get => settings.EffectVolume; set => settings.EffectVolume = value; }

    public float AlertVolume { get => settings.AlertVolume; set => settings.AlertVolume = value; }

    public float InterfaceVolume { get => settings.InterfaceVolume; set => settings.InterfaceVolume = value; }

    public float AmbientVolume { get => settings.AmbientVolume; set => settings.AmbientVolume = value; }

    public string? Language { get => settings.Language; set => settings.Language = value; }

    public bool ShowInGameHints { get => settings.ShowInGameHints; set => settings.ShowInGameHints = value; }

    public bool ShowToolTips { get => settings.ShowToolTips; set => settings.ShowToolTips = value; }

    public bool AltDroneSounds { get => settings.AltDroneSounds; set => settings.AltDroneSounds = value; }

    public bool ShowAds { get => settings.ShowAds; set => settings.ShowAds = value; }

    public bool TurboMode { get => settings.TurboMode; set => settings.TurboMode = value; }

    public bool RichMode { get => settings.RichMode; set => settings.RichMode = value; }

    public bool HecklesAllowed { get => settings.HecklesAllowed; set => settings.HecklesAllowed = value; }

    public bool OpenToChallenge { get => settings.OpenToChallenge; set => settings.OpenToChallenge = value; }

    public bool VSync { get => settings.VSync; set => settings.VSync = value; }

    public bool FullScreen { get => settings.FullScreen; set => settings.FullScreen = value; }

    public ScreenDisplayMode DisplayMode { get => settings.DisplayMode; set => settings.DisplayMode = value; }

    public Vector2 Resolution { get => settings.Resolution; set => settings.Resolution = value; }

    public float EffectiveMasterVolume => _volumePreview?.MasterVolume ?? settings.MasterVolume;

    public float EffectiveMusicVolume => _volumePreview?.MusicVolume ?? settings.MusicVolume;

    public float EffectiveEffectVolume => _volumePreview?.EffectVolume ?? settings.EffectVolume;

    public float EffectiveAlertVolume => _volumePreview?.AlertVolume ?? settings.AlertVolume;

    public float EffectiveInterfaceVolume => _volumePreview?.InterfaceVolume ?? settings.InterfaceVolume;

    public float EffectiveAmbientVolume => _volumePreview?.AmbientVolume ?? settings.AmbientVolume;

    public void Save()
    {
        saveGame();
        _subscribers.Raise(this);
    }

    public void SetVolumePreview(VolumeSettingsSnapshot preview)
    {
        _volumePreview = preview;
        _subscribers.Raise(this);
    }

    public void ClearVolumePreview()
    {
        if (_volumePreview is null)
            return;

        _volumePreview = null;
        _subscribers.Raise(this);
    }
}

/// <summary>How hard the computer opponent plays. The numbers are part of the saved game.</summary>
public enum Difficulty
{
    /// <summary>No longer offered; only old saved games hold it.</summary>
    Easy = 0,
    Normal = 1,
    Hard = 2,
    Harder = 3,
}

/// <summary>Volumes that the player tries out before saving them.</summary>
public sealed record VolumeSettingsSnapshot(
    float MasterVolume,
    float MusicVolume,
    float EffectVolume,
    float AlertVolume,
    float InterfaceVolume,
    float AmbientVolume);

using System.Numerics;
using Ironwake.Data.Settings;
using Ironwake.Utils;
using Ironwake.Utils.PlatformAbstractions.Audio;

namespace Ironwake.UI.Sound.AudioSources;

/// <summary>A sound source whose volume follows the player's settings until it is disposed.</summary>
public abstract class VolumeAwareAudioSource : IAudioSource, IManagedDisposable
{
    private readonly IAudioSource _audioSource;
    private readonly SettingsManager _settingsManager;

    protected VolumeAwareAudioSource(IAudioSource audioSource, SettingsManager settingsManager)
    {
        _audioSource = audioSource;
        _settingsManager = settingsManager;
        _settingsManager.SettingsSaved += OnSettingsSaved;
        // What a subclass keeps from its own constructor's parameters is there already.
        ApplyVolume();
    }

    public bool IsPlaying => _audioSource.IsPlaying;

    public AudioClipWrapper? AudioClip { set => _audioSource.AudioClip = value; }

    /// <summary>A volume set here holds until the settings change.</summary>
    public float Volume
    {
        get => _audioSource.Volume;
        set => _audioSource.Volume = value;
    }

    public Vector2 Position
    {
        get => _audioSource.Position;
        set => _audioSource.Position = value;
    }

    public bool IsActive
    {
        get => _audioSource.IsActive;
        set => _audioSource.IsActive = value;
    }

    public void Play(bool isSpatial, bool loop) => _audioSource.Play(isSpatial, loop);

    public void Stop() => _audioSource.Stop();

    public void FreeAudioClip() => _audioSource.FreeAudioClip();

    public void DisposeManagedState() => _settingsManager.SettingsSaved -= OnSettingsSaved;

    protected abstract float GetVolume(SettingsManager settingsManager);

    private void ApplyVolume() => Volume = GetVolume(_settingsManager);

    private void OnSettingsSaved(object? sender, EventArgs e) => ApplyVolume();
}

using System.Numerics;
using Ironwake.Data.Settings;
using Ironwake.Engine.Sound;
using Ironwake.Utils;
using Ironwake.Utils.PlatformAbstractions.Audio;

namespace Ironwake.UI.Sound;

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

/// <summary>A sound source with the volume of one of the channels, also while the player tries volumes out.</summary>
public sealed class EffectVolumeAudioSource(
    IAudioSource audioSource, SettingsManager settingsManager, VolumeChannel channel = VolumeChannel.Effects)
    : VolumeAwareAudioSource(audioSource, settingsManager)
{
    /// <summary>A source for clicks and the like, which are heard while the battle is paused too, and when they end a scene.</summary>
    public static EffectVolumeAudioSource ForInterface(SoundSource source, SettingsManager settingsManager)
    {
        source.IgnoresPause = true;
        source.OutlivesObject = true;
        return new EffectVolumeAudioSource(new AudioSourceIW(source), settingsManager, VolumeChannel.Interface);
    }

    protected override float GetVolume(SettingsManager settingsManager) => settingsManager.EffectiveMasterVolume * channel switch
    {
        VolumeChannel.Alerts => settingsManager.EffectiveAlertVolume,
        VolumeChannel.Interface => settingsManager.EffectiveInterfaceVolume,
        VolumeChannel.Ambient => settingsManager.EffectiveAmbientVolume,
        VolumeChannel.Music => settingsManager.EffectiveMusicVolume,
        VolumeChannel.Effects => settingsManager.EffectiveEffectVolume,
        _ => throw new ArgumentOutOfRangeException(nameof(channel), channel, null),
    };
}

/// <summary>A sound source for music outside battles. It keeps to the saved volumes while the player tries others out.</summary>
public sealed class MusicVolumeAudioSource(IAudioSource audioSource, SettingsManager settingsManager)
    : VolumeAwareAudioSource(audioSource, settingsManager)
{
    protected override float GetVolume(SettingsManager settingsManager) =>
        settingsManager.MusicVolume * settingsManager.MasterVolume;
}

/// <summary>The kinds of sound that have a volume of their own in the settings.</summary>
public enum VolumeChannel
{
    Effects = -1,
    Alerts = 0,
    Interface = 1,
    Ambient = 2,
    Music = 3,
}

/// <summary>Keeps the sources of one object at the volume of effects.</summary>
public sealed class AudioSourceGroup : IManagedDisposable
{
    private readonly IReadOnlyList<IAudioSource> _audioSources;
    private readonly SettingsManager _settingsManager;

    public AudioSourceGroup(SettingsManager settingsManager, IReadOnlyList<IAudioSource> audioSources)
    {
        _settingsManager = settingsManager;
        _audioSources = audioSources;
        ApplyVolume();
        _settingsManager.SettingsSaved += OnSettingsSaved;
    }

    public void DisposeManagedState() => _settingsManager.SettingsSaved -= OnSettingsSaved;

    private void OnSettingsSaved(object? sender, EventArgs e) => ApplyVolume();

    private void ApplyVolume()
    {
        float volume = _settingsManager.EffectiveEffectVolume * _settingsManager.EffectiveMasterVolume;
        foreach (IAudioSource source in _audioSources)
            source.Volume = volume;
    }
}

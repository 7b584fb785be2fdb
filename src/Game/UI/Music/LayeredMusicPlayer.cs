using Ironwake.Data.Settings;
using Ironwake.Utils;
using Ironwake.Utils.PlatformAbstractions.Audio;

namespace Ironwake.UI.Music;

/// <summary>Plays the two layers of a battle's music in step. The second one is silent until it is asked for.</summary>
public sealed class LayeredMusicPlayer : IManagedDisposable
{
    private const float FADE_TIME_IN_S = 2;

    private readonly AudioVolumeFade _fade;
    private readonly IAudioSource _primarySource;
    private readonly IAudioSource _secondarySource;
    private readonly SettingsManager _settingsManager;
    private bool _isDisposed;
    private bool _isSecondaryWanted;

    public LayeredMusicPlayer(
        AudioVolumeFade fade, IAudioSource primarySource, IAudioSource secondarySource, SettingsManager settingsManager)
    {
        _fade = fade;
        _primarySource = primarySource;
        _secondarySource = secondarySource;
        _settingsManager = settingsManager;
        _settingsManager.SettingsSaved += OnSettingsSaved;
    }

    private float MusicVolume => _settingsManager.EffectiveMusicVolume * _settingsManager.EffectiveMasterVolume;

    private float SecondaryVolume => _isSecondaryWanted ? MusicVolume : 0;

    public void Play()
    {
        if (_primarySource.IsPlaying)
            return;

        _primarySource.Volume = MusicVolume;
        _primarySource.Play(isSpatial: false, loop: true);
        _secondarySource.Volume = 0;
        _secondarySource.Play(isSpatial: false, loop: true);
    }

    public void PlaySecondary() => FadeSecondary(isWanted: true);

    public void StopSecondary() => FadeSecondary(isWanted: false);

    public void Stop()
    {
        _primarySource.Stop();
        _secondarySource.Stop();
    }

    public void DisposeManagedState()
    {
        if (_isDisposed)
            return;

        _isDisposed = true;
        _settingsManager.SettingsSaved -= OnSettingsSaved;
        _primarySource.FreeAudioClip();
        _secondarySource.FreeAudioClip();
    }

    private void FadeSecondary(bool isWanted)
    {
        _isSecondaryWanted = isWanted;
        _fade.Stop();
        _fade.FadeToVolume(_secondarySource, SecondaryVolume, FADE_TIME_IN_S);
    }

    private void OnSettingsSaved(object? sender, EventArgs e)
    {
        _fade.Stop();
        _primarySource.Volume = MusicVolume;
        _secondarySource.Volume = SecondaryVolume;
    }
}

using Ironwake.Data.Settings;
using Ironwake.Utils;
using Ironwake.Utils.PlatformAbstractions.Audio;

namespace Ironwake.UI.Sound.AudioSources;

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

using Ironwake.Data.Settings;
using Ironwake.Utils.PlatformAbstractions.Audio;

namespace Ironwake.UI.Sound.AudioSources;

/// <summary>A sound source for music outside battles. It keeps to the saved volumes while the player tries others out.</summary>
public sealed class MusicVolumeAudioSource(IAudioSource audioSource, SettingsManager settingsManager)
    : VolumeAwareAudioSource(audioSource, settingsManager)
{
    protected override float GetVolume(SettingsManager settingsManager) =>
        settingsManager.MusicVolume * settingsManager.MasterVolume;
}

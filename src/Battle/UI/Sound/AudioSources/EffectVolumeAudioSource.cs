using Ironwake.Data.Settings;
using Ironwake.Engine.Sound;
using Ironwake.Utils.PlatformAbstractions.Audio;

namespace Ironwake.UI.Sound.AudioSources;

/// <summary>A sound source with the volume of one of the channels, also while the player tries volumes out.</summary>
public sealed class EffectVolumeAudioSource(
    IAudioSource audioSource, SettingsManager settingsManager, VolumeChannel channel = VolumeChannel.Effects)
    : VolumeAwareAudioSource(audioSource, settingsManager)
{
    /// <summary>A source for clicks and the like, which are heard while the battle is paused too.</summary>
    public static EffectVolumeAudioSource ForInterface(SoundSource source, SettingsManager settingsManager)
    {
        source.IgnoresPause = true;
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

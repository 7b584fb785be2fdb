using Ironwake.Utils.PlatformAbstractions.Audio;

namespace Ironwake.UI.Sound.ProjectileSpawners;

/// <summary>Plays the sound anew with every shot.</summary>
public sealed class ShortSoundPlayer(AudioClipWrapper? audioClip, IAudioSource audioSource)
    : ProjectileSpawnerSoundPlayer(audioClip, audioSource)
{
    public override void OnProjectileFired() => AudioSource.Play(isSpatial: true, loop: false);
}

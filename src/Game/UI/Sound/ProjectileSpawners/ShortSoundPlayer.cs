using Ironwake.Utils.PlatformAbstractions.Audio;

namespace Ironwake.UI.Sound.ProjectileSpawners;

/// <summary>Plays the sound anew with every shot.</summary>
public sealed class ShortSoundPlayer : IProjectileSpawnerSoundPlayer
{
    private readonly IAudioSource _audioSource;

    public ShortSoundPlayer(AudioClipWrapper? audioClip, IAudioSource audioSource)
    {
        _audioSource = audioSource;
        _audioSource.AudioClip = audioClip;
    }

    public void OnProjectileFired() => _audioSource.Play(isSpatial: true, loop: false);
}

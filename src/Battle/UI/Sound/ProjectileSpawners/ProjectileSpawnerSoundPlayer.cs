using Ironwake.Utils.PlatformAbstractions.Audio;

namespace Ironwake.UI.Sound.ProjectileSpawners;

/// <summary>Makes a weapon heard through a source that keeps its one clip.</summary>
public abstract class ProjectileSpawnerSoundPlayer : IProjectileSpawnerSoundPlayer
{
    protected ProjectileSpawnerSoundPlayer(AudioClipWrapper? audioClip, IAudioSource audioSource)
    {
        AudioSource = audioSource;
        AudioSource.AudioClip = audioClip;
    }

    protected IAudioSource AudioSource { get; }

    public abstract void OnProjectileFired();
}

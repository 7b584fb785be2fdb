using Ironwake.Utils.PlatformAbstractions.Audio;

namespace Ironwake.UI.Sound.Players;

/// <summary>Plays one sound at a time; the next cuts it off. Whoever loaded a sound releases it.</summary>
public sealed class SingleSoundPlayer(IAudioSource audioSource)
{
    public bool IsPlayingSound => audioSource.IsPlaying;

    /// <param name="sound">Nothing is silence.</param>
    public void PlaySound(AudioClipWrapper? sound, bool loop = false)
    {
        audioSource.Stop();
        audioSource.AudioClip = sound;
        audioSource.Play(isSpatial: false, loop);
    }

    /// <summary>Loads a sound and plays it. What plays now goes on until then.</summary>
    public async Task<AudioClipWrapper?> PlaySoundAsync(SoundKey soundKey, bool loop = false)
    {
        AudioClipWrapper? sound = await SoundFetcher.GetSoundAsync(soundKey);
        PlaySound(sound, loop);
        return sound;
    }

    public void Stop() => audioSource.Stop();
}

using Ironwake.Utils.PlatformAbstractions.Audio;

namespace Ironwake.UI.Sound.Players;

/// <summary>Plays one sound at a time; the next cuts it off. Whoever loaded a sound releases it.</summary>
public sealed class SingleSoundPlayer(IAudioSource audioSource)
{
    private int _numOfOrders;

    public bool IsPlayingSound => audioSource.IsPlaying;

    /// <param name="sound">Nothing is silence.</param>
    public void PlaySound(AudioClipWrapper? sound, bool loop = false)
    {
        _numOfOrders++;
        Start(sound, loop);
    }

    /// <summary>Loads a sound and plays it, unless one that was at hand began meanwhile. What plays now goes on until then.</summary>
    public async Task<AudioClipWrapper?> PlaySoundAsync(SoundKey soundKey, bool loop = false)
    {
        int orders = _numOfOrders;
        AudioClipWrapper? sound = await SoundFetcher.GetSoundAsync(soundKey);
        if (orders == _numOfOrders)
            Start(sound, loop);
        return sound;
    }

    public void Stop() => audioSource.Stop();

    private void Start(AudioClipWrapper? sound, bool loop)
    {
        audioSource.Stop();
        audioSource.AudioClip = sound;
        audioSource.Play(isSpatial: false, loop);
    }
}

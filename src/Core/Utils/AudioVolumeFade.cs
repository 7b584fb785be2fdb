using Ironwake.Engine;
using Ironwake.Utils.PlatformAbstractions.Audio;
using Ironwake.Utils.PlatformAbstractions.Time;
using Ironwake.Utils.Threading;

namespace Ironwake.Utils;

/// <summary>Fades the volume of sound sources over game time.</summary>
public sealed class AudioVolumeFade(CoroutineStarter coroutineStarter, ITime time)
{
    private int _stops;

    /// <summary>Starts a fade. Others that run go on beside it.</summary>
    public void FadeToVolume(IAudioSource audioSource, float targetVolume, float durationInS) =>
        coroutineStarter.StartRoutine(Fade(audioSource, targetVolume, durationInS));

    /// <summary>Ends all fades of this object and leaves the volumes where they are.</summary>
    public void Stop() => _stops++;

    private IEnumerator<Wait> Fade(IAudioSource audioSource, float targetVolume, float durationInS)
    {
        int stopsBefore = _stops;
        float startVolume = audioSource.Volume;
        float elapsedInS = 0;
        while (_stops == stopsBefore && elapsedInS < durationInS)
        {
            elapsedInS += time.DeltaTime;
            audioSource.Volume = float.Lerp(startVolume, targetVolume, Math.Min(elapsedInS / durationInS, 1));
            yield return Wait.NextFrame;
        }
    }
}

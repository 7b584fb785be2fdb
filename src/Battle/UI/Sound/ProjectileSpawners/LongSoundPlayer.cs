using Ironwake.Utils.PlatformAbstractions.Audio;
using Ironwake.Utils.Threading;

namespace Ironwake.UI.Sound.ProjectileSpawners;

/// <summary>Plays the sound once for a whole burst and stops it a moment after the last shot.</summary>
public sealed class LongSoundPlayer : ProjectileSpawnerSoundPlayer
{
    private const int MIN_BURST_SIZE = 2;

    private readonly IDeferrer _deferrer;
    private readonly int _burstSize;
    private readonly float _burstEndDelayInS;
    private int _burstIndex;
    private int _burst;

    public LongSoundPlayer(
        AudioClipWrapper? audioClip, IAudioSource audioSource, IDeferrer deferrer, int burstSize, float burstEndDelayInS)
        : base(audioClip, audioSource)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(burstSize, MIN_BURST_SIZE);
        _deferrer = deferrer;
        _burstSize = burstSize;
        _burstEndDelayInS = burstEndDelayInS;
    }

    public override void OnProjectileFired()
    {
        _burstIndex++;
        if (_burstIndex == 1)
        {
            _burst++;
            AudioSource.Play(isSpatial: true, loop: false);
        }
        else if (_burstIndex == _burstSize)
        {
            _burstIndex = 0;
            StopLater(_burst);
        }
    }

    private void StopLater(int burst) => _deferrer.Defer(
        () =>
        {
            // The next burst may have begun meanwhile; it needs its sound.
            if (burst == _burst)
                AudioSource.Stop();
        },
        _burstEndDelayInS);
}

using Ironwake.Utils.PlatformAbstractions.Audio;
using Ironwake.Utils.Threading;

namespace Ironwake.UI.Sound;

/// <summary>Makes a weapon heard.</summary>
public interface IProjectileSpawnerSoundPlayer
{
    /// <summary>Told of every shot.</summary>
    void OnProjectileFired();
}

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

/// <summary>Plays the sound anew with every shot.</summary>
public sealed class ShortSoundPlayer(AudioClipWrapper? audioClip, IAudioSource audioSource)
    : ProjectileSpawnerSoundPlayer(audioClip, audioSource)
{
    public override void OnProjectileFired() => AudioSource.Play(isSpatial: true, loop: false);
}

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

/// <summary>For weapons that fire without a sound.</summary>
public sealed class DummyProjectileSpawnerSoundPlayer : IProjectileSpawnerSoundPlayer
{
    public void OnProjectileFired() { }
}

/// <summary>Makes the sound players of weapons.</summary>
/// <param name="deferrer">Waits in game time.</param>
public sealed class SoundPlayerFactory(IDeferrer deferrer)
{
    /// <summary>The one for all weapons without a sound.</summary>
    public IProjectileSpawnerSoundPlayer DummyPlayer { get; } = new DummyProjectileSpawnerSoundPlayer();

    public async Task<IProjectileSpawnerSoundPlayer> CreateShortSoundPlayerAsync(SoundKey firingSound, IAudioSource audioSource) =>
        new ShortSoundPlayer(await SoundFetcher.GetSoundAsync(firingSound), audioSource);

    public async Task<IProjectileSpawnerSoundPlayer> CreateLongSoundPlayerAsync(
        SoundKey firingSound, IAudioSource audioSource, int burstSize, float burstEndDelayInS) =>
        new LongSoundPlayer(
            await SoundFetcher.GetSoundAsync(firingSound), audioSource, deferrer, burstSize, burstEndDelayInS);
}

using Ironwake.Utils.PlatformAbstractions.Audio;
using Ironwake.Utils.Threading;

namespace Ironwake.UI.Sound.ProjectileSpawners;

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

using Ironwake.UI.Sound.Players;
using Ironwake.UI.Sound.ProjectileSpawners;
using Ironwake.Utils.PlatformAbstractions.Audio;
using Ironwake.Utils.Threading;

namespace Ironwake.Utils.Factories;

/// <inheritdoc/>
public sealed class SoundFactoryProvider(IAudioSource announcements, IAudioSource uiSounds, IDeferrer deferrer)
    : ISoundFactoryProvider
{
    public IPrioritisedSoundPlayer PrioritisedSoundPlayer { get; } =
        new PrioritisedSoundPlayer(new SingleSoundPlayer(announcements));

    public IPrioritisedSoundPlayer DummySoundPlayer { get; } = new DummySoundPlayer();

    public SingleSoundPlayer UISoundPlayer { get; } = new(uiSounds);

    public SoundPlayerFactory SoundPlayerFactory { get; } = new(deferrer);

    /// <summary>For battles that nobody listens to.</summary>
    public static SoundFactoryProvider CreateSilent(IDeferrer deferrer)
    {
        SilentAudioSource silence = new();
        SoundFactoryProvider provider = new(silence, silence, deferrer);
        provider.PrioritisedSoundPlayer.Enabled = false;
        return provider;
    }
}

using Ironwake.UI.Sound;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils.PlatformAbstractions.Audio;
using Ironwake.Utils.Threading;

namespace Ironwake.Utils.Factories;

/// <summary>What makes a battle heard.</summary>
public sealed class SoundFactoryProvider(IAudioSource announcements, IAudioSource uiSounds, IDeferrer deferrer)
{
    /// <summary>Makes the announcements to the player.</summary>
    public IPrioritisedSoundPlayer PrioritisedSoundPlayer { get; } =
        new PrioritisedSoundPlayer(new SingleSoundPlayer(announcements));

    /// <summary>Takes the announcements that nobody should hear.</summary>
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

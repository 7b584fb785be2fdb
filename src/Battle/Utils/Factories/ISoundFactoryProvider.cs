using Ironwake.UI.Sound.Players;
using Ironwake.UI.Sound.ProjectileSpawners;

namespace Ironwake.Utils.Factories;

/// <summary>What makes a battle heard.</summary>
public interface ISoundFactoryProvider
{
    /// <summary>Makes the announcements to the player.</summary>
    IPrioritisedSoundPlayer PrioritisedSoundPlayer { get; }

    /// <summary>Takes the announcements that nobody should hear.</summary>
    IPrioritisedSoundPlayer DummySoundPlayer { get; }

    SingleSoundPlayer UISoundPlayer { get; }

    SoundPlayerFactory SoundPlayerFactory { get; }
}

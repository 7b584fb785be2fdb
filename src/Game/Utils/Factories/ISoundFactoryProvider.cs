using Ironwake.UI.Sound.ProjectileSpawners;

namespace Ironwake.Utils.Factories;

/// <summary>What makes a battle heard.</summary>
public interface ISoundFactoryProvider
{
    SoundPlayerFactory SoundPlayerFactory { get; }
}

namespace Ironwake.UI.Sound.ProjectileSpawners;

/// <summary>Makes a weapon heard.</summary>
public interface IProjectileSpawnerSoundPlayer
{
    /// <summary>Told of every shot.</summary>
    void OnProjectileFired();
}

namespace Ironwake.UI.Sound.ProjectileSpawners;

/// <summary>For weapons that fire without a sound.</summary>
public sealed class DummyProjectileSpawnerSoundPlayer : IProjectileSpawnerSoundPlayer
{
    public void OnProjectileFired() { }
}

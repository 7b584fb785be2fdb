using Ironwake.Buildables;
using Ironwake.Targets.TargetFinders;
using Ironwake.UI.Sound;

namespace Ironwake.Projectiles.Spawners;

/// <summary>Fires shells and bullets.</summary>
public sealed class ShellSpawner : ProjectileSpawner<ProjectileController>
{
    private ITargetFilter _targetFilter = null!;
    private IReadOnlyList<TargetType> _attackCapabilities = [];

    public Task InitialiseAsync(
        ProjectileSpawnerArgs args,
        SoundKey? firingSound,
        ITargetFilter targetFilter,
        IReadOnlyList<TargetType> attackCapabilities)
    {
        _targetFilter = targetFilter;
        _attackCapabilities = attackCapabilities;
        return InitialiseAsync(args, firingSound);
    }

    public ProjectileController SpawnShell(float angleInDegrees, bool isSourceMirrored)
    {
        ProjectileController shell = SpawnProjectile(FindLaunchVelocity(angleInDegrees, isSourceMirrored), _targetFilter);
        shell.AttackCapabilities = _attackCapabilities;
        return shell;
    }
}

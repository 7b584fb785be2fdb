using Ironwake.Buildables.Variants;
using Ironwake.Gauntlet;
using Ironwake.Projectiles.Spawners;

namespace Ironwake.Buildables.Buildings.Turrets.BarrelControllers;

/// <summary>Fires shells and bullets, one from each of its muzzles at the same time.</summary>
public sealed class ShellTurretBarrelController(BarrelSettings settings) : SpawnerBarrelController<ShellSpawner>(settings)
{
    public override ShotKind ShotKind => ShotKind.Shell;

    protected override int NumOfBarrels => Spawners.Count;

    public override void Fire(float angleInDegrees)
    {
        foreach (ShellSpawner spawner in Spawners)
            spawner.SpawnShell(angleInDegrees, IsSourceMirrored);
    }

    protected override Task InitialiseSpawnerAsync(ShellSpawner spawner, ProjectileSpawnerArgs args) =>
        spawner.InitialiseAsync(
            args, FiringSound, TargetFilter, GauntletTargeting.ExpandSurfaceCapabilities(TurretStats.AttackCapabilities));
}

using Ironwake.Buildables.Buildings.Turrets.BarrelControllers.Helpers;
using Ironwake.Buildables.Variants;
using Ironwake.Projectiles.Spawners;
using Ironwake.Targets.TargetFinders.Filters;

namespace Ironwake.Buildables.Buildings.Turrets.BarrelControllers;

/// <summary>
/// Launches missiles that home on the target. With a delay, the player sees the launcher at work before the missile
/// leaves; it flies at the target that was chosen then.
/// </summary>
public class MissileBarrelController(BarrelSettings settings) : SpawnerBarrelController<MissileSpawner>(settings)
{
    public override ShotKind ShotKind => ShotKind.Missile;

    public override void Fire(float angleInDegrees)
    {
        if (Settings.DelayInS > 0)
            LaunchLater(angleInDegrees, new TargetLife(Target));
        else
            Launch(angleInDegrees, Target);
    }

    protected override Task InitialiseSpawnerAsync(MissileSpawner spawner, ProjectileSpawnerArgs args) =>
        spawner.InitialiseAsync(args, FiringSound);

    protected override IBarrelFirer CreateFirer() => new BarrelFirer(this);

    /// <summary>What a missile that flies at the target may hit.</summary>
    protected virtual ITargetFilter FindTargetFilter(ITarget target) => TargetFilter;

    private void LaunchLater(float angleInDegrees, TargetLife chosen) =>
        ShotDeferrer.Defer(() => Launch(angleInDegrees, chosen.Target));

    private void Launch(float angleInDegrees, ITarget? target)
    {
        if (target.IsAlive())
            TakeNextSpawner().SpawnMissile(angleInDegrees, IsSourceMirrored, target, FindTargetFilter(target));
    }
}

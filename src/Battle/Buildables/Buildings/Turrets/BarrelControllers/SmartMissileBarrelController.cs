using Ironwake.Data.Static;
using Ironwake.Projectiles.Spawners;
using Ironwake.Projectiles.Stats;
using Ironwake.Targets.TargetFinders.Filters;
using Ironwake.UI.Sound;
using Ironwake.Utils.Factories;

namespace Ironwake.Buildables.Buildings.Turrets.BarrelControllers;

/// <summary>Launches missiles that choose their targets in flight.</summary>
public sealed class SmartMissileBarrelController(BarrelSettings settings)
    : SpawnerBarrelController<SmartMissileSpawner>(settings)
{
    private ITargetFilter _missileTargetFilter = null!;

    /// <summary>The angle of every launch, in degrees; none launches where the barrel points.</summary>
    public float? FixedFiringAngle { get; init; } = 90;

    protected override SoundKey FiringSound => SoundKeys.Firing.Missile;

    public override void Fire(float angleInDegrees) =>
        TakeNextSpawner().SpawnMissile(
            FactoryProvider.Rules.SmartMissileAngle ?? FixedFiringAngle ?? angleInDegrees, IsSourceMirrored, _missileTargetFilter);

    protected override Task InitialiseSpawnerAsync(SmartMissileSpawner spawner, ProjectileSpawnerArgs args)
    {
        _missileTargetFilter = new FactionAndTargetTypeFilter(args.EnemyCruiser.Faction, ProjectileStats.AttackCapabilities);
        return spawner.InitialiseAsync(args, FiringSound);
    }
}

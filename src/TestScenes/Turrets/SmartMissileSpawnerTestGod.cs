/*
 * Fires smart missiles from a spawner that no turret owns. Once the base class has set up the
 * enemies, InitialiseMissileAsync builds the target filter and a shooter for the blues, awaits the
 * spawner, and only then starts the routine that calls FireMissile.
 */
using Ironwake.Projectiles;
using Ironwake.Targets.TargetFinders;

namespace Ironwake.Scenes.Test.Turrets;

/// <summary>A bare spawner sends a smart missile straight up every two seconds.</summary>
internal sealed class SmartMissileSpawnerTestGod : SmartMissileTestGod
{
    private ITargetFilter _targetFilter = null!;

    public required SmartMissileSpawner MissileSpawner { get; init; }

    public required ProjectileStats ProjectileStats { get; init; }

    public void FireMissile() => MissileSpawner.SpawnMissile(angleInDegrees: 90, isSourceMirrored: false, _targetFilter);

    protected override async Task InitialiseMissileAsync(Helper helper, ICruiser redCruiser)
    {
        _targetFilter = new FactionAndTargetTypeFilter(Faction.Reds, ProjectileStats.AttackCapabilities);
        ITarget shooter = new NonSceneBehaviourTarget { StageObject = MissileSpawner.SceneObject, Faction = Faction.Blues };
        ProjectileSpawnerArgs args = new(shooter, ProjectileStats, Left.CruiserSpecificFactories, redCruiser);
        await MissileSpawner.InitialiseAsync(args, SoundKeys.Firing.Missile);
        // The first missile leaves after 0.5 seconds, the next ones at 2.5 and 4.5.
        Every(2, FireMissile, firstAfter: 0.5f);
    }
}

using System.Numerics;
using Ironwake.Buildables.Variants;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Projectiles;
using Ironwake.Projectiles.Beams;
using Ironwake.Targets.TargetFinders;
using Ironwake.UI.Sound;
using Ironwake.Utils;
using Ironwake.Utils.Factories;

namespace Ironwake.Buildables.Buildings.Turrets.BarrelControllers;

/// <summary>A barrel whose projectiles leave from one or more spawners on its object and below.</summary>
public abstract class SpawnerBarrelController<TSpawner>(BarrelSettings settings) : BarrelController(settings)
    where TSpawner : SceneComponent, IManagedDisposable
{
    private Transform _muzzle = null!;
    private int _nextSpawner;

    public override Vector2 ProjectileSpawnerPosition => _muzzle.Position2D;

    protected List<TSpawner> Spawners { get; private set; } = [];

    protected virtual SoundKey FiringSound => SoundKeys.Firing.FiringSoundToKey(Settings.FiringSound);

    public override void StaticInitialise()
    {
        base.StaticInitialise();
        Spawners = SceneObject.GetComponentsInChildren<TSpawner>(includeInactive: true);
        if (Spawners.Count == 0)
            throw new InvalidOperationException($"{SceneObject.Path} has no {typeof(TSpawner).Name}.");
        _muzzle = Spawners.Middle().Transform;
    }

    protected sealed override Task InternalInitialiseAsync(BarrelControllerArgs args)
    {
        ProjectileSpawnerArgs spawnerArgs = new(
            args.Parent, ProjectileStats, args.CruiserSpecificFactories, args.EnemyCruiser);

        // All in this frame: by the next one the owner may be destroyed and hidden.
        return Task.WhenAll(Spawners.Select(spawner => InitialiseSpawnerAsync(spawner, spawnerArgs)));
    }

    protected sealed override void Release()
    {
        foreach (TSpawner spawner in Spawners)
            spawner.DisposeManagedState();
    }

    protected abstract Task InitialiseSpawnerAsync(TSpawner spawner, ProjectileSpawnerArgs args);

    /// <summary>For weapons that launch from one tube after the other.</summary>
    protected TSpawner TakeNextSpawner()
    {
        TSpawner spawner = Spawners[_nextSpawner];
        _nextSpawner = (_nextSpawner + 1) % Spawners.Count;
        return spawner;
    }
}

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
        spawner.InitialiseAsync(args, FiringSound, TargetFilter);
}

/// <summary>Launches rockets and firecrackers, which fly a planned route.</summary>
public sealed class RocketBarrelController(BarrelSettings settings) : SpawnerBarrelController<RocketSpawner>(settings)
{
    public override ShotKind ShotKind => ShotKind.Missile;

    public override void Fire(float angleInDegrees) =>
        TakeNextSpawner().SpawnRocket(angleInDegrees, IsSourceMirrored, Target, TargetFilter);

    protected override Task InitialiseSpawnerAsync(RocketSpawner spawner, ProjectileSpawnerArgs args) =>
        spawner.InitialiseAsync(args, FiringSound);
}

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

/// <summary>Launches missiles that pass by everything but their own target.</summary>
public sealed class SamSiteBarrelController(BarrelSettings settings) : MissileBarrelController(settings)
{
    /// <summary>A missile may outlast its target, whose object may then fly for the missile's own side.</summary>
    protected override ITargetFilter FindTargetFilter(ITarget target) =>
        new CompositeTargetFilter(new ExactMatchTargetFilter { Target = target }, new FactionTargetFilter(target.Faction));
}

/// <summary>Launches missiles that choose their targets in flight.</summary>
public sealed class SmartMissileBarrelController(BarrelSettings settings)
    : SpawnerBarrelController<SmartMissileSpawner>(settings)
{
    private ITargetFilter _missileTargetFilter = null!;

    /// <summary>The angle of every launch, in degrees; none launches where the barrel points.</summary>
    public float? FixedFiringAngle { get; init; } = 90;

    public override ShotKind ShotKind => ShotKind.Missile;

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

/// <summary>Turns rockets and missiles against those who fired them.</summary>
public sealed class RocketHackerBarrelController(BarrelSettings settings) : BarrelController(settings)
{
    private LaserEmitter _laserEmitter = null!;
    private ITarget _hacker = null!;

    public override Vector2 ProjectileSpawnerPosition => _laserEmitter.Transform.Position2D;

    public override void StaticInitialise()
    {
        base.StaticInitialise();
        _laserEmitter = GetRequiredComponentInChildren<LaserEmitter>();
    }

    public override void Fire(float angleInDegrees)
    {
        if (Target is not { } rocket)
            return;

        MissileHijack.TryHijack(rocket, _hacker);
        _laserEmitter.FireVisualAt(rocket.Position);
    }

    protected override Task InternalInitialiseAsync(BarrelControllerArgs args)
    {
        _hacker = args.Parent;
        _laserEmitter.Initialise(args.TargetFilter, damagePerS: 0, args.Parent, args.Updater, TurretStats.RangeInM);
        return Task.CompletedTask;
    }

    protected override void Release() => _laserEmitter.DisposeManagedState();
}

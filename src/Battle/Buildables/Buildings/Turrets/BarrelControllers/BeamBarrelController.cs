using System.Numerics;
using Ironwake.Buildables.Buildings.Turrets.Stats;
using Ironwake.Effects;
using Ironwake.Projectiles.Beams;

namespace Ironwake.Buildables.Buildings.Turrets.BarrelControllers;

/// <summary>Keeps up a beam for a while and then lets it rest. It fires anew in each step of the beam.</summary>
public abstract class BeamBarrelController(BarrelSettings settings) : BarrelController(settings)
{
    private bool _isBeamOn;

    protected abstract float BeamDurationInS { get; }

    protected abstract float RestDurationInS { get; }

    /// <summary>Only the beginning of a beam looks like a shot.</summary>
    public sealed override void ShowShot()
    {
        if (!_isBeamOn)
            base.ShowShot();
        _isBeamOn = true;
    }

    protected abstract void StopBeam();

    protected sealed override FireIntervalManager CreateFireIntervalManager() => FireIntervalManager.ForBeams(
        new DurationProvider(() => BeamDurationInS), new DurationProvider(() => RestDurationInS));

    protected sealed override void CeaseFire()
    {
        if (_isBeamOn)
            StopBeam();
        _isBeamOn = false;
    }
}

/// <summary>Burns the first enemy on its line.</summary>
public sealed class LaserBarrelController(BarrelSettings settings) : BeamBarrelController(settings)
{
    private LaserEmitter _laserEmitter = null!;
    private LaserCooldownEffect? _laserCooldownEffect;

    public override Vector2 ProjectileSpawnerPosition => _laserEmitter.Transform.Position2D;

    public override bool CanFireWithoutTarget => _laserEmitter.FiresWithoutTarget;

    public override IDamageCapability DamageCapability => new DamageCapability(
        BeamDurationInS * LaserStats.DamagePerS / (BeamDurationInS + RestDurationInS), TurretStats.AttackCapabilities);

    protected override float BeamDurationInS => LaserStats.LaserDurationInS;

    /// <summary>Boosts of the fire rate make the laser cool faster.</summary>
    protected override float RestDurationInS => TurretStats.DurationInS;

    private LaserTurretStats LaserStats => (LaserTurretStats)BaseStats;

    public override void StaticInitialise()
    {
        base.StaticInitialise();
        _laserEmitter = GetRequiredComponentInChildren<LaserEmitter>();
    }

    public override void Fire(float angleInDegrees) => _laserEmitter.FireBeam(angleInDegrees, IsSourceMirrored);

    protected override Task InternalInitialiseAsync(BarrelControllerArgs args)
    {
        _laserEmitter.Initialise(args.TargetFilter, LaserStats.DamagePerS, args.Parent, args.Updater, LaserStats.RangeInM);
        _laserCooldownEffect = GetComponent<LaserCooldownEffectInitialiser>()?.CreateLaserCooldownEffect(_laserEmitter);
        return Task.CompletedTask;
    }

    protected override void StopBeam() => _laserEmitter.StopLaser();

    protected override void Release()
    {
        _laserCooldownEffect?.DisposeManagedState();
        _laserEmitter.DisposeManagedState();
    }
}

/// <summary>Fires its broad beam whenever it has cooled down, whatever lies ahead.</summary>
public sealed class IonBarrelController(BarrelSettings settings) : BeamBarrelController(settings)
{
    private const float LeastCycleInS = 0.01f;

    private IonBeamEmitter _ionEmitter = null!;

    public override Vector2 ProjectileSpawnerPosition => _ionEmitter.Transform.Position2D;

    public override bool CanFireWithoutTarget => true;

    public override IDamageCapability DamageCapability => new DamageCapability(
        BeamDurationInS * IonStats.DamagePerS / MathF.Max(BeamDurationInS + RestDurationInS, LeastCycleInS),
        TurretStats.AttackCapabilities);

    protected override float BeamDurationInS => IonStats.FiringDurationInS;

    /// <summary>Boosts of the fire rate shorten it, as they do a laser's.</summary>
    protected override float RestDurationInS => IonStats.CooldownInS * BaseStats.FireRatePerS / TurretStats.FireRatePerS;

    private IonTurretStats IonStats => (IonTurretStats)BaseStats;

    public override void StaticInitialise()
    {
        base.StaticInitialise();
        _ionEmitter = GetRequiredComponentInChildren<IonBeamEmitter>();
    }

    public override void Fire(float angleInDegrees) => _ionEmitter.StartFiring();

    protected override Task InternalInitialiseAsync(BarrelControllerArgs args)
    {
        _ionEmitter.Initialise(args.TargetFilter, args.Parent, IonStats);
        return Task.CompletedTask;
    }

    protected override void StopBeam() => _ionEmitter.StopFiring();

    protected override void Release() => _ionEmitter.DisposeManagedState();
}

/// <summary>Strikes the first enemy on its line with every shot.</summary>
public sealed class LightningBarrelController(BarrelSettings settings) : BarrelController(settings)
{
    private LightningEmitter _lightningEmitter = null!;

    public override Vector2 ProjectileSpawnerPosition => _lightningEmitter.Transform.Position2D;

    public override void StaticInitialise()
    {
        base.StaticInitialise();
        _lightningEmitter = GetRequiredComponentInChildren<LightningEmitter>();
    }

    public override void Fire(float angleInDegrees) => _lightningEmitter.FireBeam(angleInDegrees, IsSourceMirrored);

    protected override Task InternalInitialiseAsync(BarrelControllerArgs args)
    {
        _lightningEmitter.Initialise(args.TargetFilter, ProjectileStats.Damage, args.Parent);
        return Task.CompletedTask;
    }

    protected override void Release() => _lightningEmitter.DisposeManagedState();
}

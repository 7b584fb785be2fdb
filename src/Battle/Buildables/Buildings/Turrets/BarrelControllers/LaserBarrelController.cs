using System.Numerics;
using Ironwake.Buildables.Buildings.Turrets.Stats;
using Ironwake.Effects.Laser;
using Ironwake.Projectiles.Spawners.Beams;
using Ironwake.Utils;

namespace Ironwake.Buildables.Buildings.Turrets.BarrelControllers;

/// <summary>Burns the first enemy on its line.</summary>
public sealed class LaserBarrelController(BarrelSettings settings) : BeamBarrelController(settings)
{
    private LaserEmitter _laserEmitter = null!;
    private IManagedDisposable? _laserCooldownEffect;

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
        _laserCooldownEffect = GetComponent<ILaserCooldownEffectInitialiser>()?.CreateLaserCooldownEffect(_laserEmitter);
        return Task.CompletedTask;
    }

    protected override void StopBeam() => _laserEmitter.StopLaser();

    protected override void Release()
    {
        _laserCooldownEffect?.DisposeManagedState();
        _laserEmitter.DisposeManagedState();
    }
}

using System.Numerics;
using Ironwake.Projectiles;
using Ironwake.Projectiles.Spawners.Beams;

namespace Ironwake.Buildables.Buildings.Turrets.BarrelControllers;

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

using System.Numerics;
using Ironwake.Projectiles.Spawners.Beams;

namespace Ironwake.Buildables.Buildings.Turrets.BarrelControllers;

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

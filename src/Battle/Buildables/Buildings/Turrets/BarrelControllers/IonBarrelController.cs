using System.Numerics;
using Ironwake.Buildables.Buildings.Turrets.Stats;
using Ironwake.Projectiles.Spawners.Beams;

namespace Ironwake.Buildables.Buildings.Turrets.BarrelControllers;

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

    protected override float RestDurationInS => IonStats.CooldownInS;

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

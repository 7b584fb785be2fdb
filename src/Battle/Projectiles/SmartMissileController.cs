using Ironwake.Buildables;
using Ironwake.Engine;
using Ironwake.Movement.Velocity;
using Ironwake.Targets;
using Ironwake.Targets.TargetDetectors;
using Ironwake.Targets.TargetFinders;
using Ironwake.Utils;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.Projectiles;

/// <summary>
/// Flies at the enemy cruiser and looks around on its way. It goes for the first ship or aircraft that it can hurt; when
/// that dies it returns to the cruiser and looks again. Without a cruiser to return to it soon ends.
/// </summary>
public sealed class SmartMissileController : GuidedProjectile
{
    private const float MISSILE_POST_TARGET_DESTROYED_LIFETIME_IN_S = 0.5f;

    private static readonly BasicCalculator RangeCalculator = new();

    private CruiserTargetFactoriesProvider _targetFactories = null!;
    private ITarget _enemyCruiser = null!;
    private ManualDetectorProvider? _detector;
    private RangedTargetFinder? _finder;
    private DelayedCall? _selfDestruction;

    protected override float TrailLifetimeInS => 3;

    protected override void BeginSteering(ProjectileActivationArgs activationArgs)
    {
        _targetFactories = activationArgs.TargetFactories
            ?? throw new ArgumentException("A smart missile needs target factories.", nameof(activationArgs));
        _enemyCruiser = activationArgs.EnemyCruiser
            ?? throw new ArgumentException("A smart missile needs an enemy cruiser.", nameof(activationArgs));
        FlyAtEnemyCruiser();
    }

    protected override void FlyAt(ITarget target)
    {
        ForgetTarget();
        Target = target;
        target.Destroyed += OnTargetDestroyed;
        MovementController = new MissileMovementController(Body, MaxVelocity, this);
    }

    protected override void OnFlightEnded()
    {
        ForgetTarget();
        base.OnFlightEnded();
    }

    private void FlyAtEnemyCruiser()
    {
        FlyAt(_enemyCruiser);
        _detector = _targetFactories.DetectorFactory.CreateEnemyShipAndAircraftTargetDetector(
            new TransformIW(Transform), Stats.DetectionRangeInM, RangeCalculator);
        _finder = new RangedTargetFinder(
            _detector.TargetDetector, new FactionAndTargetTypeFilter(_enemyCruiser.Faction, Stats.AttackCapabilities));
        _finder.TargetFound += OnTargetFound;
    }

    private void OnTargetFound(object? sender, TargetEventArgs e)
    {
        if (TargetHitRules.IsWorthAShot(e.Target))
            FlyAt(e.Target);
    }

    private void OnTargetDestroyed(object? sender, DestroyedEventArgs e)
    {
        ForgetTarget();

        if (_enemyCruiser.IsAlive())
        {
            FlyAtEnemyCruiser();
            return;
        }

        MovementController = new DummyMovementController();
        _selfDestruction = CallAfter(MISSILE_POST_TARGET_DESTROYED_LIFETIME_IN_S, OnTargetLostTimeout);
    }

    private void OnTargetLostTimeout()
    {
        Logging.Log(
            Tags.MISSILE,
            $"[MISSILE_DESPAWN] {SceneObject.Name} destroyed by TARGET_LOST_TIMEOUT after {MISSILE_POST_TARGET_DESTROYED_LIFETIME_IN_S}s");
        DestroyProjectile();
    }

    /// <summary>Ends the search, too: it finds one target only.</summary>
    private void ForgetTarget()
    {
        _selfDestruction?.Cancel();
        if (Target is not null)
            Target.Destroyed -= OnTargetDestroyed;
        Target = null;

        if (_finder is not null)
            _finder.TargetFound -= OnTargetFound;
        _finder?.DisposeManagedState();
        _detector?.DisposeManagedState();
        _finder = null;
        _detector = null;
    }
}

using System.Numerics;
using Ironwake.Buildables.Buildings.Turrets.Aiming;
using Ironwake.Buildables.Buildings.Turrets.BarrelControllers;
using Ironwake.Engine;
using Ironwake.Movement;
using Ironwake.Movement.Velocity;
using Ironwake.Targets;
using Ironwake.Targets.TargetDetectors;
using Ironwake.Targets.TargetFinders;
using Ironwake.Targets.TargetProcessors;
using Ironwake.Targets.TargetTrackers;
using Ironwake.Utils;
using Ironwake.Utils.BattleScene;
using Ironwake.Utils.Factories;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.Buildables.Units.Aircraft;

/// <summary>
/// Defends the sky before its cruiser. It patrols at half speed, pursues an enemy aircraft at full speed as far as its
/// safe zone goes, and shoots at nothing but the one it pursues.
/// </summary>
public class FighterController(AircraftSettings settings) : AircraftController(settings), ITargetConsumer, ITargetProvider
{
    private const float PATROLLING_VELOCITY_DIVISOR = 2;
    private const float LeastSquaredVelocity = 1e-10f;

    private readonly Stack<IManagedDisposable> _targeting = [];
    private BarrelController _barrelController = null!;
    private IMovementController _fighterMovementController = null!;

    /// <summary>How far it sees what it can pursue.</summary>
    public required float EnemyFollowDetectionRangeInM { get; init; }

    public ITarget? Target
    {
        get;
        set
        {
            field = value;
            if (!IsDestroyed)
                ActiveMovementController = value is null ? PatrollingMovementController : _fighterMovementController;
        }
    }

    protected override PrefabKeyName Sheet => PrefabKeyName.Unit_Fighter;

    protected override bool UsesCruiseWobble => true;

    protected override float MaxPatrollingVelocity => EffectiveMaxVelocityInMPerS / PATROLLING_VELOCITY_DIVISOR;

    protected override float PositionEqualityMarginInM => 2;

    /// <summary>How far above and below its nose its weapon can point.</summary>
    protected virtual float ArcInDegrees => 30;

    protected virtual IReadOnlyList<TargetType> Prey => [TargetType.Aircraft];

    protected static IRangeCalculator RangeCalculator => FactoryProvider.Targets.RangeCalculatorProvider.BasicCalculator;

    public override void StaticInitialise(SceneObject parent, HealthBarController healthBar)
    {
        base.StaticInitialise(parent, healthBar);
        _barrelController = SceneObject.GetRequiredComponentInChildren<BarrelController>();
        _barrelController.StaticInitialise();
        AddDamageStats(_barrelController.DamageCapability);
    }

    protected override IList<PatrolPoint> GetPatrolPoints() =>
        Helper.ConvertVectorsToPatrolPoints(AircraftProvider.FighterPatrolPoints(CruisingAltitudeInM));

    protected override void TakeOff()
    {
        base.TakeOff();
        _fighterMovementController = new FighterMovementController(Body, this, this, AircraftProvider.FighterSafeZone);
        ArmBarrel();
        SetUpTargetDetection();
    }

    protected virtual ManualDetectorProvider CreateDetector(TargetDetectorFactory detectors, ITransform transform) =>
        detectors.CreateEnemyAircraftTargetDetector(transform, EnemyFollowDetectionRangeInM, RangeCalculator);

    protected override void Fly()
    {
        base.Fly();
        SyncBarrelTargetFromFollowTarget();
        FaceVelocityDirection();
    }

    protected override void CleanUp()
    {
        while (_targeting.TryPop(out IManagedDisposable? link))
            link.DisposeManagedState();

        _barrelController.CleanUp();
        Target = null;
    }

    private void ArmBarrel()
    {
        IUpdater updater = FactoryProvider.UpdaterProvider.PerFrameUpdater;
        _barrelController.ApplyVariantStats(VariantIndex);
        _barrelController.ApplyPerks(CruiserSpecificFactories.Perks, this);
        BarrelControllerArgs args = new(
            updater,
            new FactionAndTargetTypeFilter(Helper.GetOppositeFaction(Faction), AttackCapabilities),
            new LinearTargetPositionPredictor(),
            new AngleCalculator(),
            ExactAccuracy.Instance,
            new RotationMovementController(
                new TransformIW(_barrelController.Transform), updater, _barrelController.TurretStats.TurretRotateSpeedInDegrees),
            new FacingMinRangePositionValidator(minRangeInM: 0, isDummy: true),
            new AngleLimiter(-ArcInDegrees, ArcInDegrees, Transform),
            CruiserSpecificFactories,
            this,
            CruiserSpecificFactories.GlobalBoostProviders.DummyBoostProviders,

            // There is time for one burst in each run, and a faster fighter's runs are shorter.
            [.. TurretFireRateBoostProviders, CruiserSpecificFactories.GlobalBoostProviders.AircraftBoostProviders],
            EnemyCruiser!);
        _barrelController.InitialiseAsync(args).Forget($"Arming {this}");
    }

    private void SetUpTargetDetection()
    {
        ManualDetectorProvider detector = Own(CreateDetector(CruiserSpecificFactories.Targets.DetectorFactory, ((ITarget)this).Transform));
        RangedTargetFinder finder = Own(
            new RangedTargetFinder(detector.TargetDetector, new FactionAndTargetTypeFilter(Helper.GetOppositeFaction(Faction), Prey)));
        ReachableTargetFinder worthwhile = Own(
            new ReachableTargetFinder(finder, TargetHitRules.IsWorthAShot, FactoryProvider.UpdaterProvider.VerySlowUpdater));
        RankedTargetTracker tracker = Own(new RankedTargetTracker(worthwhile, FactoryProvider.Targets.RankerFactory.EqualTargetRanker));
        Own(new TargetProcessor(tracker)).AddTargetConsumer(this);
    }

    private TLink Own<TLink>(TLink link) where TLink : IManagedDisposable
    {
        _targeting.Push(link);
        return link;
    }

    private void SyncBarrelTargetFromFollowTarget() => _barrelController.Target =
        Target.IsAlive() && RangeCalculator.IsInRange(Position, TargetExtent.Of(Target), _barrelController.TurretStats.RangeInM)
            ? Target
            : null;

    private void FaceVelocityDirection()
    {
        Vector2 velocity = Velocity;
        if (velocity.LengthSquared() < LeastSquaredVelocity)
            return;

        float ahead = Rotation.IsMirrored ? -velocity.X : velocity.X;
        Rotation = Rotation with { Angle = float.RadiansToDegrees(MathF.Atan2(velocity.Y, ahead)) };
    }
}

/// <summary>A fighter that also hunts ships, with missiles that it launches in any direction.</summary>
public sealed class MissileFighterController(AircraftSettings settings) : FighterController(settings)
{
    protected override PrefabKeyName Sheet => PrefabKeyName.Unit_MissileFighter;

    protected override float ArcInDegrees => 180;

    protected override IReadOnlyList<TargetType> Prey => [TargetType.Aircraft, TargetType.Ships];

    protected override ManualDetectorProvider CreateDetector(TargetDetectorFactory detectors, ITransform transform) =>
        detectors.CreateEnemyShipAndAircraftTargetDetector(transform, EnemyFollowDetectionRangeInM, RangeCalculator);
}

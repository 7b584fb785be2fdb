using Ironwake.Movement.Velocity;
using Ironwake.Targets;
using Ironwake.Targets.TargetDetectors;
using Ironwake.Targets.TargetFinders;
using Ironwake.Targets.TargetProcessors;
using Ironwake.Targets.TargetTrackers;
using Ironwake.Utils.Factories;

namespace Ironwake.Buildables.Units.Aircraft;

/// <summary>
/// Patrols its own half of the sea. Once it has climbed it stays above an enemy ship, and slows down when it is near.
/// </summary>
public sealed class GunShipController(AircraftSettings settings) : AircraftController(settings), ITargetConsumer
{
    private const float WITHIN_RANGE_VELOCITY_MULTIPLIER = 0.5f;

    private FollowingXAxisMovementController _outsideRangeMovementController = null!;
    private FollowingXAxisMovementController _inRangeMovementController = null!;
    private ManualDetectorProvider? _hoverTargetDetectorProvider;
    private TargetFinder? _inRangeTargetFinder;
    private TargetTracker? _inRangeTargetTracker;
    private ITarget? _target;
    private bool _isAtCruisingHeight;

    /// <summary>Chooses the ship to follow. The gun chooses for itself.</summary>
    public required ManualProximityTargetProcessorWrapper FollowingTargetProcessorWrapper { get; init; }

    /// <summary>How far it sees ships to follow.</summary>
    public required float EnemyFollowRangeInM { get; init; }

    /// <summary>How near to its ship it slows down.</summary>
    public required float EnemyHoverRangeInM { get; init; }

    public ITarget? Target
    {
        set
        {
            _target = value;
            _outsideRangeMovementController.Target = value;
            _inRangeMovementController.Target = value;
            UpdateMovementController();
        }
    }

    protected override IList<PatrolPoint> GetPatrolPoints() =>
        ProcessPatrolPoints(AircraftProvider.GunshipPatrolPoints(CruisingAltitudeInM), OnFirstPatrolPointReached);

    protected override void TakeOff()
    {
        base.TakeOff();
        _outsideRangeMovementController = new FollowingXAxisMovementController(Body, this);
        _inRangeMovementController =
            new FollowingXAxisMovementController(Body, new MultiplyingVelocityProvider(this, WITHIN_RANGE_VELOCITY_MULTIPLIER));

        CruiserTargetFactoriesProvider targets = CruiserSpecificFactories.Targets;
        Faction enemyFaction = EnemyCruiser!.Faction;
        _hoverTargetDetectorProvider = targets.DetectorFactory.CreateEnemyShipTargetDetector(
            ((ITarget)this).Transform, EnemyHoverRangeInM, FactoryProvider.Targets.RangeCalculatorProvider.BasicCalculator);
        _inRangeTargetFinder = new RangedTargetFinder(
            _hoverTargetDetectorProvider.TargetDetector, new FactionAndTargetTypeFilter(enemyFaction, AttackCapabilities));
        _inRangeTargetTracker = new TargetTracker(_inRangeTargetFinder);
        _inRangeTargetTracker.TargetsChanged += OnInRangeTargetsChanged;

        FollowingTargetProcessorWrapper
            .CreateTargetProcessor(new TargetProcessorArgs(
                targets, FactoryProvider.Targets, enemyFaction, AttackCapabilities, EnemyFollowRangeInM, MinRangeInM: 0, this)
            {
                IsInReach = TargetHitRules.IsWorthAShot,
            })
            .AddTargetConsumer(this);
    }

    protected override void CleanUp()
    {
        _isAtCruisingHeight = false;
        _target = null;
        FollowingTargetProcessorWrapper.DisposeManagedState();
        _inRangeTargetTracker?.TargetsChanged -= OnInRangeTargetsChanged;
        _inRangeTargetTracker?.DisposeManagedState();
        _inRangeTargetFinder?.DisposeManagedState();
        _hoverTargetDetectorProvider?.DisposeManagedState();
    }

    private void OnFirstPatrolPointReached()
    {
        _isAtCruisingHeight = true;
        UpdateMovementController();
    }

    private void OnInRangeTargetsChanged(object? sender, EventArgs e) => UpdateMovementController();

    private void UpdateMovementController() => ActiveMovementController = ChooseMovementController();

    private IMovementController ChooseMovementController()
    {
        if (!_isAtCruisingHeight || !_target.IsAlive())
            return PatrollingMovementController;

        return _inRangeTargetTracker!.ContainsTarget(_target) ? _inRangeMovementController : _outsideRangeMovementController;
    }
}

/// <summary>Rises straight up, crosses the sea and patrols above the enemy cruiser, shooting at whatever it passes.</summary>
public class SteamCopterController(AircraftSettings settings) : AircraftController(settings)
{
    // It has no launcher to get clear of.
    protected override IList<PatrolPoint> GetPatrolPoints() =>
        ClimbAndPatrol(AircraftProvider.DeathstarPatrolPoints(Position, CruisingAltitudeInM).Skip(1));
}

/// <summary>A flying fortress with several weapons, which takes the way of a steam copter.</summary>
public sealed class BroadswordController(AircraftSettings settings) : SteamCopterController(settings);

using System.Numerics;
using Ironwake.Effects;
using Ironwake.Engine;
using Ironwake.Engine.Physics;
using Ironwake.Movement;
using Ironwake.Targets;
using Ironwake.Targets.TargetDetectors;
using Ironwake.Targets.TargetFinders;
using Ironwake.Targets.TargetProcessors;
using Ironwake.Utils;
using Ironwake.Utils.Factories;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.Buildables.Units.Ships;

// Full speed ahead or none, and what the ship needs to know to decide which.
public partial class ShipController
{
    private const float FRIEND_DETECTION_RADIUS_MULTIPLIER = 1.2f;
    private const float ENEMY_DETECTION_RADIUS_MULTIPLIER = 2;

    private ShipMovementEffect[] _movementEffects = [];
    private WaveBobAndRock? _bobbing;
    private ShipTargetProcessorWrapper? _targetProcessorWrapper;
    private ShipMovementDecider? _movementDecider;
    private ManualDetectorProvider? _enemyDetectorProvider;
    private ManualDetectorProvider? _friendDetectorProvider;

    public bool IsMoving => Velocity.X != 0;

    /// <summary>Without it, nothing stops the ship.</summary>
    protected virtual bool UseShipBlocking => true;

    private float FriendDetectionRangeInM => Size.X / 2 * FRIEND_DETECTION_RADIUS_MULTIPLIER;
    private float EnemyDetectionRangeInM => Size.X / 2 * ENEMY_DETECTION_RADIUS_MULTIPLIER;

    public void StartMoving()
    {
        Body.Velocity = new Vector2(FacingDirection == Direction.Right ? MaxVelocityInMPerS : -MaxVelocityInMPerS, 0);
        StartMovementEffects();
    }

    public void StopMoving()
    {
        Body.Velocity = Vector2.Zero;
        StopMovementEffects();
    }

    /// <summary>No event tells when the ship has come near enough to something that it has seen before.</summary>
    protected override void OnFixedUpdate() => _movementDecider?.DecideMovement();

    private void StartMovementEffects()
    {
        _bobbing?.SetMoving(true);
        foreach (ShipMovementEffect effect in _movementEffects)
            effect.StartEffects();
    }

    private void StopMovementEffects()
    {
        _bobbing?.SetMoving(false);
        foreach (ShipMovementEffect effect in _movementEffects)
            effect.StopEffects();
    }

    private void FindMovementParts()
    {
        _movementEffects = [.. SceneObject.GetComponentsInChildren<MovementEffectInitialiser>(includeInactive: true)
            .Where(initialiser => initialiser.SceneObject != SceneObject)
            .Select(initialiser => initialiser.CreateMovementEffects())];
        _bobbing = SceneObject.GetComponentInChildren<WaveBobAndRock>(includeInactive: true);
        if (UseShipBlocking)
            _targetProcessorWrapper = SceneObject.GetChild(nameof(ShipTargetProcessorWrapper)).GetRequiredComponent<ShipTargetProcessorWrapper>();
    }

    private void SetUpMovement()
    {
        if (OptimalArmamentRangeInM < 0)
        {
            Log.Error("Field OptimalArmamentRangeInM is not set. Set to >= 0 to confirm it is set");
            OptimalArmamentRangeInM = 0;
        }

        CruiserTargetFactoriesProvider targets = CruiserSpecificFactories.Targets;
        ITargetProcessor targetProcessor = _targetProcessorWrapper!.CreateTargetProcessor(new TargetProcessorArgs(
            targets,
            FactoryProvider.Targets,
            Helper.GetOppositeFaction(Faction),
            [.. AttackCapabilities.Where(targetType => targetType != TargetType.Aircraft)],
            OptimalArmamentRangeInM,
            MinRangeInM: 0,
            this)
        {
            IsInReach = TargetHitRules.IsWorthAShot,
        });

        ITransform transform = ((ITarget)this).Transform;
        IRangeCalculator toNearEnd = FactoryProvider.Targets.RangeCalculatorProvider.SizeInclusiveCalculator;
        _enemyDetectorProvider = targets.DetectorFactory.CreateEnemyShipTargetDetector(transform, EnemyDetectionRangeInM, toNearEnd);
        _friendDetectorProvider = targets.DetectorFactory.CreateFriendlyShipTargetDetector(transform, FriendDetectionRangeInM, toNearEnd);

        _movementDecider = new ShipMovementDecider(
            this,
            targets.ProviderFactory.CreateShipBlockingEnemyProvider(_enemyDetectorProvider.TargetDetector, this),
            targets.ProviderFactory.CreateShipBlockingFriendlyProvider(_friendDetectorProvider.TargetDetector, this),
            targets.TrackerFactory.CreateTargetTracker(_targetProcessorWrapper.InRangeTargetFinder!),
            EnemyCruiser!.BlockedShipsTracker,
            KeepDistanceFromEnemyCruiser ? OptimalArmamentRangeInM : 0);
        targetProcessor.AddTargetConsumer(_movementDecider);
    }

    private void ReleaseMovement()
    {
        _movementDecider?.DisposeManagedState();
        _targetProcessorWrapper?.DisposeManagedState();
        _enemyDetectorProvider?.DisposeManagedState();
        _friendDetectorProvider?.DisposeManagedState();
        _movementDecider = null;
        _enemyDetectorProvider = null;
        _friendDetectorProvider = null;
    }
}

using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Buildables.Units;
using Ironwake.Buildables.Units.Ships;
using Ironwake.Targets;
using Ironwake.Targets.TargetFinders;
using Ironwake.Targets.TargetProcessors;
using Ironwake.Targets.TargetTrackers;
using Ironwake.Utils;
using Ironwake.Utils.Factories;

namespace Ironwake.Movement;

/// <summary>Something that either moves ahead at full speed or stands still.</summary>
public interface IBasicMover
{
    bool IsMoving { get; }

    void StartMoving();

    void StopMoving();
}

/// <summary>Decides when its owner moves, in view of the target that it is handed.</summary>
public interface IMovementDecider : ITargetConsumer, IManagedDisposable;

/// <summary>
/// Stops a ship when something blocks its way, when it has reached the enemy cruiser and when its target is in range;
/// otherwise lets it sail. It decides anew whenever a target comes or goes, and when it is asked to.
/// </summary>
public sealed class ShipMovementDecider : IMovementDecider
{
    /// <summary>Nearer together, two ships of a kind would look like one.</summary>
    private const float LeastShareOfLength = 0.3f;

    /// <summary>How near ships close up. In one step not even the fastest boat gets from here to the least distance.</summary>
    private const float CloseShareOfLength = 0.36f;

    private readonly IShip _ship;
    private readonly BroadcastingTargetProvider _blockingEnemyProvider;
    private readonly ShipBlockingFriendlyProvider _blockingFriendlyProvider;
    private readonly TargetTracker _inRangeTargetTracker;
    private readonly TargetTracker _shipBlockerTargetTracker;
    private readonly float _preferredCruiserDistanceInM;
    private ITarget? _highestPriorityTarget;

    /// <param name="shipBlockerTargetTracker">The ships that have reached the enemy cruiser; others use it too.</param>
    /// <param name="preferredCruiserDistanceInM">How near to go without a target; 0 for no limit.</param>
    public ShipMovementDecider(
        IShip ship,
        BroadcastingTargetProvider blockingEnemyProvider,
        ShipBlockingFriendlyProvider blockingFriendlyProvider,
        TargetTracker inRangeTargetTracker,
        TargetTracker shipBlockerTargetTracker,
        float preferredCruiserDistanceInM)
    {
        _ship = ship;
        _blockingEnemyProvider = blockingEnemyProvider;
        _blockingFriendlyProvider = blockingFriendlyProvider;
        _inRangeTargetTracker = inRangeTargetTracker;
        _shipBlockerTargetTracker = shipBlockerTargetTracker;
        _preferredCruiserDistanceInM = preferredCruiserDistanceInM;

        _blockingEnemyProvider.TargetChanged += TriggerDecideMovement;
        _blockingFriendlyProvider.TargetChanged += TriggerDecideMovement;
        _inRangeTargetTracker.TargetsChanged += TriggerDecideMovement;
        _shipBlockerTargetTracker.TargetsChanged += TriggerDecideMovement;
        DecideMovement();
    }

    public ITarget? Target
    {
        set
        {
            _highestPriorityTarget = value;
            DecideMovement();
        }
    }

    public void DisposeManagedState()
    {
        _blockingEnemyProvider.TargetChanged -= TriggerDecideMovement;
        _blockingFriendlyProvider.TargetChanged -= TriggerDecideMovement;
        _inRangeTargetTracker.TargetsChanged -= TriggerDecideMovement;
        _shipBlockerTargetTracker.TargetsChanged -= TriggerDecideMovement;

        _blockingEnemyProvider.DisposeManagedState();
        _blockingFriendlyProvider.DisposeManagedState();
        _inRangeTargetTracker.DisposeManagedState();
    }

    public void DecideMovement()
    {
        bool shouldMove = !ShouldStop();
        if (shouldMove == _ship.IsMoving)
            return;

        if (shouldMove)
            _ship.StartMoving();
        else
            _ship.StopMoving();
    }

    private void TriggerDecideMovement(object? sender, EventArgs e) => DecideMovement();

    /// <summary>
    /// Ships sail in line, and keep clear of an ultra ship until it has unfolded. Where the first ones lie still to shoot, the
    /// next stop behind them once their own guns reach the enemy, and otherwise pass. None stops over another of its kind, or where
    /// it leaves a factory no room, unless what is in its way can hurt it.
    /// </summary>
    private bool ShouldStop()
    {
        ITarget? enemy = _blockingEnemyProvider.Target;
        bool isBlocked = IsMovementBlocker(enemy);
        if (isBlocked && !IsHarmlessShip(enemy) || HaveReachedEnemyCruiser())
            return true;

        bool isInLine = false;
        bool isOverTwin = false;
        IReadOnlyList<ITarget> friends = _blockingFriendlyProvider.Friends;
        for (int i = 0; i < friends.Count; i++)
        {
            ITarget friend = friends[i];
            if (!friend.IsAlive())
                continue;

            float leadInM = Ahead(friend.Position.X - _ship.Position.X);
            if (friend is IShip ship && LiesStill(ship))
            {
                isInLine |= leadInM > 0 && MayLieBehind(ship, leadInM);
                isOverTwin |= ship.PrefabName == _ship.PrefabName && MathF.Abs(leadInM) < LeastShareOfLength * ship.Size.X;
            }
            else if (leadInM > 0)
            {
                return true;
            }
        }

        return !isOverTwin
            && (isBlocked
                || IsHighestPriorityTargetInRange()
                || ShouldStopForPreferredCruiserDistance()
                || isInLine && _ship.GunsReachTargets)
            && !_ship.IsOnSlipway;
    }

    /// <summary>
    /// Ships close up on their own half of the sea, to leave room for what their factory builds next, and while their target is
    /// still too far off, so that more of them reach what the player has chosen.
    /// </summary>
    private bool MayLieBehind(IShip friend, float leadInM) =>
        leadInM <= CloseShareOfLength * friend.Size.X
        || Ahead(_ship.Position.X) > 0 && !_highestPriorityTarget.IsAlive();

    private bool HaveReachedEnemyCruiser() => _shipBlockerTargetTracker.ContainsTarget(_ship);

    private bool IsHighestPriorityTargetInRange() =>
        _highestPriorityTarget.IsAlive() && TargetHitRules.IsWorthAShot(_highestPriorityTarget) && IsTargetInRange(_highestPriorityTarget);

    /// <summary>
    /// Ultra ships push through the enemy's ships. What can't be hurt yet may stay unfinished for ever, and the whole fleet would
    /// lie before it.
    /// </summary>
    private bool IsMovementBlocker(ITarget? blocker) =>
        blocker.IsAlive()
        && blocker is not IBuildable { IsImmuneUntilComplete: true }
        && !(_ship.IsUltra && blocker.TargetType == TargetType.Ships);

    private static bool IsHarmlessShip(ITarget? enemy) =>
        enemy is { TargetType: TargetType.Ships } && !enemy.AttackCapabilities.Contains(TargetType.Ships);

    private float Ahead(float xInM) => _ship.FacingDirection == Direction.Left ? -xInM : xInM;

    private static bool LiesStill(IShip friend) =>
        friend is { IsMoving: false, BuildableState: BuildableState.Completed } and not UnfurlingShipController { HasUnfurled: false };

    private bool IsTargetInRange(ITarget target)
    {
        float distanceToEdge = Vector2.Distance(target.Position, _ship.Position) - target.Size.X / 2;
        return distanceToEdge - FactoryProvider.Rules.ShipRangeLeewayInM <= _ship.OptimalArmamentRangeInM;
    }

    private bool ShouldStopForPreferredCruiserDistance() =>
        _preferredCruiserDistanceInM > 0
        && !_highestPriorityTarget.IsAlive()
        && _ship.EnemyCruiser is { } cruiser
        && Vector2.Distance(_ship.Position, cruiser.Position) <= _preferredCruiserDistanceInM;
}

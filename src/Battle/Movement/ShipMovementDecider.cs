using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Ironwake.Buildables;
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

/// <summary>
/// Stops a ship when something blocks its way, when it has reached the enemy cruiser and when its target is in range;
/// otherwise lets it sail. It decides anew whenever a target comes or goes, and when it is asked to.
/// </summary>
public sealed class ShipMovementDecider : ITargetConsumer, IManagedDisposable
{
    private readonly IShip _ship;
    private readonly BroadcastingTargetProvider _blockingEnemyProvider;
    private readonly BroadcastingTargetProvider _blockingFriendlyProvider;
    private readonly TargetTracker _inRangeTargetTracker;
    private readonly TargetTracker _shipBlockerTargetTracker;
    private readonly float _preferredCruiserDistanceInM;
    private readonly TargetInFrontFilter _aheadFilter;
    private ITarget? _highestPriorityTarget;

    /// <param name="shipBlockerTargetTracker">The ships that have reached the enemy cruiser; others use it too.</param>
    /// <param name="preferredCruiserDistanceInM">How near to go without a target; 0 for no limit.</param>
    public ShipMovementDecider(
        IShip ship,
        BroadcastingTargetProvider blockingEnemyProvider,
        BroadcastingTargetProvider blockingFriendlyProvider,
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
        _aheadFilter = new TargetInFrontFilter(ship);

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

    private bool ShouldStop() =>
        IsMovementBlocker(_blockingEnemyProvider.Target)
        || IsMovementBlocker(_blockingFriendlyProvider.Target) && !CanPass(_blockingFriendlyProvider.Target)
        || HaveReachedEnemyCruiser()
        || IsHighestPriorityTargetInRange()
        || ShouldStopForPreferredCruiserDistance();

    private bool HaveReachedEnemyCruiser() => _shipBlockerTargetTracker.ContainsTarget(_ship);

    private bool IsHighestPriorityTargetInRange() => IsWorthAStop(_highestPriorityTarget) && IsTargetInRange(_highestPriorityTarget);

    /// <summary>Ultra ships push through other ships.</summary>
    private bool IsMovementBlocker([NotNullWhen(true)] ITarget? blocker) =>
        IsWorthAStop(blocker) && !(_ship.IsUltra && blocker.TargetType == TargetType.Ships);

    /// <summary>What can't be hurt yet may stay unfinished for ever, and the whole fleet would lie before it.</summary>
    private static bool IsWorthAStop([NotNullWhen(true)] ITarget? target) => target.IsAlive() && TargetHitRules.IsWorthAShot(target);

    /// <summary>
    /// Behind a friend that lies still to shoot from further away, the ship would never come into its own range. When that
    /// friend sails on later, it is behind the ship and no longer in its way.
    /// </summary>
    private bool CanPass(ITarget friend) =>
        !_aheadFilter.IsMatch(friend)
        || friend is IShip { IsMoving: false, BuildableState: BuildableState.Completed } ship and not UnfurlingShipController { HasUnfurled: false }
        && ship.OptimalArmamentRangeInM > _ship.OptimalArmamentRangeInM;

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

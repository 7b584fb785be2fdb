/*
 * Follows the friendly ships that a filtered finder reports and offers the latest of those still
 * present as Target. Finds are appended to a list and losses taken out of it, so the list stays in
 * order of arrival.
 */
using Ironwake.Buildables;
using Ironwake.Buildables.Units;
using Ironwake.Targets.TargetDetectors;
using Ironwake.Targets.TargetFinders;
using Ironwake.Targets.TargetFinders.Filters;

namespace Ironwake.Targets.TargetProviders;

/// <summary>Knows the friendly ship in a ship's way: of several, the one that came last.</summary>
public sealed class ShipBlockingFriendlyProvider : BroadcastingTargetProvider
{
    private readonly RangedTargetFinder _friendFinder;
    private readonly List<ITarget> _blockingFriends = [];

    public ShipBlockingFriendlyProvider(ITargetDetector friendDetector, IUnit parentUnit)
    {
        _friendFinder = new RangedTargetFinder(friendDetector, new CompositeTargetFilter(
            new FactionAndTargetTypeFilter(parentUnit.Faction, [TargetType.Ships]),
            new IgnoreTreasureCarrierFilter(),
            new TargetInFrontFilter(parentUnit),
            new UltraBlockingFilter(parentUnit.IsUltra)));
        _friendFinder.TargetFound += OnFriendFound;
        _friendFinder.TargetLost += OnFriendLost;
    }

    public override void DisposeManagedState()
    {
        // Unsubscribed before the finder is disposed, so a loss reported during its disposal can't
        // change Target.
        _friendFinder.TargetFound -= OnFriendFound;
        _friendFinder.TargetLost -= OnFriendLost;
        _friendFinder.DisposeManagedState();
    }

    private void OnFriendFound(object? sender, TargetEventArgs e)
    {
        _blockingFriends.Add(e.Target);
        Target = e.Target;
    }

    private void OnFriendLost(object? sender, TargetEventArgs e)
    {
        _blockingFriends.Remove(e.Target);
        // With A, B and C found in that order, losing C brings back B, while losing A leaves C.
        // Null once the list is empty.
        Target = _blockingFriends.Count > 0 ? _blockingFriends[^1] : null;
    }
}

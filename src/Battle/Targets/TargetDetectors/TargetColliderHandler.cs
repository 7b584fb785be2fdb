using Ironwake.Buildables;

namespace Ironwake.Targets.TargetDetectors;

/// <summary>
/// Turns the contacts of single shapes into targets that come and go. A target of several shapes has entered with its
/// first and left with its last one; a destroyed target has left at once.
/// </summary>
public sealed class TargetColliderHandler(ITargetDetectorEventEmitter eventEmitter)
{
    private readonly Dictionary<ITarget, int> _contactCounts = [];

    private EventHandler<DestroyedEventArgs> TargetDestroyedHandler => field ??= (_, e) => Release(e.DestroyedTarget);

    public void OnTargetColliderEntered(ITarget target)
    {
        int earlierContacts = _contactCounts.GetValueOrDefault(target);
        _contactCounts[target] = earlierContacts + 1;
        if (earlierContacts > 0)
            return;

        target.Destroyed += TargetDestroyedHandler;
        eventEmitter.InvokeTargetEnteredEvent(target);
    }

    public void OnTargetColliderExited(ITarget target)
    {
        if (!_contactCounts.TryGetValue(target, out int contacts))
            return;

        if (contacts > 1)
            _contactCounts[target] = contacts - 1;
        else
            Release(target);
    }

    private void Release(ITarget target)
    {
        if (!_contactCounts.Remove(target))
            return;

        target.Destroyed -= TargetDestroyedHandler;
        eventEmitter.InvokeTargetExitedEvent(target);
    }
}

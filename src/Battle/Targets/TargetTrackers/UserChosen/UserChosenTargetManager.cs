/*
 * Keeps the choice in one RankedTarget, from which Target is read back. Choosing, destruction and
 * disposal go through the Target setter, so the Destroyed subscription moves along with the
 * choice.
 */
using Ironwake.Buildables;

namespace Ironwake.Targets.TargetTrackers.UserChosen;

/// <summary>Offers the chosen target before all others until it is destroyed or another choice is made.</summary>
public sealed class UserChosenTargetManager : IUserChosenTargetManager
{
    public const int USER_CHOSEN_TARGET_RANK = int.MaxValue;

    public event EventHandler? HighestPriorityTargetChanged;

    public RankedTarget? HighestPriorityTarget { get; private set; }

    public ITarget? Target
    {
        get => HighestPriorityTarget?.Target;
        set
        {
            if (value == Target)
                return;

            // Must come before the assignment below, since Target then returns the new choice.
            if (Target is { } earlierTarget)
                earlierTarget.Destroyed -= OnTargetDestroyed;
            HighestPriorityTarget = value is null ? null : new RankedTarget(value, USER_CHOSEN_TARGET_RANK);
            if (value is not null)
                value.Destroyed += OnTargetDestroyed;

            // Raised last, so listeners that read the properties find the new choice.
            HighestPriorityTargetChanged?.Invoke(this, EventArgs.Empty);
        }
    }

    public void DisposeManagedState() => Target = null;

    private void OnTargetDestroyed(object? sender, DestroyedEventArgs e) => Target = null;
}

/*
 * Combines two trackers: one supplies the chosen target, the other tells whether the weapon has it
 * in range. A change in either works out the answer anew, and listeners hear of it if the offered
 * object differs. DisposeManagedState detaches from both.
 */
namespace Ironwake.Targets.TargetTrackers.UserChosen;

/// <summary>Offers the chosen target as long as one weapon can reach it.</summary>
public sealed class UserChosenInRangeTargetTracker : IRankedTargetTracker
{
    private readonly TargetTracker _inRangeTargetTracker;
    private readonly IRankedTargetTracker _userChosenTargetTracker;

    public UserChosenInRangeTargetTracker(TargetTracker inRangeTargetTracker, IRankedTargetTracker userChosenTargetTracker)
    {
        _inRangeTargetTracker = inRangeTargetTracker;
        _userChosenTargetTracker = userChosenTargetTracker;
        _inRangeTargetTracker.TargetsChanged += OnChanged;
        _userChosenTargetTracker.HighestPriorityTargetChanged += OnChanged;
        // A target may already be chosen and in range, and no event would report that later.
        HighestPriorityTarget = FindTarget();
    }

    public event EventHandler? HighestPriorityTargetChanged;

    public RankedTarget? HighestPriorityTarget { get; private set; }

    public void DisposeManagedState()
    {
        _inRangeTargetTracker.TargetsChanged -= OnChanged;
        _userChosenTargetTracker.HighestPriorityTargetChanged -= OnChanged;
    }

    private void OnChanged(object? sender, EventArgs e)
    {
        RankedTarget? target = FindTarget();
        // If some other target enters range, the result is the same object, or null again, and
        // listeners aren't disturbed.
        if (ReferenceEquals(target, HighestPriorityTarget))
            return;

        HighestPriorityTarget = target;
        HighestPriorityTargetChanged?.Invoke(this, EventArgs.Empty);
    }

    private RankedTarget? FindTarget() =>
        _userChosenTargetTracker.HighestPriorityTarget is { } chosen && _inRangeTargetTracker.ContainsTarget(chosen.Target)
            ? chosen
            : null;
}

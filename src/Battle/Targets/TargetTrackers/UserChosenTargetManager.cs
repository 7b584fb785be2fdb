/*
 * Stores a cruiser's chosen target and narrows it down for single weapons. The manager wraps the
 * choice in a RankedTarget and raises an event when it changes; each in-range tracker listens to
 * that and to its weapon's TargetsChanged, and offers the same RankedTarget while the weapon can
 * reach it. The dummy takes the manager's place where nothing is to be chosen. In-range trackers
 * must be disposed of to let go of both sources.
 */
using Ironwake.Buildables;
using Ironwake.Targets.TargetProcessors;

namespace Ironwake.Targets.TargetTrackers;

/// <summary>Holds the one target that a whole cruiser is told to attack.</summary>
public interface IUserChosenTargetManager : IRankedTargetTracker, ITargetConsumer;

/// <summary>Offers the chosen target before all others until it is destroyed or another choice is made.</summary>
public sealed class UserChosenTargetManager : IUserChosenTargetManager
{
    /// <summary>
    /// No int rank can exceed this, though another could equal it.
    /// </summary>
    public const int USER_CHOSEN_TARGET_RANK = int.MaxValue;

    public event EventHandler? HighestPriorityTargetChanged;

    public RankedTarget? HighestPriorityTarget { get; private set; }

    public ITarget? Target
    {
        get => HighestPriorityTarget?.Target;
        set
        {
            // Choosing the same target again neither subscribes twice nor raises the event.
            if (value == Target)
                return;

            if (Target is { } earlierTarget)
                earlierTarget.Destroyed -= OnTargetDestroyed;
            HighestPriorityTarget = value is null ? null : new RankedTarget(value, USER_CHOSEN_TARGET_RANK);
            if (value is not null)
                value.Destroyed += OnTargetDestroyed;

            // Going from target A to B raises this once, with no null in between.
            HighestPriorityTargetChanged?.Invoke(this, EventArgs.Empty);
        }
    }

    /// <summary>
    /// Also drops the Destroyed subscription, and tells listeners that the target is gone.
    /// </summary>
    public void DisposeManagedState() => Target = null;

    private void OnTargetDestroyed(object? sender, DestroyedEventArgs e) => Target = null;
}

/// <summary>For a cruiser whose commander chooses no targets: it never offers one.</summary>
public sealed class DummyUserChosenTargetManager : IUserChosenTargetManager
{
    public event EventHandler? HighestPriorityTargetChanged
    {
        add { }
        remove { }
    }

    public RankedTarget? HighestPriorityTarget => null;

    /// <summary>
    /// Keeps what it is given, but HighestPriorityTarget stays null regardless.
    /// </summary>
    public ITarget? Target { get; set; }

    public void DisposeManagedState() { }
}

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
        HighestPriorityTarget = FindTarget();
    }

    public event EventHandler? HighestPriorityTargetChanged;

    public RankedTarget? HighestPriorityTarget { get; private set; }

    public void DisposeManagedState()
    {
        _inRangeTargetTracker.TargetsChanged -= OnChanged;
        // This source may outlive the weapon, and would otherwise keep the tracker alive and go on
        // calling it.
        _userChosenTargetTracker.HighestPriorityTargetChanged -= OnChanged;
    }

    private void OnChanged(object? sender, EventArgs e)
    {
        RankedTarget? target = FindTarget();
        // Compares references, so a target dropped and chosen again counts as new, as the manager
        // makes a fresh RankedTarget.
        if (ReferenceEquals(target, HighestPriorityTarget))
            return;

        HighestPriorityTarget = target;
        HighestPriorityTargetChanged?.Invoke(this, EventArgs.Empty);
    }

    /// <summary>
    /// Gives null both when nothing is chosen and when the choice is out of range.
    /// </summary>
    private RankedTarget? FindTarget() =>
        _userChosenTargetTracker.HighestPriorityTarget is { } chosen && _inRangeTargetTracker.ContainsTarget(chosen.Target)
            ? chosen
            : null;
}

/*
 * Wraps another helper: the current choice and the change event pass straight through, while a
 * flag fixed at construction decides whether toggles get there.
 */
using Ironwake.Buildables;

namespace Ironwake.Targets.TargetTrackers.UserChosen;

/// <summary>Ignores the player's choices where a battle doesn't allow them.</summary>
public sealed class TogglableUserChosenTargetHelper(IUserChosenTargetHelper baseHelper, bool isEnabled) : IUserChosenTargetHelper
{
    public event EventHandler? UserChosenTargetChanged
    {
        // Listeners attach to the wrapped helper, so this wrapper holds no subscription.
        add => baseHelper.UserChosenTargetChanged += value;
        remove => baseHelper.UserChosenTargetChanged -= value;
    }

    public ITarget? UserChosenTarget => baseHelper.UserChosenTarget;

    public void ToggleChosenTarget(ITarget target)
    {
        if (isEnabled)
            baseHelper.ToggleChosenTarget(target);
    }
}

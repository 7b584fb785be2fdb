/*
 * Turns a toggle into a write to the manager, which alone stores the choice. The manager's change
 * event comes back here, is passed on to listeners and hides the marker once nothing is chosen.
 * That route also covers a target that is dropped without a toggle, for example on its
 * destruction.
 */
using Ironwake.Buildables;
using Ironwake.UI.Sound;
using Ironwake.UI.Sound.Players;

namespace Ironwake.Targets.TargetTrackers.UserChosen;

/// <summary>Carries out the player's choice of a target, announces it and marks the place.</summary>
public sealed class UserChosenTargetHelper : IUserChosenTargetHelper
{
    private readonly IUserChosenTargetManager _userChosenTargetManager;
    private readonly IPrioritisedSoundPlayer _soundPlayer;
    private readonly TargetIndicatorController _targetIndicator;

    public UserChosenTargetHelper(
        IUserChosenTargetManager userChosenTargetManager,
        IPrioritisedSoundPlayer soundPlayer,
        TargetIndicatorController targetIndicator)
    {
        _userChosenTargetManager = userChosenTargetManager;
        _soundPlayer = soundPlayer;
        _targetIndicator = targetIndicator;
        _userChosenTargetManager.HighestPriorityTargetChanged += OnChosenTargetChanged;
    }

    public event EventHandler? UserChosenTargetChanged;

    public ITarget? UserChosenTarget => _userChosenTargetManager.HighestPriorityTarget?.Target;

    public void ToggleChosenTarget(ITarget target)
    {
        if (target == UserChosenTarget)
        {
            // The marker isn't hidden here, because the manager's event leads to
            // OnChosenTargetChanged, which does it.
            _userChosenTargetManager.Target = null;
            _soundPlayer.PlaySound(PrioritisedSoundKeys.Events.Targetting.TargetCleared);
            return;
        }

        _userChosenTargetManager.Target = target;
        _soundPlayer.PlaySound(PrioritisedSoundKeys.Events.Targetting.NewTarget);
        // The position is read once, so the marker stays where the target was when chosen.
        _targetIndicator.Show(target.Position);
    }

    private void OnChosenTargetChanged(object? sender, EventArgs e)
    {
        UserChosenTargetChanged?.Invoke(this, EventArgs.Empty);
        if (UserChosenTarget is null)
            _targetIndicator.Hide();
    }
}

using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.UI.Sound;
using Ironwake.UI.Sound.Players;

namespace Ironwake.Targets.TargetTrackers;

/// <summary>What buttons and double clicks need in order to choose a target for the whole cruiser.</summary>
public interface IUserChosenTargetHelper
{
    event EventHandler? UserChosenTargetChanged;

    ITarget? UserChosenTarget { get; }

    /// <summary>Chooses the target, or drops it if it is the chosen one.</summary>
    void ToggleChosenTarget(ITarget target);
}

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
            _userChosenTargetManager.Target = null;
            _soundPlayer.PlaySound(PrioritisedSoundKeys.Events.Targetting.TargetCleared);
            return;
        }

        _userChosenTargetManager.Target = target;
        _soundPlayer.PlaySound(PrioritisedSoundKeys.Events.Targetting.NewTarget);
        _targetIndicator.Show(target.Position);
    }

    private void OnChosenTargetChanged(object? sender, EventArgs e)
    {
        UserChosenTargetChanged?.Invoke(this, EventArgs.Empty);
        if (UserChosenTarget is null)
            _targetIndicator.Hide();
    }
}

/// <summary>Ignores the player's choices where a battle doesn't allow them.</summary>
public sealed class TogglableUserChosenTargetHelper(IUserChosenTargetHelper baseHelper, bool isEnabled) : IUserChosenTargetHelper
{
    public event EventHandler? UserChosenTargetChanged
    {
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

/// <summary>The marker in the world where the player's chosen target is.</summary>
public sealed class TargetIndicatorController : SceneComponent
{
    public const string ANIMATION_STATE = "TargetIndicator";

    private Animator _animation = null!;

    public void Initialise() => _animation = SceneObject.GetRequiredComponent<Animator>();

    /// <summary>Marks a place in the world.</summary>
    public void Show(Vector2 position)
    {
        Transform.Position = new Vector3(position, 0);
        SceneObject.IsActive = true;
        _animation.Play(ANIMATION_STATE, 0, 0);
    }

    public void Hide() => SceneObject.IsActive = false;
}

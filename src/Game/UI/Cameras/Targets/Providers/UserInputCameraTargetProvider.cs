using Ironwake.UI.Filters;

namespace Ironwake.UI.Cameras.Targets.Providers;

/// <summary>
/// One source of camera movement: it turns its input into the target that the camera should have. Its first target
/// begins a phase of input, which it ends itself.
/// </summary>
public abstract class UserInputCameraTargetProvider
{
    private bool _duringUserInput;
    private CameraTarget? _target;

    public event EventHandler? TargetChanged;

    public event EventHandler? UserInputStarted;

    public event EventHandler? UserInputEnded;

    /// <summary>A greater one takes the camera from a smaller one.</summary>
    public abstract int Priority { get; }

    public CameraTarget? Target
    {
        get => _target;
        protected set
        {
            // New input counts also if it asks for the same as the last: the camera may have been sent elsewhere since.
            if (_duringUserInput && Equals(_target, value))
                return;
            _target = value;
            ReceivedUserInput();
            TargetChanged?.Invoke(this, EventArgs.Empty);
        }
    }

    /// <summary>Input that is forbidden midway never reports its end, and would keep the camera from everybody else.</summary>
    public void LetGoWhenForbiddenBy(IBroadcastingFilter permission) => permission.PotentialMatchChange += (_, _) =>
    {
        if (!permission.IsMatch)
            UserInputEnd();
    };

    protected void UserInputEnd()
    {
        if (!_duringUserInput)
            return;
        _duringUserInput = false;
        UserInputEnded?.Invoke(this, EventArgs.Empty);
    }

    private void ReceivedUserInput()
    {
        if (_duringUserInput)
            return;
        _duringUserInput = true;
        UserInputStarted?.Invoke(this, EventArgs.Empty);
    }
}

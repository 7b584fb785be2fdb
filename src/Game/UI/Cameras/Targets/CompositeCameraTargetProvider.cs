using Ironwake.Utils;

namespace Ironwake.UI.Cameras.Targets;

/// <summary>
/// Decides which provider has the camera: the one of greatest priority that gets input. When that ends, the default
/// provider takes over where the camera was left.
/// </summary>
public sealed class CompositeCameraTargetProvider
{
    private readonly StaticCameraTargetProvider _defaultTargetProvider;

    /// <param name="targetProviders">All but the default one.</param>
    public CompositeCameraTargetProvider(
        StaticCameraTargetProvider defaultTargetProvider, IReadOnlyList<UserInputCameraTargetProvider> targetProviders)
    {
        _defaultTargetProvider = defaultTargetProvider;
        ActiveTargetProvider = defaultTargetProvider;
        foreach (UserInputCameraTargetProvider provider in targetProviders)
        {
            provider.UserInputStarted += OnUserInputStarted;
            provider.UserInputEnded += OnUserInputEnded;
        }
    }

    /// <summary>The sender is the provider that has the camera. Handing the camera over raises nothing.</summary>
    public event EventHandler? TargetChanged;

    public CameraTarget? Target => ActiveTargetProvider.Target;

    public UserInputCameraTargetProvider ActiveTargetProvider
    {
        get;
        private set
        {
            field?.TargetChanged -= OnTargetChanged;
            field = value;
            field.TargetChanged += OnTargetChanged;
        }
    }

    private void OnTargetChanged(object? sender, EventArgs e) => TargetChanged?.Invoke(sender, e);

    private void OnUserInputStarted(object? sender, EventArgs e)
    {
        if (sender is UserInputCameraTargetProvider provider && provider.Priority > ActiveTargetProvider.Priority)
            ActiveTargetProvider = provider;
    }

    private void OnUserInputEnded(object? sender, EventArgs e)
    {
        if (sender != ActiveTargetProvider)
            return;
        _defaultTargetProvider.SetTarget(ActiveTargetProvider.Target);
        ActiveTargetProvider = _defaultTargetProvider;
    }
}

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

    /// <summary>
    /// Where the player's hand moves the camera. The view of a cruiser lies beyond the places that are permitted: from there
    /// the camera comes back only as far as it is moved, and never goes against the hand.
    /// </summary>
    /// <param name="permitted">The nearest place to <paramref name="wanted"/> that is.</param>
    protected static float Follow(float from, float wanted, float permitted) =>
        wanted.ClampLowFirst(Math.Min(from, permitted), Math.Max(from, permitted));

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

/// <summary>Who takes the camera from whom.</summary>
public static class CameraTargetPriorities
{
    /// <summary>Buttons, hotkeys and the tutorial; also where the player last left the camera.</summary>
    public const int Default = 1;

    public const int EdgeScrolling = 2;
    public const int Swipe = 3;
    public const int PinchZoom = 4;
    public const int ScrollWheel = 5;

    /// <summary>The end of a cruiser, from which nothing takes the camera away.</summary>
    public const int Trump = 6;
}

/// <summary>Gives the target that the game's code sets.</summary>
public sealed class StaticCameraTargetProvider(int priority) : UserInputCameraTargetProvider
{
    public override int Priority { get; } = priority;

    public void SetTarget(CameraTarget? target) => Target = target;
}

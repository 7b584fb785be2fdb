namespace Ironwake.UI.Cameras.Targets.Providers;

/// <summary>
/// Decides which provider has the camera: the one of greatest priority that gets input. When that ends, the default
/// provider takes over where the camera was left.
/// </summary>
public class CompositeCameraTargetProvider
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

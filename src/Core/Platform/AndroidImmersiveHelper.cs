using Ironwake.Engine;

namespace Ironwake.Platform;

/// <summary>Keeps a telephone's status and navigation bars hidden, also after another application has been in front.</summary>
public static class AndroidImmersiveHelper
{
    private const int HideNavigation = 0x2;
    private const int Fullscreen = 0x4;
    private const int LayoutStable = 0x100;
    private const int LayoutHideNavigation = 0x200;
    private const int LayoutFullscreen = 0x400;
    private const int ImmersiveSticky = 0x1000;
    private const int Immersive = HideNavigation | Fullscreen | LayoutStable | LayoutHideNavigation | LayoutFullscreen | ImmersiveSticky;

    private static readonly WeakReference<GameHost?> BootstrappedHost = new(null);
    private static bool _adUiActive;

    public static void Bootstrap()
    {
        GameHost host = GameHost.Current;
        if (BootstrappedHost.TryGetTarget(out GameHost? bootstrapped) && bootstrapped == host)
            return;

        BootstrappedHost.SetTarget(host);
        _adUiActive = false;
        host.FocusChanged += OnFocusChanged;
        ApplyImmersiveMode();
    }

    /// <summary>While an advertisement fills the screen, the bars are its business.</summary>
    public static void SetAdUiActive(bool active)
    {
        _adUiActive = active;
        ApplyImmersiveMode();
    }

    public static void RestoreAfterAd() => SetAdUiActive(false);

    public static void ApplyImmersiveMode()
    {
        // On a desktop the window's mode is the player's choice.
        IActivity activity = PlatformServices.Activity;
        if (_adUiActive || !activity.IsAvailable)
            return;

        try
        {
            IWindow window = GameHost.Current.Window;
            window.Show(WindowMode.Borderless, (int)window.DisplaySize.X, (int)window.DisplaySize.Y);
            activity.RunOnUiThread(() => HideBars(activity));
        }
        catch (Exception exception)
        {
            Log.Warning($"[AndroidImmersive] Apply failed: {exception.Message}");
        }
    }

    private static void OnFocusChanged(bool hasFocus)
    {
        if (hasFocus)
            ApplyImmersiveMode();
    }

    private static void HideBars(IActivity activity)
    {
        try
        {
            activity.SetSystemUiVisibility(Immersive);
        }
        catch (Exception exception)
        {
            Log.Warning($"[AndroidImmersive] UI thread apply failed: {exception.Message}");
        }
    }
}

/// <summary>The activity that shows the game on an Android device. Any call may throw.</summary>
public interface IActivity
{
    bool IsAvailable { get; }

    void RunOnUiThread(Action task);

    /// <summary>Only inside <see cref="RunOnUiThread"/>.</summary>
    void SetSystemUiVisibility(int flags);

    void FinishAndRemoveTask();

    void FinishAffinity();

    void Finish();
}

/// <summary>How the platform starts the game, and hands it links.</summary>
public interface IAppActivation
{
    /// <summary>Raised on the main thread when a link is opened while the game runs.</summary>
    event Action<string>? LinkOpened;

    /// <summary>The link that started the game, where the platform tells it apart from the arguments.</summary>
    string? LaunchLink { get; }

    /// <summary>Whether the game was started as a job that nobody plays.</summary>
    bool IsBatchMode { get; }
}

/// <summary>A desktop: it has none of a telephone's services, and nothing leaves it.</summary>
public sealed class NoTelephone : IAnalyticsBridge, IStoreAchievements, IActivity, IAppActivation
{
    /// <summary>A desktop starts a program with the link as an argument, and tells a running one nothing.</summary>
    public event Action<string>? LinkOpened { add { } remove { } }

    public static NoTelephone Instance { get; } = new();

    public string? LaunchLink => null;

    public bool IsBatchMode => false;

    public bool IsAvailable => false;

    public bool IsReady => false;

    public void EnableCollection() { }

    public void LogEvent(string eventName, IReadOnlyList<(string Name, object Value)>? parameters) { }

    public void SetUserId(string userId) { }

    public void SetUserProperty(string propertyName, string value) { }

    public void Unlock(string id, Action<bool> completed) => completed(false);

    public void RunOnUiThread(Action task) { }

    public void SetSystemUiVisibility(int flags) { }

    public void FinishAndRemoveTask() { }

    public void FinishAffinity() { }

    public void Finish() { }
}

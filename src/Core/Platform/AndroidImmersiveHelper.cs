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

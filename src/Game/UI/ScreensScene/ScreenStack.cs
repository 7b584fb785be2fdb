using Ironwake.Engine;

namespace Ironwake.UI.ScreensScene;

/// <summary>
/// The open screens of the menus, of which only the topmost is seen. The others lie covered, as the player left them, until
/// those above are closed. Each screen is told what becomes of it, and nobody asks which one it is.
/// </summary>
public sealed class ScreenStack
{
    private readonly List<ScreenController> _screens = [];

    public ScreenController? Current => _screens.Count > 0 ? _screens[^1] : null;

    /// <summary>Goes to a screen and closes all others. One that is open already is resumed.</summary>
    public void Show(ScreenController screen)
    {
        bool isOpen = _screens.Contains(screen);
        for (int i = _screens.Count - 1; i >= 0; i--)
        {
            if (_screens[i] != screen)
                Leave(_screens[i]);
        }

        if (isOpen)
            Resume();
        else
            Enter(screen);
    }

    /// <summary>Opens a screen over the current one, which comes back when it is closed.</summary>
    public void Cover(ScreenController screen)
    {
        if (_screens.Contains(screen))
            Leave(screen);
        Hide();
        Enter(screen);
    }

    /// <summary>Closes a screen wherever it lies. If it was the current one, the one beneath comes back.</summary>
    public void Close(ScreenController screen)
    {
        bool wasCurrent = screen == Current;
        if (_screens.Contains(screen))
            Leave(screen);
        if (wasCurrent)
            Resume();
    }

    public void CloseAll()
    {
        while (Current is { } screen)
            Leave(screen);
    }

    /// <summary>Hides the current screen for something that isn't one, until <see cref="Resume"/>.</summary>
    public void Hide() => Current?.IsInView = false;

    public void Resume()
    {
        if (Current is not { } screen)
            return;

        screen.IsInView = true;
        screen.OnResuming();
    }

    private void Enter(ScreenController screen)
    {
        _screens.Add(screen);
        screen.IsInView = true;
        screen.OnPresenting(null);
    }

    private void Leave(ScreenController screen)
    {
        _screens.Remove(screen);
        try
        {
            screen.OnDismissing();
        }
        catch (Exception exception)
        {
            Log.Error($"[ScreensSceneGod] OnDismissing failed for {screen.SceneObject.Name}: {exception}");
        }

        screen.IsInView = false;
    }
}

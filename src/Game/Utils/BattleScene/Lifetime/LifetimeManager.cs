/*
 * Subscribes to the pause property on construction and shows the main menu when it turns true. The
 * subscription lasts until Dispose, so the owner must call that when the battle goes.
 */
using Ironwake.UI.BattleScene.MainMenu;
using Ironwake.UI.Loading;

namespace Ironwake.Utils.BattleScene.Lifetime;

/// <summary>Opens the battle's menu when the application is paused, unless a loading screen is up.</summary>
public sealed class LifetimeManager : IDisposable
{
    private readonly LifetimeEventBroadcaster _lifetimeEvents;
    private readonly IMainMenuManager _mainMenuManager;

    public LifetimeManager(LifetimeEventBroadcaster lifetimeEvents, IMainMenuManager mainMenuManager)
    {
        _lifetimeEvents = lifetimeEvents;
        _mainMenuManager = mainMenuManager;
        _lifetimeEvents.IsPaused.ValueChanged += OnIsPausedChanged;
    }

    /// <summary>
    /// False as well when there is no loading screen instance, because the pattern does not match
    /// null.
    /// </summary>
    private static bool IsLoading => LoadingScreenController.Instance is { IsRunning: true };

    public void Dispose() => _lifetimeEvents.IsPaused.ValueChanged -= OnIsPausedChanged;

    private void OnIsPausedChanged(object? sender, EventArgs e)
    {
        // The event also comes when the application resumes, so the value is checked: only a pause
        // opens the menu.
        if (_lifetimeEvents.IsPaused.Value && !IsLoading)
            _mainMenuManager.ShowMenu();
    }
}

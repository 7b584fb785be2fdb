namespace Ironwake.UI.Cameras;

/// <summary>What the player may use to move the camera; all of it when a battle begins.</summary>
public sealed class NavigationPermitters
{
    public NavigationPermitters() => NavigationFilter = new CompositeBroadcastingFilter(
        isMatch: true, NavigationButtonsFilter, ScrollWheelAndPinchZoomFilter, SwipeFilter, HotkeyFilter);

    public BroadcastingFilter NavigationButtonsFilter { get; } = new(isMatch: true);

    public BroadcastingFilter ScrollWheelAndPinchZoomFilter { get; } = new(isMatch: true);

    public BroadcastingFilter SwipeFilter { get; } = new(isMatch: true);

    /// <summary>All hotkeys of the battle but Escape.</summary>
    public BroadcastingFilter HotkeyFilter { get; } = new(isMatch: true);

    /// <summary>Switches the other four.</summary>
    public CompositeBroadcastingFilter NavigationFilter { get; }
}

/// <summary>Stops the player from moving the camera while something modal is open.</summary>
public sealed class NavigationPermitterManager(NavigationPermitters permitters)
{
    /// <returns>What <see cref="RestoreNavigation"/> wants back.</returns>
    public NavigationPermittersState PauseNavigation()
    {
        NavigationPermittersState state = new(
            permitters.NavigationFilter.IsMatch, permitters.NavigationButtonsFilter.IsMatch,
            permitters.ScrollWheelAndPinchZoomFilter.IsMatch, permitters.SwipeFilter.IsMatch);
        permitters.NavigationFilter.IsMatch = false;
        return state;
    }

    public void RestoreNavigation(NavigationPermittersState state)
    {
        // The composite comes first, for it switches the others too.
        permitters.NavigationFilter.IsMatch = state.CompositeNavigationFilter;
        permitters.NavigationButtonsFilter.IsMatch = state.NavigationButtonsFilter;
        permitters.ScrollWheelAndPinchZoomFilter.IsMatch = state.ScrollWheelAndPinchZoomFilter;
        permitters.SwipeFilter.IsMatch = state.SwipeFilter;
    }
}

/// <summary>What was permitted before navigation was paused. Hotkeys follow the composite.</summary>
public sealed record NavigationPermittersState(
    bool CompositeNavigationFilter, bool NavigationButtonsFilter, bool ScrollWheelAndPinchZoomFilter, bool SwipeFilter);

namespace Ironwake.UI.Cameras;

/// <summary>Stops the player from moving the camera while something modal is open.</summary>
public class NavigationPermitterManager(NavigationPermitters permitters)
{
    /// <returns>What <see cref="RestoreNavigation"/> wants back.</returns>
    public virtual NavigationPermittersState PauseNavigation()
    {
        NavigationPermittersState state = new(
            permitters.NavigationFilter.IsMatch, permitters.NavigationButtonsFilter.IsMatch,
            permitters.ScrollWheelAndPinchZoomFilter.IsMatch, permitters.SwipeFilter.IsMatch);
        permitters.NavigationFilter.IsMatch = false;
        return state;
    }

    public virtual void RestoreNavigation(NavigationPermittersState state)
    {
        // The composite comes first, for it switches the others too.
        permitters.NavigationFilter.IsMatch = state.CompositeNavigationFilter;
        permitters.NavigationButtonsFilter.IsMatch = state.NavigationButtonsFilter;
        permitters.ScrollWheelAndPinchZoomFilter.IsMatch = state.ScrollWheelAndPinchZoomFilter;
        permitters.SwipeFilter.IsMatch = state.SwipeFilter;
    }
}

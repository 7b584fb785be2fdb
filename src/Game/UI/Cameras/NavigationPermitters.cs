using Ironwake.UI.Filters;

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

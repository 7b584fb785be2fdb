namespace Ironwake.UI.Cameras;

/// <summary>What was permitted before navigation was paused. Hotkeys follow the composite.</summary>
public sealed record NavigationPermittersState(
    bool CompositeNavigationFilter, bool NavigationButtonsFilter, bool ScrollWheelAndPinchZoomFilter, bool SwipeFilter);

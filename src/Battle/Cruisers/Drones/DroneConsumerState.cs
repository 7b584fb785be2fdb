namespace Ironwake.Cruisers.Drones;

/// <summary>How well a consumer is served.</summary>
public enum DroneConsumerState
{
    /// <summary>It has just what it needs.</summary>
    Active = 0,

    /// <summary>It has more than it needs.</summary>
    Focused = 1,

    /// <summary>It has none.</summary>
    Idle = 2,

    /// <summary>It has every drone of the cruiser.</summary>
    AllFocused = 3,
}

namespace Ironwake.Diagnostics;

/// <summary>The switches of a run that measures how long the screens take to open.</summary>
public static class AgentFullTimingFlow
{
    public static bool IsEnabled => false;

    /// <summary>Loads one captain for the hub and every unlocked hull for the menus. Never on for a player.</summary>
    public static bool ForceFullCatalogPreload { get; internal set; }

    /// <summary>A named point of the run. Nothing records it while the run is off.</summary>
    // PENDING(issue 20): the run's phases and its end.
    public static void Milestone(string message, string data = "") { }
}

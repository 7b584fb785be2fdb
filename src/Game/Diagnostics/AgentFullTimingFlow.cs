namespace Ironwake.Diagnostics;

/// <summary>The switches of a run that measures how long the screens take to open.</summary>
public static class AgentFullTimingFlow
{
    /// <summary>Loads one captain for the hub and every unlocked hull for the menus. Never on for a player.</summary>
    public static bool ForceFullCatalogPreload { get; internal set; }
}

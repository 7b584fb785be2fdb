namespace Ironwake.UI.ScreensScene.BattleHubScreen;

/// <summary>What the hub knows about online battles.</summary>
public enum OnlinePlayStatus
{
    /// <summary>Nobody is signed in, or not yet.</summary>
    Offline,

    /// <summary>The server wants a newer version of the game.</summary>
    UpdateRequired,

    /// <summary>The server answers, but takes no battles.</summary>
    ServerDown,

    Available,
}

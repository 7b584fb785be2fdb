using Ironwake.Engine;

namespace Ironwake.PvP;

/// <summary>The matchmaking screens that are open. Each enters itself when it starts, and is absent once it is destroyed.</summary>
public static class MatchmakingScreens
{
    public static IPublicMatchmakingScreen? Public { get => field.Exists() ? field : null; set; }

    public static IMatchmakingScreen? Private { get => field.Exists() ? field : null; set; }

    public static IMatchmakingScreen? Open => Public ?? Private;

    /// <summary>A screen still covers the battle, if there is one.</summary>
    public static bool IsAnyShown => Open is { SceneObject.IsActiveInHierarchy: true };

    /// <summary>The public screen has no opponent yet, and its player still wants one.</summary>
    public static bool IsSearching => Public is { IsGameStarted: false, IsCancelled: false };

    /// <summary>Ends the open screen's attempt, if there is one.</summary>
    /// <param name="message">What the hub tells the player, in place of what is pending.</param>
    public static void Fail(string reason, string? message = null)
    {
        if (Open is not { } screen || MatchmakingExit.IsLeaving)
            return;

        if (MatchmakingScreenController.IsEmptyRegionQueueFailure(reason))
            message ??= MatchmakingMessages.NetworkError;
        if (message is not null)
            MatchmakingScreenController.PendingPostMatchmakingMessage = message;
        screen.FailedMatchmaking(reason);
    }

    public static void Close()
    {
        Public?.SceneObject.Destroy();
        Private?.SceneObject.Destroy();
    }
}

/// <summary>What the session asks of the screen behind which an opponent is found, public or private.</summary>
public interface IMatchmakingScreen
{
    /// <summary>The whole screen. The battle deactivates it when both players are ready; the exit destroys it.</summary>
    SceneObject SceneObject { get; }

    /// <summary>No battle will come of it. The screen ends with <see cref="MatchmakingExit.Leave"/>.</summary>
    /// <param name="reason">For the log. What the player is told is pending already.</param>
    void FailedMatchmaking(string reason);

    void ShowBadInternetMessageBox();
}

/// <summary>The screen of a public search, which is told how that goes.</summary>
public interface IPublicMatchmakingScreen : IMatchmakingScreen
{
    /// <summary>The lobby has its two players.</summary>
    bool IsGameStarted { get; }

    bool IsCancelled { get; }

    ConnectionQuality ConnectionQuality { set; }

    void SetMMStatus(MMStatus status);

    /// <summary>This device hosts a lobby now, and waits for a second player.</summary>
    void StartLobbyLoop();

    /// <summary>The opponent is connected. From here on the player can't flee, or turn to the computer.</summary>
    void SetFoundVictimString();
}

/// <summary>How far a public search has come.</summary>
public enum MMStatus
{
    FINDING_LOBBY = 0,
    JOIN_LOBBY = 1,
    CREATING_LOBBY = 2,
    CONNECTING = 3,
    LOADING_ASSETS = 4,
    LOOKING_VICTIM = 5,
}

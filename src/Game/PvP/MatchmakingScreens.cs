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

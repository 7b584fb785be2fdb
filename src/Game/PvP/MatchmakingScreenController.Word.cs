using Ironwake.Engine;
using Ironwake.UI.ScreensScene.BattleHubScreen;

namespace Ironwake.PvP;

// The word that a search leaves for the menus, which may have to be loaded again before they can act on it.
public sealed partial class MatchmakingScreenController
{
    private static readonly string[] EmptyRegionReasons = ["Lobby query failed", "QoS latency check failed"];

    /// <summary>Matchmaking has ended without a battle, so the menus open with the hub.</summary>
    public static bool MatchmakingFailed { get; set; }

    /// <summary>The player chose to fight the computer instead.</summary>
    public static bool CoinBattleRequested { get; set; }

    /// <summary>What the hub then says; empty for nothing.</summary>
    public static string? PendingPostMatchmakingMessage { get; set; }

    public static ArenaSelectPanelScreenController? ArenaSelectPanelReference { get; set; }

    public static string? ConsumePendingPostMatchmakingMessage()
    {
        (string? message, PendingPostMatchmakingMessage) = (PendingPostMatchmakingMessage, "");
        return message;
    }

    public static void ClearPendingPostMatchmakingMessage()
    {
        if (!string.IsNullOrEmpty(ConsumePendingPostMatchmakingMessage()))
            Log.Information("PVP_DIAG: ClearPendingPostMatchmakingMessage");
    }

    public static void SetPendingNoPlayersInRegionMessage()
    {
        PendingPostMatchmakingMessage = MatchmakingMessages.NoPlayersInRegion;
        Log.Information($"PVP_DIAG: SetPendingNoPlayersInRegionMessage => {PendingPostMatchmakingMessage}");
    }

    /// <summary>Nobody was found because the server didn't answer, which doesn't mean that nobody else plays.</summary>
    public static bool IsEmptyRegionQueueFailure(string? reason) =>
        reason is not null && EmptyRegionReasons.Any(known => reason.Contains(known, StringComparison.OrdinalIgnoreCase));

    /// <summary>Forgets all that searches have left behind, because a new host begins anew.</summary>
    internal static void ForgetWord()
    {
        MatchmakingFailed = CoinBattleRequested = ArenaSelectPanelScreenController.PrivateMatch = false;
        PendingPostMatchmakingMessage = PendingDiscordRankedCode = null;
        ArenaSelectPanelScreenController.CurrentArenaIndex = 0;
        ArenaSelectPanelScreenController.LatencyCheck = null;
    }
}

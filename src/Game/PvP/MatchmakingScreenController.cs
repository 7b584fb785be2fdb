using Ironwake.UI.ScreensScene;
using Ironwake.UI.ScreensScene.BattleHubScreen;

namespace Ironwake.PvP;

/// <summary>Looks for an opponent, and leaves word for the menus of how that ended.</summary>
// PENDING(issue 21): the screen itself.
public sealed class MatchmakingScreenController : ScreenController
{
    public static bool MatchmakingFailed { get; set; }

    /// <summary>The player chose to fight the computer instead.</summary>
    public static bool CoinBattleRequested { get; set; }

    public static string? PendingPostMatchmakingMessage { get; set; }

    public static ArenaSelectPanelScreenController? ArenaSelectPanelReference { get; set; }

    public static string? ConsumePendingPostMatchmakingMessage()
    {
        string? message = PendingPostMatchmakingMessage;
        PendingPostMatchmakingMessage = null;
        return message;
    }
}

using Ironwake.Engine;

namespace Ironwake.PvP;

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

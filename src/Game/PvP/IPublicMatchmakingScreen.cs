namespace Ironwake.PvP;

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

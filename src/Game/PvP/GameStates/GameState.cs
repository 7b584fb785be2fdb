namespace Ironwake.PvP.GameStates;

/// <summary>Where in an online game the player is.</summary>
public enum GameState
{
    MultiplayScreenScene = 0,
    MatchmakingScreenScene = 1,
    MatchmakingLoadingScene = 2,
    MultiplayBattleScene = 3,
    OnlineArena = 4,
}

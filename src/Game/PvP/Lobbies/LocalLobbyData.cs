namespace Ironwake.PvP.Lobbies;

/// <summary>What a <see cref="LocalLobby"/> knows beside its members.</summary>
/// <param name="Latency">The host's, in milliseconds.</param>
public readonly record struct LocalLobbyData(
    string? LobbyID, string? LobbyCode, string? RelayJoinCode, string? LobbyName, bool Private, int MaxPlayerCount,
    string? MatchIP, string? MatchPort, string? Region, string? Latency);

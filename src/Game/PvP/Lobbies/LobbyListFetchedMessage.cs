namespace Ironwake.PvP.Lobbies;

/// <summary>The lobbies that a query has found, in its order.</summary>
public readonly record struct LobbyListFetchedMessage(IReadOnlyList<LocalLobby> LocalLobbies);

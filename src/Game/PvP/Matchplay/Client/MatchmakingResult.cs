namespace Ironwake.PvP.Matchplay.Client;

/// <summary>The server that a matchmaker has found, or why it hasn't.</summary>
public sealed record MatchmakingResult(string? Ip, int Port, MatchmakerPollingResult Result, string ResultMessage);

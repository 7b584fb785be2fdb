namespace Ironwake.Data.Models;

/// <summary>A ranked match that is being fought. A saved game that still holds it when it is loaded was never told how it ended.</summary>
/// <param name="Relay">By which the server knows the match, if it does.</param>
public sealed record RunningMatch(string? Relay, float OwnRating, float OpponentRating);

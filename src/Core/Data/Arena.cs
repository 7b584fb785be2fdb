namespace Ironwake.Data;

/// <summary>What an online battle costs and pays. Remote configuration may replace all arenas.</summary>
public readonly record struct Arena(
    string? Id,
    int CostCoins,
    int CostCredits,
    int PrizeCoins,
    int PrizeCredits,
    int PrizeNukes,
    int ConsolationCredits,
    int ConsolationNukes);

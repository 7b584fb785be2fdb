namespace Ironwake.Data.Models;

/// <summary>How the last battle ended.</summary>
public sealed record BattleResult(int LevelNum, bool WasVictory);

namespace Ironwake.Gauntlet;

/// <summary>How enemies grow from round to round.</summary>
public static class GauntletEnemyScale
{
    private const float GrowthPerRound = 0.04f;
    private const int FirstHardRound = 31;
    private const float HardRoundMultiplier = 1.25f;
    private const int RoundsPerBand = 10;

    /// <summary>Rounds 1 to 10 are band 0, 11 to 20 band 1, and so on.</summary>
    public static int GetBand(int round) => Math.Max(0, round - 1) / RoundsPerBand;

    /// <param name="round">Counted from 1.</param>
    public static float GetEnemyPowerMultiplier(int round)
    {
        if (round < 1)
            throw new ArgumentOutOfRangeException(nameof(round), round, "Round must be >= 1");

        float multiplier = 1 + GrowthPerRound * (round - 1);
        return round < FirstHardRound ? multiplier : multiplier * HardRoundMultiplier;
    }

    public static float ScaleStat(float baseStat, int round) => GetEnemyPowerMultiplier(round) * baseStat;

    /// <summary>The share of its health that a boss has. From round 15 on it has all.</summary>
    public static float GetBossHullHealthMultiplier(int round) => round switch
    {
        <= 5 => 0.4f + 0.05f * Math.Max(0, round - 1),
        < 15 => 0.6f + 0.04f * (round - 5),
        _ => 1,
    };
}

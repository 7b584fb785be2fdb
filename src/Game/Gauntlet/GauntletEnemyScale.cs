namespace Ironwake.Gauntlet;

/// <summary>How enemies grow from round to round.</summary>
public static class GauntletEnemyScale
{
    private const float GrowthPerRound = 0.04f;
    private const int FirstHardRound = 31;
    private const float HardRoundMultiplier = 1.25f;

    /// <param name="round">Counted from 1.</param>
    public static float GetEnemyPowerMultiplier(int round)
    {
        if (round < 1)
            throw new ArgumentOutOfRangeException(nameof(round), round, "Round must be >= 1");

        float multiplier = 1 + GrowthPerRound * (round - 1);
        return round < FirstHardRound ? multiplier : multiplier * HardRoundMultiplier;
    }
}

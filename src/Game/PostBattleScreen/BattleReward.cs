using Ironwake.Data.Static;

namespace Ironwake.PostBattleScreen;

/// <summary>What a battle pays, and the rules by which damage and time turn into it.</summary>
public readonly record struct BattleReward(int Coins, long Credits)
{
    private const int ScorePerDamage = 1000;
    private const float TimeCostPerS = 250;

    private static readonly string[] CoinThresholds = ["coin1threshold", "coin2threshold", "coin3threshold", "coin4threshold", "coin5threshold"];

    public bool IsEmpty => Coins < 1 && Credits < 1;

    public static long CalculateScore(float timeInS, long damage) =>
        damage < 1 ? 0 : damage * ScorePerDamage / Math.Max(1, (long)(timeInS * TimeCostPerS) / StaticData.GameConfigs["scoredivider"]);

    public static int CalculateCoins(long score)
    {
        int coins = CoinThresholds.Length;
        while (coins > 0 && score < StaticData.GameConfigs[CoinThresholds[coins - 1]])
            coins--;

        return coins;
    }

    public static long CalculateCredits(long damage) =>
        Math.Min(damage / StaticData.GameConfigs["creditdivider"], StaticData.GameConfigs["creditmax"]);
}

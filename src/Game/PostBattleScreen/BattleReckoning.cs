using Ironwake.Buildables;
using Ironwake.Data;
using Ironwake.Data.Economy;
using Ironwake.Data.Models;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Scenes;
using Ironwake.Scenes.BattleScene;

namespace Ironwake.PostBattleScreen;

/// <summary>The account of a battle against the computer. It is drawn up when the battle ends, and pays only once.</summary>
public sealed class BattleReckoning(DestructionTally tally, long lifetimeScoreBefore)
{
    private const int CampaignReplayRewardPercent = 25;
    private const int ProbeTimeoutMs = 3000;

    private bool _isPaid;

    /// <summary>Nothing before the first battle of a run.</summary>
    public static BattleReckoning? Last { get; set; }

    public DestructionTally Tally => tally;

    public bool WasVictory { get; init; }

    /// <summary>A taunt that was won besides. A skirmish's is given, and told of, by the post-battle screen.</summary>
    public HeckleData? Taunt { get; init; }

    /// <summary>The player's lifetime destruction without this battle.</summary>
    public long LifetimeScoreBefore => lifetimeScoreBefore;

    public long Score => BattleReward.CalculateScore(tally.TimeInS, tally.Total);

    public BattleReward Reward { get; } = CalculateRewards(tally);

    private static GameModel Game => DataProvider.GameModel;

    private static bool IsCampaignReplay => ApplicationModel.Mode == GameMode.Campaign && Game.SelectedLevel != Game.NumOfLevelsCompleted + 1;

    public void Pay()
    {
        if (_isPaid || Reward.IsEmpty)
            return;

        _isPaid = true;
        Game.Coins += Reward.Coins;
        Game.Credits += Reward.Credits;
        DataProvider.SaveGame();
        TellServerAsync().Forget("Booking a battle's reward");
    }

    private static BattleReward CalculateRewards(DestructionTally tally)
    {
        if (ApplicationModel.Mode is GameMode.Skirmish or GameMode.Tutorial)
            return default;

        int coins = BattleReward.CalculateCoins(BattleReward.CalculateScore(tally.TimeInS, tally.Total));
        if (IsCampaignReplay && coins > 0)
            coins = Math.Max(1, coins * CampaignReplayRewardPercent / 100);

        if (!PveKillCreditTracker.AppliesTo(ApplicationModel.Mode))
            return new BattleReward(coins, BattleReward.CalculateCredits(tally.Total));

        return new BattleReward(coins, PveKillCreditTracker.PlayerWonCurrentBattle ? PveKillCreditTracker.PendingCredits : 0);
    }

    private async Task TellServerAsync()
    {
        if (!await LandingSceneGod.CheckForInternetConnection(ProbeTimeoutMs))
        {
            Game.CoinsChange += Reward.Coins;
            Game.CreditsChange += (int)Reward.Credits;
        }

        DataProvider.SaveGame();
    }
}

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

/// <summary>What a player has destroyed in one battle, and in how long a time.</summary>
/// <param name="Categories">Aircraft, ships, the cruiser and buildings, in this order.</param>
public sealed record DestructionTally(IReadOnlyList<(long Count, long Value)> Categories, float TimeInS)
{
    public static readonly IReadOnlyList<TargetType> Types = [TargetType.Aircraft, TargetType.Ships, TargetType.Cruiser, TargetType.Buildings];

    public static readonly DestructionTally Nothing = new([.. Types.Select(_ => (0L, 0L))], TimeInS: 0);

    public long Total => Categories.Sum(category => category.Value);

    public (long Count, long Value) Cruiser => Categories[(int)TargetType.Cruiser];

    public static DestructionTally Of(IReadOnlyDictionary<TargetType, DeadBuildableCounter> counters) => new(
        [.. Types.Select(type => (counters[type].GetTotalDestroyed(), counters[type].GetTotalDamageInCredits()))],
        counters[TargetType.PlayedTime].GetPlayedTime());
}

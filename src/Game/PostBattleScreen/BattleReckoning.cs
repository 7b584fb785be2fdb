using Ironwake.Data;
using Ironwake.Data.Economy;
using Ironwake.Data.Models;
using Ironwake.Scenes;

namespace Ironwake.PostBattleScreen;

/// <summary>The account of a battle against the computer. It is drawn up and paid when the battle is decided.</summary>
public sealed class BattleReckoning(DestructionTally tally, long lifetimeScoreBefore)
{
    private const int CampaignReplayRewardPercent = 25;
    private const int ProbeTimeoutMs = 3000;

    /// <summary>The last battle's; nothing while one is undecided.</summary>
    public static BattleReckoning? Last { get; set; }

    public DestructionTally Tally => tally;

    public bool WasVictory { get; init; }

    /// <summary>A taunt that was won besides. Of a skirmish's the post-battle screen tells.</summary>
    public HeckleData? Taunt { get; init; }

    /// <summary>The player's lifetime destruction without this battle.</summary>
    public long LifetimeScoreBefore => lifetimeScoreBefore;

    public long Score => BattleReward.CalculateScore(tally.TimeInS, tally.Total);

    public BattleReward Reward { get; } = CalculateRewards(tally);

    private static GameModel Game => DataProvider.GameModel;

    private static bool IsCampaignReplay => ApplicationModel.Mode == GameMode.Campaign && Game.SelectedLevel != Game.NumOfLevelsCompleted + 1;

    /// <summary>The caller saves.</summary>
    public void Pay()
    {
        Game.Coins += Reward.Coins;
        Game.Credits += Reward.Credits;
    }

    /// <summary>Takes too long for a moment in which the picture mustn't stop.</summary>
    public async Task TellServerAsync()
    {
        if (Reward.IsEmpty)
            return;

        if (!await LandingSceneGod.CheckForInternetConnection(ProbeTimeoutMs))
        {
            Game.CoinsChange += Reward.Coins;
            Game.CreditsChange += (int)Reward.Credits;
        }

        DataProvider.SaveGame();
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
}

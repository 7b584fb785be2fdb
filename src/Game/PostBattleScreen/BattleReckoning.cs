using Ironwake.Data;
using Ironwake.Data.Economy;
using Ironwake.Data.Models;
using Ironwake.Engine;
using Ironwake.Scenes;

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

using System.Globalization;
using Ironwake.Gauntlet;
using Ironwake.Utils.Localisation;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.UI.GauntletInterstitial;

/// <summary>The words with which a reward is handed over.</summary>
public static class GauntletRewardPresentation
{
    public static string GetHeadline(GauntletRewardContext context) => Text(context switch
    {
        GauntletRewardContext.Perk => "RewardYouGot",
        GauntletRewardContext.Shop => "RewardPurchased",
        GauntletRewardContext.Loot => "RewardLoot",
        _ => throw new ArgumentOutOfRangeException(nameof(context), context, null),
    });

    public static string GetName(GauntletReward reward) => reward.Kind switch
    {
        GauntletRewardKind.Card => GauntletInterstitialCardButton.ResolveName(reward.Card!),
        GauntletRewardKind.Coins => FormatCoins(reward.Coins),
        GauntletRewardKind.Hull => GauntletInterstitialHullButton.ResolveName(reward.HullOffer!),
        GauntletRewardKind.Credits => FormatCredits(reward.Credits),
        GauntletRewardKind.Hp => Text("RewardHp"),
        GauntletRewardKind.Perk => GauntletPerkPresentation.GetRewardName(reward.Perk),
        _ => throw new ArgumentOutOfRangeException(nameof(reward), reward.Kind, null),
    };

    public static string FormatCoins(int coins) => string.Format(CultureInfo.CurrentCulture, Text("RewardCoinsFormat"), coins);

    public static string FormatCredits(int credits) => string.Format(CultureInfo.CurrentCulture, Text("RewardCreditsFormat"), credits);

    public static string GetContinueHint() => Text(SystemInfoIW.Instance.IsHandheld ? "RewardContinueTap" : "RewardContinueClick");

    private static string Text(string key) => LocTableCache.CommonTable.GetString($"UI/Gauntlet/{key}");
}

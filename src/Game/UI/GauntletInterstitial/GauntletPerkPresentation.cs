using Ironwake.Gauntlet;
using Ironwake.UI.BattleScene;
using Ironwake.Utils.Localisation;

namespace Ironwake.UI.GauntletInterstitial;

/// <summary>Says what a perk improves, and by how much.</summary>
public static class GauntletPerkPresentation
{
    /// <summary>Followed by the name of a perk, or of what it improves, which is the same.</summary>
    public const string LabelKeyPrefix = "UI/Stats/Bonus/";

    public static string GetLabel(GauntletPerkType perk) => LocTableCache.CommonTable.GetString(LabelKeyPrefix + perk);

    /// <summary>Empty for the perk that brings a card.</summary>
    public static string GetBonusAmount(GauntletPerkOffer offer)
    {
        (GauntletPerkType perk, GauntletGrade grade) = offer;
        if (perk == GauntletPerkType.RandomBuildable)
            return "";
        if (GauntletPerkCatalog.IsCreditWalletPerk(perk))
            return BattleBonusFormatter.FormatCredits(GauntletPerkCatalog.GetWalletAmount(perk, grade));
        if (GauntletPerkCatalog.IsWalletPerk(perk))
            return BattleBonusFormatter.FormatBurst(GauntletPerkCatalog.GetWalletAmount(perk, grade));
        if (GauntletPerkCatalog.IsBurstPerk(perk))
            return BattleBonusFormatter.FormatBurst(grade > GauntletGrade.Common ? 1 : 0);

        return BattleBonusFormatter.FormatPercent(GauntletRarityRoller.GetPerkBonusMultiplier(grade));
    }

    public static string GetRewardName(GauntletPerkOffer offer) => $"{GetLabel(offer.PerkType)} {GetBonusAmount(offer)}".TrimEnd();

    public static string GetGradeName(GauntletGrade grade) => LocTableCache.CommonTable.GetString($"UI/Gauntlet/Grade/{grade}");
}

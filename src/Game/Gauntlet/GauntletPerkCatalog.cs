using Ironwake.Data.Models.Gauntlet;

namespace Ironwake.Gauntlet;

/// <summary>What the perks of a Gauntlet run do.</summary>
public static class GauntletPerkCatalog
{
    /// <summary>The coins or credits that a perk pays; nothing for perks of another kind.</summary>
    public static int GetWalletAmount(GauntletPerkType perk, GauntletGrade grade)
    {
        // For common, rare, epic and legendary perks.
        ReadOnlySpan<int> amounts = perk switch
        {
            GauntletPerkType.CoinsNow => [2, 6, 10, 20],
            GauntletPerkType.CoinsPerRound => [1, 2, 3, 5],
            GauntletPerkType.CreditsNow => [30, 90, 180, 360],
            GauntletPerkType.CreditsPerRound => [6, 18, 30, 60],
            _ => [0, 0, 0, 0],
        };
        return amounts[(int)grade];
    }

    public static bool IsBurstPerk(GauntletPerkType perk) =>
        perk is GauntletPerkType.UnitBurstSize or GauntletPerkType.TurretBurstSize or GauntletPerkType.OffensiveBurstSize;

    public static bool IsWalletPerk(GauntletPerkType perk) => perk is >= GauntletPerkType.CoinsNow and <= GauntletPerkType.CreditsPerRound;

    public static float GetPerkBonusMultiplier(GauntletGrade grade) => grade switch
    {
        GauntletGrade.Common => 1.1f,
        GauntletGrade.Rare => 1.2f,
        GauntletGrade.Epic => 1.33f,
        GauntletGrade.Legendary => 1.5f,
        _ => throw new ArgumentOutOfRangeException(nameof(grade), grade, null),
    };

    /// <summary>The bonuses of a run's perks of one type add up. It is 1 for perks that multiply nothing.</summary>
    public static float GetStackedMultiplier(GauntletRunModel? run, GauntletPerkType perk) =>
        IsBurstPerk(perk) || IsWalletPerk(perk) ? 1 : 1 + GradesOwned(run, perk).Sum(grade => GetPerkBonusMultiplier(grade) - 1);

    /// <summary>One more shot for each perk that is better than common.</summary>
    public static int GetStackedBurstBonus(GauntletRunModel? run, GauntletPerkType perk) =>
        IsBurstPerk(perk) ? GradesOwned(run, perk).Count(grade => grade > GauntletGrade.Common) : 0;

    public static int GetStackedWalletGrant(GauntletRunModel? run, GauntletPerkType perk) =>
        GradesOwned(run, perk).Sum(grade => GetWalletAmount(perk, grade));

    private static IEnumerable<GauntletGrade> GradesOwned(GauntletRunModel? run, GauntletPerkType perk) =>
        run?.Perks.Where(owned => owned.PerkType == perk).Select(owned => owned.Grade) ?? [];
}

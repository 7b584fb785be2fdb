using Ironwake.Data.Models.Gauntlet;
using Ironwake.Utils;

namespace Ironwake.Gauntlet;

/// <summary>Which perks a Gauntlet run is offered, and what they do.</summary>
public static class GauntletPerkCatalog
{
    public const int OfferCount = 3;

    public static IReadOnlyList<GauntletPerkType> AllPerkTypes { get; } = Enum.GetValues<GauntletPerkType>();

    /// <summary>Three perks of different types.</summary>
    public static IReadOnlyList<GauntletPerkOffer> GeneratePerkOffers(int round, SeededRandom random, GauntletRunModel run) =>
        [.. DrawOffers(round, random, run).Take(OfferCount)];

    public static GauntletPerkOffer RollOne(int round, SeededRandom random, GauntletRunModel run) => DrawOffers(round, random, run).First();

    public static bool CanPickPerk(GauntletRunModel run, GauntletPerkType perk) =>
        perk != GauntletPerkType.RandomBuildable || !run.HasRandomBuildablePerk;

    /// <summary>A run that has only the perks of this one, and the offer too: for showing what it would come to.</summary>
    public static GauntletRunModel CopyWithPendingPerk(GauntletRunModel run, GauntletPerkOffer offer)
    {
        GauntletRunModel copy = new() { RunInProgress = run.RunInProgress, HasRandomBuildablePerk = run.HasRandomBuildablePerk };
        copy.Perks.AddRange(run.Perks);
        copy.ApplyPerk(offer.ToEntry());
        return copy;
    }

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

    public static bool IsInstantWalletPerk(GauntletPerkType perk) => perk is GauntletPerkType.CoinsNow or GauntletPerkType.CreditsNow;

    public static bool IsCreditWalletPerk(GauntletPerkType perk) => perk is GauntletPerkType.CreditsNow or GauntletPerkType.CreditsPerRound;

    /// <summary>The bonuses of a run's perks of one type add up. It is 1 for perks that multiply nothing.</summary>
    public static float GetStackedMultiplier(GauntletRunModel? run, GauntletPerkType perk) =>
        IsBurstPerk(perk) || IsWalletPerk(perk)
            ? 1
            : 1 + GradesOwned(run, perk).Sum(grade => GauntletRarityRoller.GetPerkBonusMultiplier(grade) - 1);

    /// <summary>One more shot for each perk that is better than common.</summary>
    public static int GetStackedBurstBonus(GauntletRunModel? run, GauntletPerkType perk) =>
        IsBurstPerk(perk) ? GradesOwned(run, perk).Count(grade => grade > GauntletGrade.Common) : 0;

    public static int GetStackedWalletGrant(GauntletRunModel? run, GauntletPerkType perk) =>
        GradesOwned(run, perk).Sum(grade => GetWalletAmount(perk, grade));

    /// <summary>Draws only as far as it is read.</summary>
    private static IEnumerable<GauntletPerkOffer> DrawOffers(int round, SeededRandom random, GauntletRunModel run)
    {
        List<GauntletPerkType> pool = [.. AllPerkTypes];
        while (pool.Count > 0)
        {
            GauntletPerkType perk = random.Pick(pool);
            pool.Remove(perk);

            // A common one would add no shot.
            GauntletGrade floor = IsBurstPerk(perk) ? GauntletGrade.Rare : GauntletGrade.Common;
            if (CanPickPerk(run, perk))
                yield return new GauntletPerkOffer(perk, GauntletRarityRoller.RollGrade(round, random, floor));
        }
    }

    private static IEnumerable<GauntletGrade> GradesOwned(GauntletRunModel? run, GauntletPerkType perk) =>
        run?.Perks.Where(owned => owned.PerkType == perk).Select(owned => owned.Grade) ?? [];
}

/// <summary>The perks of a Gauntlet run. The numbers are part of the saved game.</summary>
public enum GauntletPerkType
{
    UnitDamage = 0,
    UnitFireRate = 1,
    UnitBurstSize = 2,
    CruiserHP = 3,
    UnitHP = 4,
    BuildingHP = 5,
    TurretRange = 6,
    TurretDamage = 7,
    TurretFireRate = 8,
    TurretBurstSize = 9,
    DroneRepairSpeed = 10,
    OffensiveDamage = 11,
    OffensiveFireRate = 12,
    OffensiveBurstSize = 13,
    UltraDamage = 14,
    UltraFireRate = 15,
    UltraHP = 16,
    ShieldRechargeRate = 17,
    ShieldCapacity = 18,
    ShieldGeneratorHP = 19,
    MissileDamage = 20,
    MissileFireRate = 21,
    ShellDamage = 22,
    ShellFireRate = 23,
    RandomBuildable = 24,
    CoinsNow = 25,
    CoinsPerRound = 26,
    CreditsNow = 27,
    CreditsPerRound = 28,
}

/// <summary>A perk that the player may take.</summary>
public readonly record struct GauntletPerkOffer(GauntletPerkType PerkType, GauntletGrade Grade)
{
    public GauntletPerkEntry ToEntry() => new(PerkType, Grade);
}

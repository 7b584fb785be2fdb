using System.Globalization;
using Ironwake.Buildables.Boost;
using Ironwake.Cruisers;
using Ironwake.Data.Models.Gauntlet;
using Ironwake.Gauntlet;
using Ironwake.Utils;

namespace Ironwake.UI.BattleScene;

/// <summary>Sums up a hull's boosts and a run's perks. Where both improve the same thing, they multiply.</summary>
public static class BattleBonusAggregator
{
    /// <summary>Only the bonuses that change something.</summary>
    public static IReadOnlyDictionary<BattleBonusStatId, BattleBonusValue> Aggregate(
        IEnumerable<BoostStats>? hullBoosts, GauntletRunModel? run)
    {
        Dictionary<BattleBonusStatId, BattleBonusValue> bonuses = [];
        foreach (BoostStats boost in hullBoosts ?? [])
        {
            if (TryMapBoostType(boost.BoostType, out BattleBonusStatId stat))
                Multiply(bonuses, stat, boost.BoostAmount);
        }

        if (run is { RunInProgress: true })
            AddPerks(bonuses, run);

        return bonuses.Where(bonus => bonus.Value.IsAffected).ToDictionary();
    }

    /// <summary>Accuracy and the build rates have the same names as their boosts.</summary>
    public static bool TryMapBoostType(BoostType boostType, out BattleBonusStatId stat)
    {
        BattleBonusStatId? mapped = boostType switch
        {
            BoostType.RechargeRateShield => BattleBonusStatId.ShieldRechargeRate,
            BoostType.HealthAllBuilding => BattleBonusStatId.BuildingHP,
            BoostType.FireRateOffense => BattleBonusStatId.OffensiveFireRate,
            BoostType.FireRateDefense => BattleBonusStatId.TurretFireRate,
            BoostType.FireRateRocket => BattleBonusStatId.MissileFireRate,
            BoostType.AccuracyAllBuilding or (>= BoostType.BuildRateAircraft and <= BoostType.BuildRateUltra) =>
                Enum.Parse<BattleBonusStatId>(boostType.ToString()),
            _ => null,
        };

        stat = mapped.GetValueOrDefault();
        return mapped is not null;
    }

    /// <summary>A perk has the same name as what it improves.</summary>
    /// <param name="isBurst">Whether its bonus is added, not multiplied.</param>
    public static bool TryMapPerkType(GauntletPerkType perk, out BattleBonusStatId stat, out bool isBurst)
    {
        isBurst = GauntletPerkCatalog.IsBurstPerk(perk) || GauntletPerkCatalog.IsWalletPerk(perk);
        return Enum.TryParse(Enum.GetName(perk), out stat);
    }

    private static void AddPerks(Dictionary<BattleBonusStatId, BattleBonusValue> bonuses, GauntletRunModel run)
    {
        foreach (GauntletPerkType perk in Enum.GetValues<GauntletPerkType>())
        {
            // Money at once was paid when the perk was taken.
            if (!TryMapPerkType(perk, out BattleBonusStatId stat, out bool isBurst) || BattleBonusFormatter.IsInstantWalletStat(stat))
                continue;

            if (GauntletPerkCatalog.IsWalletPerk(perk))
                bonuses[stat] = BattleBonusValue.FromBurst(GauntletPerkCatalog.GetStackedWalletGrant(run, perk));
            else if (isBurst)
                bonuses[stat] = BattleBonusValue.FromBurst(GauntletPerkCatalog.GetStackedBurstBonus(run, perk));
            else
                Multiply(bonuses, stat, GauntletPerkCatalog.GetStackedMultiplier(run, perk));
        }
    }

    private static void Multiply(Dictionary<BattleBonusStatId, BattleBonusValue> bonuses, BattleBonusStatId stat, float factor) =>
        bonuses[stat] = BattleBonusValue.FromMultiplier(
            bonuses.TryGetValue(stat, out BattleBonusValue soFar) ? soFar.Multiplier * factor : factor);
}

/// <summary>What a hull or a perk can improve.</summary>
public enum BattleBonusStatId
{
    ShieldRechargeRate = 0,
    BuildingHP = 1,
    OffensiveFireRate = 2,
    TurretFireRate = 3,
    MissileFireRate = 4,

    AccuracyAllBuilding = 10,
    BuildRateAircraft = 11,
    BuildRateAirFactory = 12,
    BuildRateAllBuilding = 13,
    BuildRateDefense = 14,
    BuildRateDrone = 15,
    BuildRateMast = 16,
    BuildRateOffense = 17,
    BuildRateRocket = 18,
    BuildRateSeaFactory = 19,
    BuildRateShield = 20,
    BuildRateShip = 21,
    BuildRateTactical = 22,
    BuildRateTacticalUltra = 23,
    BuildRateUltra = 24,

    UnitDamage = 40,
    UnitFireRate = 41,
    CruiserHP = 42,
    UnitHP = 43,
    TurretRange = 44,
    TurretDamage = 45,
    DroneRepairSpeed = 46,
    OffensiveDamage = 47,
    UltraDamage = 48,
    UltraFireRate = 49,
    UltraHP = 50,
    ShieldCapacity = 51,
    ShieldGeneratorHP = 52,
    MissileDamage = 53,
    ShellDamage = 54,
    ShellFireRate = 55,

    UnitBurstSize = 70,
    TurretBurstSize = 71,
    OffensiveBurstSize = 72,

    CoinsNow = 80,
    CreditsNow = 81,
    CoinsPerRound = 82,
    CreditsPerRound = 83,
}

/// <summary>A bonus: either a factor, or a number that is added.</summary>
public readonly record struct BattleBonusValue(float Multiplier, int BurstBonus, bool IsBurst)
{
    private const float Tolerance = 0.000001f;

    /// <summary>Whether it changes anything.</summary>
    public bool IsAffected => IsBurst ? BurstBonus != 0 : Math.Abs(1 - Multiplier) >= Tolerance * Math.Max(Math.Abs(Multiplier), 1);

    public static BattleBonusValue FromMultiplier(float multiplier) => new(multiplier, BurstBonus: 0, IsBurst: false);

    public static BattleBonusValue FromBurst(int burstBonus) => new(Multiplier: 1, burstBonus, IsBurst: true);
}

/// <summary>Writes a bonus briefly: "+10%", "+1" or "+$6".</summary>
public static class BattleBonusFormatter
{
    private const string Signed = "+0;-0;0";

    public static string FormatPercent(float multiplier) => $"{FormatBurst((int)MathF.Round((multiplier - 1) * 100))}%";

    public static string FormatBurst(int burstBonus) => burstBonus.ToString(Signed, CultureInfo.InvariantCulture);

    public static string FormatCredits(int amount) => amount switch
    {
        0 => FormatBurst(amount),
        > 0 => CompactDollarFormat.FormatSigned(amount),
        _ => CompactDollarFormat.FormatSigned(-(long)amount).Replace('+', '-'),
    };

    public static string Format(BattleBonusValue value) => value.IsBurst ? FormatBurst(value.BurstBonus) : FormatPercent(value.Multiplier);

    public static string Format(BattleBonusValue value, BattleBonusStatId stat) =>
        value.IsBurst && IsCreditStat(stat) ? FormatCredits(value.BurstBonus) : Format(value);

    public static bool IsCreditStat(BattleBonusStatId stat) => stat is BattleBonusStatId.CreditsNow or BattleBonusStatId.CreditsPerRound;

    public static bool IsInstantWalletStat(BattleBonusStatId stat) => stat is BattleBonusStatId.CoinsNow or BattleBonusStatId.CreditsNow;

    public static bool IsWalletStat(BattleBonusStatId stat) => stat is >= BattleBonusStatId.CoinsNow and <= BattleBonusStatId.CreditsPerRound;
}

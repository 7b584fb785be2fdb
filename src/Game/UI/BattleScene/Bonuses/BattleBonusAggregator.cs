using Ironwake.Buildables.Boost;
using Ironwake.Cruisers;
using Ironwake.Data.Models.Gauntlet;
using Ironwake.Gauntlet;

namespace Ironwake.UI.BattleScene.Bonuses;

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

using Ironwake.Buildables;
using Ironwake.Buildables.Buildings.Shields;
using Ironwake.Buildables.Buildings.Turrets.BarrelControllers;
using Ironwake.Buildables.Buildings.Turrets.Stats;
using Ironwake.Buildables.Variants;
using Ironwake.Content.Recipes.Aircraft;
using Ironwake.Content.Recipes.Buildables;
using Ironwake.Content.Recipes.Buildings;
using Ironwake.Content.Recipes.Weapons;
using Ironwake.Data;
using Ironwake.Data.Static;

namespace Ironwake.Content.Catalogue;

/// <summary>
/// Works out what a variant changes in battle. Its kind says by what numbers are multiplied; where the battle adds
/// instead, the parent's row says how much that is. Of several weapons the first one counts, but for what menus show.
/// </summary>
internal static class VariantStats
{
    /// <summary>From the hindmost slot of one cruiser to the middle of the other.</summary>
    private const float AcrossTheSeaInM = 85;

    /// <summary>A weapon that learns to fire bursts fires them so many times faster than it reloads.</summary>
    private const float NewBurstSpeedUp = 10;

    private const float SlowestNewBurstPerS = 4;

    /// <summary>Between quicker shots there would be more time at double speed, where ticks are longer.</summary>
    private const float FastestBurstPerS = 13;

    /// <param name="barrels">Those of the parent's template.</param>
    public static StatVariant Derive(
        VariantTypeTemplate kind, ParentBuildable parent, BuildableRow row, IReadOnlyList<BarrelController> barrels)
    {
        float health = (parent.IsUnit() ? kind.HealthMultiplierUnit : kind.HealthMultiplierBuilding) ?? kind.HealthMultiplier ?? 1;
        StatVariant stats = new()
        {
            BuildTime = Increase(row.CommonSettings.BuildTimeInS, kind.BuildTimeMultiplier),
            MaxHealthMultiplier = health,
            FireRateMultiplier = kind.FireRateMultiplier ?? 1,
            DamageMultiplier = kind.DamageMultiplier ?? 1,
            DamagePerSMultiplier = kind.DamageMultiplier ?? 1,
            ImpactVfxScaleMultiplier = kind.VfxScaleMultiplier ?? 1,
            BoostMultiplier = kind.BoostMultiplier ?? 1,
            DronesProvidedMultiplier = kind.DronesProvidedMultiplier ?? 1,
            ShieldSizeMultiplier = kind.ShieldSizeMultiplier ?? 1,
            UnitVelocityMultiplier = row is AircraftRow ? 1 : kind.VelocityMultiplier ?? 1,
            IsImmuneWhileBuilding = kind.ImmuneWhileBuilding,
            DamageReduction = kind.DamageReduction ?? 0,
            AoeDamageReduction = kind.AoeDamageReduction ?? 0,
        };

        if (row is ShieldBuildingRow { Shield.Settings: ShieldSettings shield })
        {
            // All hits on a barrier go to its shield, which has no armour. A generator that is built badly holds a weak shield.
            float shieldHealth = parent == ParentBuildable.GrapheneBarrier
                ? health / (1 - stats.AoeDamageReduction)
                : kind.ShieldHealthMultiplier ?? MathF.Min(1, health);
            stats = stats with
            {
                ShieldHealth = Increase(shield.MaxHealth, shieldHealth),
                ShieldRechargeRate = Increase(shield.RechargeRatePerS, kind.ShieldRechargeRateMultiplier ?? MathF.Min(1, health)),
            };
        }

        if (row.AllWeapons is not [WeaponRow first, ..] weapons)
            return stats;

        stats = stats.WithReach(kind, weapons) with
        {
            Accuracy = kind.PerfectAccuracy ? 1 : Increase(first.Turret.Accuracy, kind.AccuracyMultiplier),
        };
        stats = first.Turret switch
        {
            BurstFireTurretSettings burst => stats.WithBursts(kind, burst),
            BeamTurretSettings beam => stats.WithBeam(beam),
            _ => stats,
        };
        return stats with
        {
            DamagePerSMultiplier = stats.FindDamageGain(barrels, type => type != TargetType.Aircraft),
            AirDamagePerSMultiplier = stats.FindDamageGain(barrels, type => type == TargetType.Aircraft),
        };
    }

    private static StatVariant WithReach(this StatVariant stats, VariantTypeTemplate kind, IReadOnlyList<WeaponRow> weapons)
    {
        float range = MathF.Max(kind.RangeMultiplier ?? 1, weapons.Max(weapon => FindLeastRangeMultiplier(weapon.Turret)));
        float growth = MathF.Max(1, range);
        return stats with
        {
            RangeMultiplier = range,

            // The less gravity pulls at a shell, the farther it flies.
            GravityScale = Increase(weapons.Max(weapon => weapon.ProjectileStats.GravityScale), 1 / growth),
            DetectionRange = Increase(weapons.Max(weapon => weapon.ProjectileStats.DetectionRangeInM), growth),
        };
    }

    /// <summary>A gun that is built to shell the other cruiser is worth nothing once it falls short of it.</summary>
    private static float FindLeastRangeMultiplier(TurretSettings turret) =>
        turret.RangeInM >= AcrossTheSeaInM && turret.AttackCapabilities.Contains(TargetType.Cruiser)
            ? AcrossTheSeaInM / turret.RangeInM
            : 0;

    private static StatVariant WithBursts(this StatVariant stats, VariantTypeTemplate kind, BurstFireTurretSettings burst)
    {
        // Quicker reloads alone would hardly help a weapon that spends its time in bursts.
        float rateIncrease = burst.BurstSize > 1 || kind.BurstSizeMultiplier is null
            ? Increase(burst.BurstFireRatePerS, kind.BurstFireRateMultiplier ?? MathF.Max(1, stats.FireRateMultiplier))
            : MathF.Max(SlowestNewBurstPerS, NewBurstSpeedUp * burst.FireRatePerS) - burst.BurstFireRatePerS;
        StatVariant wanted = stats with
        {
            BurstSize = (int)MathF.Round(Increase(burst.BurstSize, kind.BurstSizeMultiplier)),
            BurstFireRate = (int)MathF.Ceiling(rateIncrease),
        };

        // What can't be fired faster hits harder.
        int fastestIncrease = (int)MathF.Max(0, FastestBurstPerS - burst.BurstFireRatePerS);
        StatVariant possible = wanted with { BurstFireRate = Math.Min(wanted.BurstFireRate, fastestIncrease) };
        float shortfall = burst.With(wanted).CreateStats().MeanFireRatePerS / burst.With(possible).CreateStats().MeanFireRatePerS;
        possible = possible with { DamageMultiplier = stats.DamageMultiplier * shortfall };
        return kind.BurstSizeMultiplier is null ? possible : possible.WithWorthwhileReload(kind, burst);
    }

    /// <summary>Longer bursts begin as often as the kind says, but never so seldom that they do less for what they cost.</summary>
    private static StatVariant WithWorthwhileReload(this StatVariant stats, VariantTypeTemplate kind, BurstFireTurretSettings burst)
    {
        BurstFireTurretSettings changed = (BurstFireTurretSettings)burst.With(stats);
        float promisedGain = stats.FireRateMultiplier * changed.BurstSize / burst.BurstSize * (kind.DamageMultiplier ?? 1);
        float gain = MathF.Max(promisedGain, kind.BuildTimeMultiplier ?? 1);
        float worthwhileRate = burst.CreateStats().MeanFireRatePerS * gain / stats.DamageMultiplier;
        float reloadInS = changed.BurstSize / worthwhileRate - (changed.BurstSize - 1) / changed.BurstFireRatePerS;
        return reloadInS > 0 ? stats with { FireRateMultiplier = 1 / (reloadInS * burst.FireRatePerS) } : stats;
    }

    /// <summary>Another rate changes a beam little or not at all, so it burns hotter or cooler by the rest.</summary>
    private static StatVariant WithBeam(this StatVariant stats, BeamTurretSettings beam)
    {
        if (stats.FireRateMultiplier == 1)
            return stats;

        float gain = beam is LaserTurretSettings laser
            ? (laser.LaserDurationInS + 1 / laser.FireRatePerS) / (laser.LaserDurationInS + 1 / (laser.FireRatePerS * stats.FireRateMultiplier))
            : 1;
        return stats with { DamagePerS = Increase(beam.DamagePerS, stats.DamageMultiplier * stats.FireRateMultiplier / gain) };
    }

    /// <summary>What the changes come to for all barrels that are meant for such targets.</summary>
    private static float FindDamageGain(this StatVariant stats, IEnumerable<BarrelController> barrels, Func<TargetType, bool> isMeant)
    {
        float usual = 0;
        float changed = 0;
        foreach (BarrelController barrel in barrels.Where(barrel => barrel.TurretStats.AttackCapabilities.Any(isMeant)))
        {
            usual += barrel.DamageCapability.DamagePerS;
            barrel.ApplyVariantStats(stats);
            changed += barrel.DamageCapability.DamagePerS;
            barrel.ApplyVariantStats(VariantFeatureFlags.NoVariantIndex);
        }

        return usual > 0 ? changed / usual : 1;
    }

    /// <summary>What must be added to a value to multiply it.</summary>
    private static float Increase(float value, float? multiplier) => value * ((multiplier ?? 1) - 1);
}

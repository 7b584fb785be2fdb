using Ironwake.Buildables;
using Ironwake.Buildables.Boost;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Buildings.Shields;
using Ironwake.Buildables.Units;
using Ironwake.Buildables.Units.Aircraft;
using Ironwake.Buildables.Variants;
using Ironwake.Cruisers;
using Ironwake.Data.Models.Gauntlet;
using Ironwake.Projectiles;

namespace Ironwake.Gauntlet;

/// <summary>Lets a run's perks act on the player's side. Where several apply to one number, they multiply.</summary>
public sealed class GauntletPerks(GauntletRunModel run) : IPerks
{
    public float RepairSpeedMultiplier => Of(GauntletPerkType.DroneRepairSpeed);

    public float ShieldCapacityMultiplier => Of(GauntletPerkType.ShieldCapacity);

    /// <summary>Takes a perk out of a crate. It improves the hull at once, and else what the player sets up from now on.</summary>
    public static void TakeInBattle(GauntletRunModel run, GauntletPerkOffer perk, Cruiser cruiser)
    {
        GauntletPerks perks = new(run);
        (float health, float shieldRecharge) = (perks.Of(GauntletPerkType.CruiserHP), perks.Of(GauntletPerkType.ShieldRechargeRate));
        GauntletLootBoxSystem.ApplyPerkChoice(run, perk);
        Improve(cruiser, perks.Of(GauntletPerkType.CruiserHP) / health, perks.Of(GauntletPerkType.ShieldRechargeRate) / shieldRecharge);
    }

    /// <summary>Once, before the battle begins.</summary>
    public void ApplyTo(Cruiser cruiser) => Improve(cruiser, Of(GauntletPerkType.CruiserHP), Of(GauntletPerkType.ShieldRechargeRate));

    public float GetHealthMultiplier(IBuildable buildable)
    {
        if (buildable is not IBuilding building)
            return Of(GauntletPerkType.UnitHP);

        bool hasShield = building.StageObject.GetComponentInChildren<Shield>(includeInactive: true) is not null;
        return Of(GauntletPerkType.BuildingHP)
            * Of(building.Category == BuildingCategory.Ultra ? GauntletPerkType.UltraHP : null)
            * Of(hasShield ? GauntletPerkType.ShieldGeneratorHP : null);
    }

    public StatVariant GetWeaponChanges(IBuildable owner, ShotKind shot, ProjectileStats projectile)
    {
        WeaponPerks byOwner = FindPerks(owner);
        WeaponPerks byShot = FindPerks(shot);
        float range = Of(byOwner.Range);
        return new StatVariant
        {
            DamageMultiplier = Of(byOwner.Damage) * Of(byShot.Damage),
            FireRateMultiplier = Of(byOwner.FireRate) * Of(byShot.FireRate),
            BurstSize = byOwner.Burst is { } burst ? GauntletPerkCatalog.GetStackedBurstBonus(run, burst) : 0,
            RangeMultiplier = range,

            // The less gravity pulls at a shell, the farther it flies.
            GravityScale = (1 / range - 1) * projectile.GravityScale,
        };
    }

    private static void Improve(Cruiser cruiser, float health, float shieldRecharge)
    {
        cruiser.MultiplyMaxHealth(health);
        cruiser.CruiserSpecificFactories.GlobalBoostProviders.ShieldRechargeRateBoostProviders.Add(new BoostProvider(shieldRecharge));
    }

    private static WeaponPerks FindPerks(IBuildable owner) => owner switch
    {
        // To the player it is the weapon of its launcher.
        DeathstarController => new(GauntletPerkType.UltraDamage, GauntletPerkType.UltraFireRate),
        IUnit => new(GauntletPerkType.UnitDamage, GauntletPerkType.UnitFireRate, GauntletPerkType.UnitBurstSize),
        IBuilding { Category: BuildingCategory.Defence } =>
            new(GauntletPerkType.TurretDamage, GauntletPerkType.TurretFireRate, GauntletPerkType.TurretBurstSize, GauntletPerkType.TurretRange),
        IBuilding { Category: BuildingCategory.Offence } =>
            new(GauntletPerkType.OffensiveDamage, GauntletPerkType.OffensiveFireRate, GauntletPerkType.OffensiveBurstSize),
        IBuilding { Category: BuildingCategory.Ultra } => new(GauntletPerkType.UltraDamage, GauntletPerkType.UltraFireRate),
        _ => default,
    };

    private static WeaponPerks FindPerks(ShotKind shot) => shot switch
    {
        ShotKind.Shell => new(GauntletPerkType.ShellDamage, GauntletPerkType.ShellFireRate),
        ShotKind.Missile => new(GauntletPerkType.MissileDamage, GauntletPerkType.MissileFireRate),
        ShotKind.Other => default,
        _ => throw new ArgumentOutOfRangeException(nameof(shot), shot, null),
    };

    private float Of(GauntletPerkType? perk) => perk is { } type ? GauntletPerkCatalog.GetStackedMultiplier(run, type) : 1;

    private readonly record struct WeaponPerks(
        GauntletPerkType? Damage, GauntletPerkType? FireRate, GauntletPerkType? Burst = null, GauntletPerkType? Range = null);
}

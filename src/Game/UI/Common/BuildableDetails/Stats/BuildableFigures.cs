using Ironwake.Buildables;
using Ironwake.Buildables.Buildings.Turrets.Stats;
using Ironwake.Buildables.Variants;
using Ironwake.Data;

namespace Ironwake.UI.Common.BuildableDetails.Stats;

/// <summary>What the rows of a building or unit show. Damage is per second.</summary>
public sealed record BuildableFigures(
    int Drones, float BuildTimeInS, float MaxHealth, float CruiserDamage, float ShipDamage, float AirDamage)
{
    /// <summary>In a battle, a drone does two seconds' work in one.</summary>
    private const float ShownShareOfWork = 0.5f;

    /// <summary>The seconds that one drone would take.</summary>
    public float ShownBuildTime => BuildTimeInS * Drones * ShownShareOfWork;

    public static BuildableFigures Of(IBuildable buildable) =>
        Of(buildable.NumOfDronesRequired, buildable.BuildTimeInS, buildable.MaxHealth, buildable.DamageCapabilities);

    public static BuildableFigures Of(BuildableDisplayEntry entry) =>
        Of(entry.DronesRequired, entry.BuildTimeInS, entry.MaxHealth, entry.DamageCapabilities);

    public BuildableFigures With(StatVariant variant, bool isUnitVariant)
    {
        float damageFactor = isUnitVariant ? variant.DamageMultiplier : 1;
        return this with
        {
            Drones = Drones + variant.DroneNum,
            BuildTimeInS = BuildTimeInS + variant.BuildTime,
            MaxHealth = Math.Max(1, MaxHealth * variant.MaxHealthMultiplier),
            ShipDamage = ShipDamage * damageFactor,
            AirDamage = AirDamage * damageFactor,
        };
    }

    /// <summary>A unit that fights ships has no row of its own for cruisers.</summary>
    public BuildableFigures AsUnit() => ShipDamage > 0 ? this with { CruiserDamage = 0 } : this;

    private static BuildableFigures Of(int drones, float buildTimeInS, float maxHealth, IEnumerable<IDamageCapability> weapons)
    {
        return new(
            drones, buildTimeInS, maxHealth, Against(TargetType.Cruiser), Against(TargetType.Ships), Against(TargetType.Aircraft));

        float Against(TargetType type) => weapons.FirstOrDefault(weapon => weapon.AttackCapabilities.Contains(type))?.DamagePerS ?? 0;
    }
}

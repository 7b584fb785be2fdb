using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Buildings.Turrets.Stats;
using Ironwake.Buildables.Units;
using Ironwake.Buildables.Variants;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Slots;
using Ironwake.Data;
using Ironwake.Engine;

namespace Ironwake.UI.Common.BuildableDetails;

/// <summary>Fills the rows of figures of one kind of item. An item that stands alone is compared with itself.</summary>
public abstract class StatsController<TItem> : SceneComponent where TItem : class
{
    public void ShowStats(TItem item, TItem? itemToCompareTo = null) => InternalShowStats(item, itemToCompareTo ?? item);

    public void ShowStatsOfVariant(TItem item, VariantPrefab? variant, TItem? itemToCompareTo = null)
    {
        if (variant is not null)
            ShowStatsOfVariantStats(item, variant.StatVariant, itemToCompareTo);
    }

    public void ShowStatsOfVariantStats(TItem item, StatVariant? statVariant, TItem? itemToCompareTo = null)
    {
        if (statVariant is not null)
            InternalShowStatsOfVariantStats(item, statVariant, itemToCompareTo ?? item);
    }

    protected abstract void InternalShowStats(TItem item, TItem other);

    protected virtual void InternalShowStatsOfVariantStats(TItem item, StatVariant statVariant, TItem other) { }
}

/// <summary>The rows that buildings and units share. A row of damage that isn't done is hidden.</summary>
public abstract class BuildableStatsController<TItem> : StatsController<TItem> where TItem : class, IBuildable
{
    public required NumberStatValue Drones { get; init; }

    public required NumberStatValue BuildTime { get; init; }

    public required StarsStatValue Health { get; init; }

    public required StarsStatValue CruiserDamage { get; init; }

    public required StarsStatValue ShipDamage { get; init; }

    public required StarsStatValue AirDamage { get; init; }

    /// <summary>For screens that haven't loaded the item's template.</summary>
    public void ShowStatsFromCatalog(BuildableDisplayEntry? entry)
    {
        if (entry is not null)
            ShowFromCatalog(BuildableFigures.Of(entry));
    }

    public void ShowStatsOfVariantStatsFromCatalog(BuildableDisplayEntry? entry, StatVariant? statVariant, bool isUnitVariant)
    {
        if (entry is null || statVariant is null)
            return;

        BuildableFigures figures = BuildableFigures.Of(entry);
        ShowFromCatalog((isUnitVariant ? figures.AsUnit() : figures).With(statVariant));
    }

    protected virtual BuildableFigures GetFigures(TItem item) => BuildableFigures.Of(item);

    protected virtual void ShowFromCatalog(BuildableFigures figures) => Show(figures, figures);

    protected override void InternalShowStats(TItem item, TItem other) => Show(GetFigures(item), GetFigures(other));

    protected override void InternalShowStatsOfVariantStats(TItem item, StatVariant statVariant, TItem other) =>
        Show(GetFigures(item).With(statVariant), GetFigures(other));

    private static void ShowDamage(StarsStatValue row, float damagePerS, float otherDamagePerS, ValueType type)
    {
        row.SceneObject.IsActive = damagePerS > 0;
        if (damagePerS > 0)
            row.ShowRating(damagePerS, otherDamagePerS, type);
    }

    private void Show(BuildableFigures item, BuildableFigures other)
    {
        Drones.ShowResult(item.Drones, LowerIsBetterComparer.CompareStats(item.Drones, other.Drones));
        BuildTime.ShowResult((int)item.ShownBuildTime, LowerIsBetterComparer.CompareStats(item.ShownBuildTime, other.ShownBuildTime));
        Health.ShowRating(item.MaxHealth, other.MaxHealth, ValueType.BuildableHealth);
        ShowDamage(CruiserDamage, item.CruiserDamage, other.CruiserDamage, ValueType.AntiCruiser);
        ShowDamage(ShipDamage, item.ShipDamage, other.ShipDamage, ValueType.AntiShip);
        ShowDamage(AirDamage, item.AirDamage, other.AirDamage, ValueType.AntiAir);
    }
}

/// <summary>The rows of a building.</summary>
public sealed class BuildingStatsController : BuildableStatsController<IBuilding>;

/// <summary>The rows of a unit. The display catalogue doesn't know its speed.</summary>
public sealed class UnitStatsController : BuildableStatsController<IUnit>
{
    public required StarsStatValue Speed { get; init; }

    protected override BuildableFigures GetFigures(IUnit item) => base.GetFigures(item).AsUnit();

    protected override void ShowFromCatalog(BuildableFigures figures)
    {
        base.ShowFromCatalog(figures);
        Speed.SceneObject.IsActive = false;
    }

    protected override void InternalShowStats(IUnit item, IUnit other)
    {
        base.InternalShowStats(item, other);
        ShowSpeed(item.MaxVelocityInMPerS, other);
    }

    protected override void InternalShowStatsOfVariantStats(IUnit item, StatVariant statVariant, IUnit other)
    {
        base.InternalShowStatsOfVariantStats(item, statVariant, other);
        ShowSpeed(item.MaxVelocityInMPerS * statVariant.UnitVelocityMultiplier, other);
    }

    private void ShowSpeed(float speedInMPerS, IUnit other)
    {
        Speed.SceneObject.IsActive = true;
        Speed.ShowRating(speedInMPerS, other.MaxVelocityInMPerS, ValueType.MovementSpeed);
    }
}

/// <summary>The rows of a hull: its health and its slots.</summary>
public sealed class CruiserStatsController : StatsController<ICruiser>
{
    public required StarsStatValue Health { get; init; }

    public required NumberStatValue PlatformSlots { get; init; }

    public required NumberStatValue DeckSlots { get; init; }

    public required NumberStatValue UtilitySlots { get; init; }

    public required NumberStatValue MastSlots { get; init; }

    /// <summary>For screens that haven't loaded the hull's template.</summary>
    public void ShowStatsFromCatalog(HullDisplayEntry entry) => Show(entry, entry);

    protected override void InternalShowStats(ICruiser item, ICruiser other) => Show(Describe(item), Describe(other));

    private static HullDisplayEntry Describe(ICruiser cruiser) => new(PrefabPath: "")
    {
        MaxHealth = cruiser.MaxHealth,
        PlatformSlots = cruiser.SlotNumProvider.GetSlotCount(SlotType.Platform),
        DeckSlots = cruiser.SlotNumProvider.GetSlotCount(SlotType.Deck),
        UtilitySlots = cruiser.SlotNumProvider.GetSlotCount(SlotType.Utility),
        MastSlots = cruiser.SlotNumProvider.GetSlotCount(SlotType.Mast),
    };

    private static void ShowSlots(NumberStatValue row, int count, int otherCount) =>
        row.ShowResult(count, HigherIsBetterComparer.CompareStats(count, otherCount));

    private void Show(HullDisplayEntry hull, HullDisplayEntry other)
    {
        Health.ShowRating(hull.MaxHealth, other.MaxHealth, ValueType.CruiserHealth);
        ShowSlots(PlatformSlots, hull.PlatformSlots, other.PlatformSlots);
        ShowSlots(DeckSlots, hull.DeckSlots, other.DeckSlots);
        ShowSlots(UtilitySlots, hull.UtilitySlots, other.UtilitySlots);
        ShowSlots(MastSlots, hull.MastSlots, other.MastSlots);
    }
}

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

    public BuildableFigures With(StatVariant variant) => this with
    {
        Drones = Drones + variant.DroneNum,
        BuildTimeInS = BuildTimeInS + variant.BuildTime,
        MaxHealth = Math.Max(1, MaxHealth * variant.MaxHealthMultiplier),
        CruiserDamage = CruiserDamage * variant.DamagePerSMultiplier,
        ShipDamage = ShipDamage * variant.DamagePerSMultiplier,
        AirDamage = AirDamage * variant.AirDamagePerSMultiplier,
    };

    /// <summary>A unit that fights ships has no row of its own for cruisers.</summary>
    public BuildableFigures AsUnit() => ShipDamage > 0 ? this with { CruiserDamage = 0 } : this;

    private static BuildableFigures Of(int drones, float buildTimeInS, float maxHealth, IEnumerable<IDamageCapability> weapons)
    {
        return new(
            drones, buildTimeInS, maxHealth, Against(TargetType.Cruiser), Against(TargetType.Ships), Against(TargetType.Aircraft));

        float Against(TargetType type) => weapons.Where(weapon => weapon.AttackCapabilities.Contains(type)).Sum(weapon => weapon.DamagePerS);
    }
}

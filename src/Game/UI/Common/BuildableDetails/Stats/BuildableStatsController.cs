using Ironwake.Buildables;
using Ironwake.Buildables.Variants;
using Ironwake.Data;

namespace Ironwake.UI.Common.BuildableDetails.Stats;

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
        ShowFromCatalog((isUnitVariant ? figures.AsUnit() : figures).With(statVariant, isUnitVariant));
    }

    protected virtual BuildableFigures GetFigures(TItem item) => BuildableFigures.Of(item);

    protected virtual void ShowFromCatalog(BuildableFigures figures) => Show(figures, figures);

    protected override void InternalShowStats(TItem item, TItem other) => Show(GetFigures(item), GetFigures(other));

    protected override void InternalShowStatsOfVariantStats(TItem item, StatVariant statVariant, bool isUnitVariant, TItem other) =>
        Show(GetFigures(item).With(statVariant, isUnitVariant), GetFigures(other));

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

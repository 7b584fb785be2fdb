using Ironwake.Buildables.Variants;
using Ironwake.Engine;

namespace Ironwake.UI.Common.BuildableDetails.Stats;

/// <summary>Fills the rows of figures of one kind of item. An item that stands alone is compared with itself.</summary>
public abstract class StatsController<TItem> : SceneComponent where TItem : class
{
    public void ShowStats(TItem item, TItem? itemToCompareTo = null) => InternalShowStats(item, itemToCompareTo ?? item);

    public void ShowStatsOfVariant(TItem item, VariantPrefab? variant, TItem? itemToCompareTo = null)
    {
        if (variant is not null)
            ShowStatsOfVariantStats(item, variant.StatVariant, variant.IsUnit(), itemToCompareTo);
    }

    public void ShowStatsOfVariantStats(TItem item, StatVariant? statVariant, bool isUnitVariant, TItem? itemToCompareTo = null)
    {
        if (statVariant is not null)
            InternalShowStatsOfVariantStats(item, statVariant, isUnitVariant, itemToCompareTo ?? item);
    }

    protected abstract void InternalShowStats(TItem item, TItem other);

    protected virtual void InternalShowStatsOfVariantStats(TItem item, StatVariant statVariant, bool isUnitVariant, TItem other) { }
}

using Ironwake.Buildables;
using Ironwake.Buildables.Units;
using Ironwake.Data;
using Ironwake.Engine;
using Ironwake.UI.Common.BuildableDetails.Stats;

namespace Ironwake.UI.Common.BuildableDetails;

/// <summary>A comparable panel for buildings or for units.</summary>
public abstract class ComparableBuildableDetails<TItem> : ComparableItemDetails<TItem> where TItem : class, IBuildable, IComparableItem
{
    /// <summary>Describes an item whose template isn't loaded.</summary>
    public void PresentCatalogEntry(BuildableDisplayEntry entry)
    {
        Item = null;
        (string name, string description) = ItemTexts.ResolveFromCatalog(entry, isUnit: typeof(TItem) == typeof(IUnit));
        ShowChrome(name, description, entry.Sprite);
        (Stats as BuildableStatsController<TItem>)?.ShowStatsFromCatalog(entry);
        RightSide?.IsActive = true;
        SceneObject.IsActive = true;
    }
}

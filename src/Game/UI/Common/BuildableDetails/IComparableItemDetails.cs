using Ironwake.Buildables.Variants;

namespace Ironwake.UI.Common.BuildableDetails;

/// <summary>A panel that describes a building, unit or hull.</summary>
public interface IComparableItemDetails<in TItem> where TItem : class
{
    void ShowItemDetails(TItem item, TItem? itemToCompareTo = null);

    /// <summary>Shows the figures that the item has as this variant.</summary>
    void ShowItemDetails(TItem item, VariantPrefab variant, TItem? itemToCompareTo = null);

    void Hide();
}

using Ironwake.Buildables;
using Ironwake.Buildables.Variants;
using Ironwake.Engine;
using Ironwake.Engine.Interface;

namespace Ironwake.UI.Common.BuildableDetails;

/// <summary>A details panel that can stand beside a second one. Clicks on it reach nothing behind it.</summary>
public abstract class ComparableItemDetails<TItem> : ItemDetails<TItem>, IPointerClick where TItem : class, IComparableItem
{
    /// <summary>What is shown only while the panel stands alone.</summary>
    public SceneObject? RightSide { get; init; }

    public override void ShowItemDetails(TItem? item, TItem? itemToCompareTo = null)
    {
        base.ShowItemDetails(item, itemToCompareTo);
        RightSide?.IsActive = itemToCompareTo is null;
    }

    public override void ShowItemDetails(TItem item, VariantPrefab variant, TItem? itemToCompareTo = null)
    {
        base.ShowItemDetails(item, variant, itemToCompareTo);
        RightSide?.IsActive = itemToCompareTo is null;
    }

    public void OnPointerClick(PointerEvent pointer) { }
}

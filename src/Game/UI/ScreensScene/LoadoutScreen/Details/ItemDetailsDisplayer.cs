using Ironwake.Buildables;
using Ironwake.UI.Common.BuildableDetails;
using Ironwake.Utils.Properties;

namespace Ironwake.UI.ScreensScene.LoadoutScreen.Details;

/// <summary>Shows one item of a family on the left panel, and another beside it on the right one.</summary>
public sealed class ItemDetailsDisplayer<TItem>(ItemDetails<TItem> leftDetails, ItemDetails<TItem> rightDetails)
    where TItem : class, IComparableItem
{
    private readonly SettableBroadcastingProperty<TItem?> _selectedItem = new(null);

    public ItemDetails<TItem> LeftDetails => leftDetails;

    /// <summary>Nothing, too, while the left panel shows an entry of the display catalogue.</summary>
    public IBroadcastingProperty<TItem?> SelectedItem => _selectedItem;

    public void SelectItem(TItem item)
    {
        HideDetails();
        _selectedItem.Value = item;
        leftDetails.ShowItemDetails(item);
    }

    public void CompareWithSelectedItem(TItem item)
    {
        leftDetails.ShowItemDetails(SelectedItem.Value, item);
        rightDetails.ShowItemDetails(item, SelectedItem.Value);
    }

    public void HideDetails()
    {
        leftDetails.Hide();
        rightDetails.Hide();
        _selectedItem.Value = null;
    }
}

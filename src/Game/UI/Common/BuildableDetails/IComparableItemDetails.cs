namespace Ironwake.UI.Common.BuildableDetails;

/// <summary>A panel that describes a building, unit or hull.</summary>
public interface IComparableItemDetails<in TItem> where TItem : class
{
    void ShowItemDetails(TItem item, TItem? itemToCompareTo = null);
}

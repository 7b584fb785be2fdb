using System.Collections.Specialized;
using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Engine;
using Ironwake.UI.ScreensScene.LoadoutScreen.Items;
using Ironwake.Utils;

namespace Ironwake.UI.ScreensScene.LoadoutScreen.Categories;

/// <summary>The tab of a list. It is marked while the list has something new, and off while nothing in it is unlocked.</summary>
public abstract class ItemCategoryButton : CategoryButton, IManagedDisposable
{
    private INotifyCollectionChanged? _watchedItems;

    public required NewItemMark NewItemMark { get; init; }

    protected static GameModel Game => DataProvider.GameModel;

    /// <summary>All that is new of the tab's family.</summary>
    protected abstract INotifyCollectionChanged NewOfFamily { get; }

    protected abstract bool HasNewItems { get; }

    public override void Initialise(LoadoutContext context, ItemPanelsController itemPanels)
    {
        base.Initialise(context, itemPanels);

        bool hasUnlockedItem = itemPanels.GetPanel(ItemType).HasUnlockedItem;
        context.FamilyTracker.ComparingFamily.ValueChanged += (_, _) => Enabled = hasUnlockedItem && context.FamilyTracker.Allows(Family);
        Enabled = hasUnlockedItem;

        _watchedItems = NewOfFamily;
        _watchedItems.CollectionChanged += OnNewItemsChanged;
        NewItemMark.IsVisible = HasNewItems;
    }

    public void DisposeManagedState() => _watchedItems?.CollectionChanged -= OnNewItemsChanged;

    protected override void OnGone()
    {
        base.OnGone();
        DisposeManagedState();
    }

    private void OnNewItemsChanged(object? sender, NotifyCollectionChangedEventArgs e)
    {
        if (NewItemMark.Exists())
            NewItemMark.IsVisible = HasNewItems;
    }
}

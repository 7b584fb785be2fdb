using System.Collections.Specialized;
using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.UI.ScreensScene.LoadoutScreen.Items;
using Ironwake.Utils;

namespace Ironwake.UI.ScreensScene.LoadoutScreen;

/// <summary>The row of tabs. Dragging along it opens one after the other.</summary>
public sealed class CategoryButtonsPanel : SceneComponent
{
    /// <summary>The greatest value of the slider that still means each tab.</summary>
    private static readonly float[] CategoryThresholds = [1.0f, 2.1f, 3.1f, 4.1f, 5.0f, 5.8f, 6.7f, 7.7f, 8.3f];

    private int _previousCategory;

    /// <summary>In the order of <see cref="ItemType"/>, from the hulls to the profile.</summary>
    public required IReadOnlyList<CategoryButton> Tabs { get; init; }

    public required Slider ChangeCategorySlider { get; init; }

    public void Initialise(LoadoutContext context, ItemPanelsController itemPanels)
    {
        foreach (CategoryButton tab in Tabs)
            tab.Initialise(context, itemPanels);
        ChangeCategorySlider.Changed += ChangeCategory;

        // A click that slips is a short drag. It has to open a tab where the last drag ended, too.
        itemPanels.PotentialMatchChange += (_, _) => Align(itemPanels.CurrentlyShownType);
    }

    private void Align(ItemType itemType)
    {
        _previousCategory = (int)itemType;
        ChangeCategorySlider.SetSilently(CategoryThresholds.ElementAtOrDefault(_previousCategory));
    }

    private void ChangeCategory(float value)
    {
        int category = CategoryThresholds.Count(threshold => threshold < value);
        if (category == _previousCategory)
            return;

        _previousCategory = category;
        if (Tabs.ElementAtOrDefault(category) is { IsVisible: true, Enabled: true } tab)
            tab.OnClickedAction();
    }
}

/// <summary>A tab of the loadout.</summary>
public abstract class CategoryButton : CanvasGroupButton
{
    public required ItemType ItemType { get; init; }

    protected abstract ItemFamily Family { get; }

    public virtual void Initialise(LoadoutContext context, ItemPanelsController itemPanels)
    {
        Initialise(context.SoundPlayer, () =>
        {
            itemPanels.ShowItemsPanel(ItemType);
            context.FamilyTracker.Pulse(Family);
        });

        itemPanels.PotentialMatchChange += (_, _) => ShowWhetherOpen(itemPanels);
        ShowWhetherOpen(itemPanels);
    }

    /// <summary>As a click.</summary>
    public void OnClickedAction() => OnClicked();

    private void ShowWhetherOpen(ItemPanelsController itemPanels) =>
        IsSelected = itemPanels.CurrentlyShownType == ItemType;
}

/// <summary>The tab of the profile, which is never off.</summary>
public sealed class ProfileCategoryButton : CategoryButton
{
    protected override ItemFamily Family => ItemFamily.Profile;
}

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

/// <summary>The tab of the hulls.</summary>
public sealed class HullItemsCategoryButton : ItemCategoryButton
{
    protected override ItemFamily Family => ItemFamily.Hulls;

    protected override INotifyCollectionChanged NewOfFamily => Game.NewHulls.Items;

    protected override bool HasNewItems => Game.NewHulls.Items.Count > 0;
}

/// <summary>The tab of one category of buildings.</summary>
public sealed class BuildingItemsCategoryButton : ItemCategoryButton
{
    protected override ItemFamily Family => ItemFamily.Buildings;

    protected override INotifyCollectionChanged NewOfFamily => Game.NewBuildings.Items;

    protected override bool HasNewItems => Game.NewBuildings.Items.Any(building => ItemTypes.Of(building) == ItemType);
}

/// <summary>The tab of the ships, or of the aircraft.</summary>
public sealed class UnitItemsCategoryButton : ItemCategoryButton
{
    protected override ItemFamily Family => ItemFamily.Units;

    protected override INotifyCollectionChanged NewOfFamily => Game.NewUnits.Items;

    protected override bool HasNewItems => Game.NewUnits.Items.Any(unit => ItemTypes.Of(unit) == ItemType);
}

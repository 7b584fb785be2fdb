/*
 * Keeps track of what the loadout describes and drives the details panels to match. Showing an
 * item or the profile goes through Begin, which hides whatever was there and clears its state;
 * then the left panel is filled, and the properties and events announce the change. An item comes
 * either as a template, which ends up in SelectedItem, or as a catalogue entry, which leaves
 * SelectedItem null and is known by its name or hull key. Comparing adds a second item without
 * clearing the first. ItemDetailsDisplayer does the panel work for one kind of item.
 */
using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers;
using Ironwake.Data;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Engine;
using Ironwake.UI.Common.BuildableDetails;
using Ironwake.UI.ScreensScene.LoadoutScreen.Details;
using Ironwake.UI.ScreensScene.LoadoutScreen.Items;
using Ironwake.UI.ScreensScene.ProfileScreen;
using Ironwake.Utils.Fetchers;
using Ironwake.Utils.Properties;

namespace Ironwake.UI.ScreensScene.LoadoutScreen;

/// <summary>
/// Decides which one thing the loadout describes. Whoever is told of a change reads the rest from here. The battle's
/// informator has a manager of its own.
/// </summary>
public sealed class ItemDetailsManager(
    ItemDetailsDisplayer<IBuilding> buildingDetails,
    ItemDetailsDisplayer<IUnit> unitDetails,
    ItemDetailsDisplayer<ICruiser> cruiserDetails,
    ProfileDetailsController profileDetails)
{
    /// <summary>What <see cref="NumOfDetailsShown"/> is while two items are compared.</summary>
    public const int NumOfComparedDetails = 2;

    /// <summary>
    /// What CatalogSelectedCategory holds until a catalogue entry is shown, and again after
    /// HideDetails.
    /// </summary>
    private const int NoCategory = -1;

    /// <summary>
    /// 0 for nothing, 1 for a single item, hull or profile, 2 for a comparison. Going from one item
    /// to the next passes through 0, because Begin hides the first.
    /// </summary>
    private readonly SettableBroadcastingProperty<int> _numOfDetailsShown = new(0);
    /// <summary>
    /// Null also while the profile or a catalogue entry is shown, so null here doesn't mean that
    /// the panels are empty.
    /// </summary>
    private readonly SettableBroadcastingProperty<IComparableItem?> _selectedItem = new(null);
    private readonly SettableBroadcastingProperty<IComparableItem?> _comparingItem = new(null);

    /// <summary>
    /// Raised at the end of PresentHull, and by HideDetails if there was a hull key to clear. Going
    /// from one hull to another raises it twice, the first time with a null key.
    /// </summary>
    public event EventHandler? DisplayedHullChanged;

    /// <summary>
    /// Raised on each call of SetDisplayedTrayItem, even for the same tile or null, and by
    /// HideDetails if a tile was set.
    /// </summary>
    public event EventHandler? DisplayedTrayItemChanged;

    /// <summary>That of the last thing shown, also once it is hidden.</summary>
    public ItemFamily? SelectedItemFamily { get; private set; }

    /// <summary>Names a building or unit that is shown from the display catalogue. There is no <see cref="SelectedItem"/> then.</summary>
    public string? CatalogSelectedPrefabName { get; private set; }

    public int CatalogSelectedCategory { get; private set; } = NoCategory;

    /// <summary>
    /// Set only by PresentHull, whether the hull comes from its template or the catalogue. A
    /// cruiser given straight to ShowDetails leaves it null.
    /// </summary>
    public HullKey? DisplayedHullKey { get; private set; }

    /// <summary>The tile of what is shown, if it was shown through one.</summary>
    public ItemButton? DisplayedTrayButton { get; private set; }

    public IBroadcastingProperty<int> NumOfDetailsShown => _numOfDetailsShown;

    public IBroadcastingProperty<IComparableItem?> SelectedItem => _selectedItem;

    public IBroadcastingProperty<IComparableItem?> ComparingItem => _comparingItem;

    public void ShowDetails(IBuilding building, ItemButton? button = null)
    {
        // Must come first: it runs HideDetails, which would wipe the building's panel and the tile
        // set below.
        Show(buildingDetails, building, ItemFamily.Buildings);
        buildingDetails.LeftDetails.SetBuilding(building, button);
        SetDisplayedTrayItem(button);
    }

    public void ShowDetails(IUnit unit, ItemButton? button = null)
    {
        Show(unitDetails, unit, ItemFamily.Units);
        unitDetails.LeftDetails.SetUnit(unit, button);
        SetDisplayedTrayItem(button);
    }

    /// <summary>
    /// Records neither a tile nor a hull key; PresentHull adds both after calling this.
    /// </summary>
    public void ShowDetails(ICruiser cruiser) => Show(cruiserDetails, cruiser, ItemFamily.Hulls);

    /// <summary>Only tells the hull's panel whose body kits to offer.</summary>
    public void ShowDetails(HullType hullType) => cruiserDetails.LeftDetails.SetHullType(hullType);

    public void ShowBuildingFromCatalog(BuildableDisplayEntry entry, ItemButton? button) =>
        ShowFromCatalog(buildingDetails, entry, button, ItemFamily.Buildings);

    public void ShowUnitFromCatalog(BuildableDisplayEntry entry, ItemButton? button) =>
        ShowFromCatalog(unitDetails, entry, button, ItemFamily.Units);

    public void ShowHullFromCatalog(HullDisplayEntry? entry, ItemButton? button)
    {
        // Without an entry, or a name from its path, nothing happens and whatever was shown stays.
        if (DisplayCatalogProvider.GetPrefabNameFromPath(entry?.PrefabPath) is { } name)
            PresentHull(new HullKey(name), button);
    }

    /// <summary>From its template if that is loaded, else from the display catalogue.</summary>
    public void PresentHull(HullKey hullKey, ItemButton? trayButton = null)
    {
        if (PrefabFactory.TryGetCruiserPrefab(hullKey, out Cruiser? cruiser))
        {
            ShowDetails(cruiser);
        }
        else
        {
            // The other branch gets here through ShowDetails, so the old state is cleared either
            // way. SelectedItem stays null in this one.
            Begin(ItemFamily.Hulls);
            (cruiserDetails.LeftDetails as ComparableCruiserDetailsController)
                ?.PresentCatalogEntry(DisplayCatalogProvider.GetHull(hullKey.PrefabPath));
        }

        // Set only now, since both branches have just cleared it by way of HideDetails.
        DisplayedHullKey = hullKey;
        // A panel that has no body kit controller is passed over.
        cruiserDetails.LeftDetails.GetComponent<BodykitDetailController>()?.SetPreviewHull(hullKey);
        _numOfDetailsShown.Value = 1;
        SetDisplayedTrayItem(trayButton);
        // Comes last, so that a listener finds the key, the count and the tile already up to date.
        DisplayedHullChanged?.Invoke(this, EventArgs.Empty);
    }

    public void ShowProfile()
    {
        // The profile sets no item, name or key; only the family and the count tell that it is
        // shown.
        Begin(ItemFamily.Profile);
        profileDetails.ShowProfile();
        _numOfDetailsShown.Value = 1;
    }

    public void CompareWithSelectedItem(IBuilding building) => Compare(buildingDetails, building);

    public void CompareWithSelectedItem(IUnit unit) => Compare(unitDetails, unit);

    public void CompareWithSelectedItem(ICruiser cruiser) => Compare(cruiserDetails, cruiser);

    public void HideDetails()
    {
        // All four are hidden whichever was in use, so the caller needn't know. SelectedItemFamily
        // is left as it was.
        buildingDetails.HideDetails();
        unitDetails.HideDetails();
        cruiserDetails.HideDetails();
        profileDetails.HideDetails();
        // Listeners to these two can still read the old tile and hull key, which are cleared only
        // below. The events at the end let them read again.
        _selectedItem.Value = null;
        _comparingItem.Value = null;

        (bool hadTrayItem, bool hadHull) = (DisplayedTrayButton is not null, DisplayedHullKey is not null);
        (CatalogSelectedPrefabName, CatalogSelectedCategory, DisplayedHullKey, DisplayedTrayButton) = (null, NoCategory, null, null);
        _numOfDetailsShown.Value = 0;
        // The flags were taken before the clearing. Hiding a building shown through a tile, for
        // example, raises this event but not the hull's.
        if (hadTrayItem)
            DisplayedTrayItemChanged?.Invoke(this, EventArgs.Empty);
        if (hadHull)
            DisplayedHullChanged?.Invoke(this, EventArgs.Empty);
    }

    public void SetDisplayedTrayItem(ItemButton? button)
    {
        DisplayedTrayButton = button;
        DisplayedTrayItemChanged?.Invoke(this, EventArgs.Empty);
    }

    private void Begin(ItemFamily family)
    {
        HideDetails();
        SelectedItemFamily = family;
    }

    /// <summary>
    /// The panel is filled before SelectedItem is announced, so a listener finds it already showing
    /// the item.
    /// </summary>
    private void Show<TItem>(ItemDetailsDisplayer<TItem> displayer, TItem item, ItemFamily family) where TItem : class, IComparableItem
    {
        Begin(family);
        displayer.SelectItem(item);
        _selectedItem.Value = item;
        _numOfDetailsShown.Value = 1;
    }

    /// <summary>
    /// Needs no template: the entry goes to the panel and to its detail controller, and either is
    /// skipped if the panel isn't of that kind or lacks the component. The name and category are
    /// set after Begin, which clears them.
    /// </summary>
    private void ShowFromCatalog<TItem>(ItemDetailsDisplayer<TItem> displayer, BuildableDisplayEntry entry, ItemButton? button, ItemFamily family)
        where TItem : class, IBuildable, IComparableItem
    {
        Begin(family);
        (CatalogSelectedPrefabName, CatalogSelectedCategory) = (entry.PrefabName, entry.Category);
        (displayer.LeftDetails as ComparableBuildableDetails<TItem>)?.PresentCatalogEntry(entry);
        displayer.LeftDetails.GetComponent<BuildableDetailController<TItem>>()?.SelectFromCatalog(entry, button);
        _numOfDetailsShown.Value = 1;
        SetDisplayedTrayItem(button);
    }

    /// <summary>
    /// Leaves the selected item, its family and its tile alone. With building A shown, comparing B
    /// gives SelectedItem A, ComparingItem B and a count of 2, until the next showing clears all
    /// three.
    /// </summary>
    private void Compare<TItem>(ItemDetailsDisplayer<TItem> displayer, TItem item) where TItem : class, IComparableItem
    {
        displayer.CompareWithSelectedItem(item);
        _comparingItem.Value = item;
        _numOfDetailsShown.Value = NumOfComparedDetails;
    }
}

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
        // Clears the right panel, which may still hold an earlier comparison. It also nulls the
        // selected item, so it must precede the assignment.
        HideDetails();
        _selectedItem.Value = item;
        leftDetails.ShowItemDetails(item);
    }

    public void CompareWithSelectedItem(TItem item)
    {
        // The left panel is shown anew as well, because each panel takes its own item first and
        // the other one second.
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

/// <summary>The loadout's six details panels. The left one of each kind shows what is selected, the right one what that is compared with.</summary>
public sealed class ItemDetailsPanel : SceneComponent
{
    /// <summary>
    /// All six panels must be given on creation and can't be swapped afterwards, as each is
    /// required and init-only.
    /// </summary>
    public required ComparableCruiserDetailsController LeftCruiserDetails { get; init; }

    public required ComparableCruiserDetailsController RightCruiserDetails { get; init; }

    public required ComparableBuildingDetailsController LeftBuildingDetails { get; init; }

    public required ComparableBuildingDetailsController RightBuildingDetails { get; init; }

    public required ComparableUnitDetailsController LeftUnitDetails { get; init; }

    public required ComparableUnitDetailsController RightUnitDetails { get; init; }
}

/*
 * Defines the loadout's tiles and the marking of those on display. ItemButton handles clicks: it
 * names its family to the tracker, has the subclass show the item, and clears the family again.
 * Tiles for buildings and units share BuildableButtonV2, which chooses between template and
 * catalogue entry, while hulls leave that choice to the details manager.
 * LoadoutItemColourControllerV2 listens to that manager and moves the marks to match, whereas
 * heckle tiles mark themselves through their panel's event. Initialise must run before a tile is
 * clicked, since it supplies the context and panel that clicks use.
 */
using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers;
using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Diagnostics;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Interface;
using Ironwake.UI.ScreensScene.ShopScreens;
using Ironwake.Utils.Fetchers;

namespace Ironwake.UI.ScreensScene.LoadoutScreen.Items;

/// <summary>A tile of the loadout's lists. A click shows its item; its tick box changes the loadout.</summary>
public abstract class ItemButton : CanvasGroupButton
{
    private const string NoName = "…";

    /// <summary>
    /// The picture's colour as it was at Initialise, put back when the tile goes off display.
    /// </summary>
    private Colour _ownColour;

    public required ItemButtonControls Controls { get; init; }

    /// <summary>The item's template, if the tile has been given it.</summary>
    public abstract IComparableItem? Item { get; }

    /// <summary>Nothing for an item that has no template.</summary>
    public abstract PrefabKey? ItemKey { get; }

    public abstract bool IsInLoadout { get; }

    /// <summary>
    /// Read from whether the tile's scene object is active, so whatever switches the tile on or off
    /// decides this too.
    /// </summary>
    public bool IsUnlocked => SceneObject.IsActive;

    /// <summary>Whether the tile is marked as that of an item on display.</summary>
    public bool IsOnDisplay
    {
        get;
        set
        {
            field = value;
            IsSelected = value;
            // White shows the picture untinted; off display it returns to its own colour.
            Controls.ItemImage.Colour = value ? Colour.White : _ownColour;
            Controls.VariantFeedback.IsVisible = value;
        }
    }

    protected static Loadout Loadout => DataProvider.GameModel.PlayerLoadout;

    protected abstract ItemFamily Family { get; }

    protected LoadoutContext Context { get; private set; } = null!;

    protected ItemsPanel ItemsPanel { get; private set; } = null!;

    protected override bool ShowPressedFeedback => false;

    protected override bool ShowHoverFeedback => false;

    public virtual void Initialise(LoadoutContext context, ItemsPanel itemsPanel)
    {
        Initialise(context.SoundPlayer);
        (Context, ItemsPanel, _ownColour) = (context, itemsPanel, Controls.ItemImage.Colour);
        // Must follow the line above, because the setter writes _ownColour to the picture.
        IsOnDisplay = false;
        Controls.ToggleSelectionButton.ReplaceListeners(OnSelectionButtonClicked);
        context.FamilyTracker.ComparingFamily.ValueChanged += OnComparingFamilyChanged;
        // Calls the subclass's override, so whatever that reads, such as its key, must already be
        // set.
        RefreshEquippedState();
    }

    /// <summary>Shows the item, without a sound and without a pulse.</summary>
    public abstract void ShowDetails();

    /// <summary>Reads anew what the loadout says of the item.</summary>
    public virtual void RefreshEquippedState() => Controls.SelectedFeedback.IsActive = IsInLoadout;

    /// <param name="variantIndex">-1 for none.</param>
    public void ShowVariant(int variantIndex)
    {
        // Whether the badge shows depends on a sprite being found, not on the index itself. This
        // switches it on or off, while IsOnDisplay only changes its opacity.
        Controls.VariantIcon.Sprite = VariantCatalog.GetSprite(variantIndex);
        Controls.VariantFeedback.SceneObject.IsActive = Controls.VariantIcon.Sprite is not null;
    }

    /// <summary>
    /// The family is set just for the time that ShowDetails runs. Both changes reach the tiles
    /// through OnComparingFamilyChanged, and the closing null leaves no family set after the click.
    /// </summary>
    protected override void OnClicked()
    {
        base.OnClicked();
        Context.FamilyTracker.SetComparingFamily(Family);
        ShowDetails();
        Context.FamilyTracker.SetComparingFamily(null);
    }

    /// <summary>
    /// Shows the item only if it isn't on display yet, so ticking the tile on display doesn't
    /// reload its details. Subclasses add the change to the loadout after this.
    /// </summary>
    protected virtual void OnSelectionButtonClicked()
    {
        if (!IsOnDisplay)
            OnClicked();
    }

    /// <summary>
    /// A null or empty name becomes an ellipsis, and without a picture the image is disabled rather
    /// than left blank.
    /// </summary>
    protected void ShowItem(string? name, Sprite? picture)
    {
        Controls.ItemName.Text = string.IsNullOrEmpty(name) ? NoName : name;
        Controls.ItemImage.Sprite = picture;
        Controls.ItemImage.IsEnabled = picture is not null;
    }

    private void OnComparingFamilyChanged(object? sender, EventArgs e)
    {
        // Tiles of a family that the tracker doesn't allow can't be used for now.
        Enabled = Context.FamilyTracker.Allows(Family);
        // Only the tick is read anew; the variant icon waits for RefreshEquippedState.
        Controls.SelectedFeedback.IsActive = IsInLoadout;
    }
}

/// <summary>The parts of a tile.</summary>
/// <param name="SelectedFeedback">Shown while the item is in the loadout.</param>
/// <param name="ToggleSelectionButton">Puts it there, or takes it out.</param>
/// <param name="VariantIcon">Lies on <paramref name="VariantFeedback"/>, and is shown and hidden with that.</param>
public sealed record ItemButtonControls(
    Image ItemImage,
    Label ItemName,
    SceneObject SelectedFeedback,
    Button ToggleSelectionButton,
    VariantClickedFeedback VariantFeedback,
    Image VariantIcon);

/// <summary>Says that the player hasn't looked at something yet.</summary>
public sealed class NewItemMark : SceneBehaviourWrapper;

/// <summary>The tile of a hull.</summary>
public sealed class HullButtonV2 : ItemButton
{
    public required HullKey HullKey { get; init; }

    public required SelectCruiserButton SelectCruiserButton { get; init; }

    /// <summary>A hull's template is there as soon as anybody has loaded it.</summary>
    public override IComparableItem? Item => PrefabFactory.TryGetCruiserPrefab(HullKey, out Cruiser? cruiser) ? cruiser : null;

    public override PrefabKey ItemKey => HullKey;

    /// <summary>
    /// Compares by key with the hull held by the selection button, so that value must be there
    /// before Initialise reads it.
    /// </summary>
    public override bool IsInLoadout => HullKey.Equals(SelectCruiserButton.SelectedHull.Value);

    protected override ItemFamily Family => ItemFamily.Hulls;

    public override void Initialise(LoadoutContext context, ItemsPanel itemsPanel)
    {
        ShowItem(DisplayCatalogProvider.GetHullLocalizedName(HullKey), DisplayCatalogProvider.GetHull(HullKey.PrefabPath)?.Sprite);
        base.Initialise(context, itemsPanel);
        // Each hull tile listens, so a new choice ticks one tile and unticks the other.
        SelectCruiserButton.SelectedHull.ValueChanged += (_, _) => RefreshEquippedState();
    }

    public override void ShowDetails()
    {
        // Records whether the template is loaded, which is also what PresentHull goes by.
        Note("ShowHullDetails", "present_hull", $",hasPrefab={Item is not null}");
        Context.DetailsManager.PresentHull(HullKey, this);
    }

    protected override void OnClicked()
    {
        Note(nameof(OnClicked), "hull_clicked", $",hasPrefab={Item is not null}");
        base.OnClicked();
    }

    protected override void OnSelectionButtonClicked()
    {
        Note(nameof(OnSelectionButtonClicked), "select_button_clicked");
        // Calls the override above, so a tick logs both notes. It replaces the base method's
        // check, and presents the hull even if it is on display already.
        OnClicked();
        // The key is passed outright, so this doesn't depend on what the details panel shows.
        SelectCruiserButton.SelectHull(HullKey);
        ItemsPanel.RegisterSelection(this);
        ItemsPanel.ScrollToButton(this);
    }

    private void Note(string operation, string message, string more = "") =>
        StepTimer.Note(StepTimer.Interaction, $"{nameof(HullButtonV2)}.{operation}", message, $"hull={HullKey.PrefabName}{more}");
}

/// <summary>The tile of something that drones build.</summary>
public abstract class BuildableButtonV2<TBuildable> : ItemButton where TBuildable : class, IBuildable
{
    /// <summary>
    /// Null until the template arrives. Until then the tile can be found by its key's name but not
    /// by its item.
    /// </summary>
    public override IComparableItem? Item => Buildable;

    /// <summary>From when it is set, the item is shown from its template, and can be compared.</summary>
    protected TBuildable? Buildable { get; set; }

    protected abstract string LocalisedName { get; }

    protected abstract BuildableDisplayEntry? Entry { get; }

    /// <summary>-1 for none.</summary>
    protected abstract int SelectedVariantIndex { get; }

    public override void Initialise(LoadoutContext context, ItemsPanel itemsPanel)
    {
        ShowItem(LocalisedName, Entry?.Sprite);
        base.Initialise(context, itemsPanel);
    }

    /// <summary>
    /// The template wins over the catalogue entry. With neither, nothing is shown and the panels
    /// stay as they are.
    /// </summary>
    public override void ShowDetails()
    {
        if (Buildable is not null)
            ShowDetails(Buildable);
        else if (Entry is { } entry)
            ShowFromCatalog(entry);
    }

    /// <summary>
    /// The base Initialise calls this too, which gives the tile its first variant icon.
    /// </summary>
    public override void RefreshEquippedState()
    {
        base.RefreshEquippedState();
        ShowVariant(SelectedVariantIndex);
    }

    protected abstract void ShowDetails(TBuildable buildable);

    protected abstract void ShowFromCatalog(BuildableDisplayEntry entry);

    protected abstract void ToggleSelection();

    protected override void OnSelectionButtonClicked()
    {
        // Comes first so that the item is on display when ToggleSelection, which takes no
        // argument, is called.
        base.OnSelectionButtonClicked();
        ToggleSelection();
    }
}

/// <summary>The tile of a building.</summary>
public sealed class BuildingButtonV2 : BuildableButtonV2<IBuilding>
{
    public required BuildingKey BuildingKey { get; init; }

    public required SelectBuildingButton SelectBuildingButton { get; init; }

    public override PrefabKey ItemKey => BuildingKey;

    /// <summary>
    /// Asks within the list of the building's own category.
    /// </summary>
    public override bool IsInLoadout => Loadout.IsBuildingInList(BuildingKey.BuildingCategory, BuildingKey);

    protected override ItemFamily Family => ItemFamily.Buildings;

    protected override string LocalisedName => DisplayCatalogProvider.GetBuildingLocalizedName(BuildingKey);

    protected override BuildableDisplayEntry? Entry => DisplayCatalogProvider.GetBuildingEntry(BuildingKey);

    protected override int SelectedVariantIndex => Loadout.GetSelectedBuildingVariantIndex(BuildingKey.PrefabName);

    /// <summary>
    /// Doesn't redraw anything; the next ShowDetails uses the template.
    /// </summary>
    public void SetBuildingPrefab(IBuildableWrapper<IBuilding> prefab) => Buildable = prefab.Buildable;

    protected override void ShowDetails(IBuilding buildable) => Context.DetailsManager.ShowDetails(buildable, this);

    protected override void ShowFromCatalog(BuildableDisplayEntry entry) => Context.DetailsManager.ShowBuildingFromCatalog(entry, this);

    protected override void ToggleSelection() => SelectBuildingButton.ToggleSelection();
}

/// <summary>The tile of a ship or an aircraft.</summary>
public sealed class UnitButtonV2 : BuildableButtonV2<IUnit>
{
    public required UnitKey UnitKey { get; init; }

    public required SelectUnitButton SelectUnitButton { get; init; }

    public override PrefabKey ItemKey => UnitKey;

    /// <summary>
    /// Asks within the list of the unit's own category.
    /// </summary>
    public override bool IsInLoadout => Loadout.IsUnitInList(UnitKey.UnitCategory, UnitKey);

    protected override ItemFamily Family => ItemFamily.Units;

    protected override string LocalisedName => DisplayCatalogProvider.GetUnitLocalizedName(UnitKey);

    protected override BuildableDisplayEntry? Entry => DisplayCatalogProvider.GetUnitEntry(UnitKey);

    protected override int SelectedVariantIndex => Loadout.GetSelectedUnitVariantIndex(UnitKey.PrefabName);

    /// <summary>
    /// Takes effect at the next ShowDetails, as nothing is redrawn here.
    /// </summary>
    public void SetUnitPrefab(IBuildableWrapper<IUnit> prefab) => Buildable = prefab.Buildable;

    protected override void ShowDetails(IUnit buildable) => Context.DetailsManager.ShowDetails(buildable, this);

    protected override void ShowFromCatalog(BuildableDisplayEntry entry) => Context.DetailsManager.ShowUnitFromCatalog(entry, this);

    protected override void ToggleSelection() => SelectUnitButton.ToggleSelection();
}

/// <summary>The tile of a heckle, which shows a signal number in place of its words.</summary>
public sealed class HeckleButtonV2 : ItemButton
{
    /// <summary>Set before the tile is initialised.</summary>
    public HeckleData HeckleData { get; set; } = null!;

    /// <summary>
    /// With no item and no key, a heckle can't be matched by FindButtonOf or FindNamed.
    /// </summary>
    public override IComparableItem? Item => null;

    public override PrefabKey? ItemKey => null;

    public override bool IsInLoadout => Loadout.CurrentHeckles.Contains(HeckleData.Index);

    protected override ItemFamily Family => ItemFamily.Heckles;

    /// <summary>
    /// Requires the tile to be initialised with a HeckleItemsPanel, or the cast throws.
    /// </summary>
    private HeckleItemsPanel Heckles => (HeckleItemsPanel)ItemsPanel;

    public override void Initialise(LoadoutContext context, ItemsPanel itemsPanel)
    {
        Controls.ItemName.Text = HeckleItemController.GetSignalNumber(HeckleData.Index);
        base.Initialise(context, itemsPanel);
        // Runs on each heckle tile at each change, so marking one unmarks the rest.
        Heckles.HeckleButtonChanged += (_, _) => IsOnDisplay = Heckles.CurrentHeckleButton == this;
    }

    /// <summary>
    /// Setting this raises HeckleButtonChanged, which does the marking; the details manager isn't
    /// involved.
    /// </summary>
    public override void ShowDetails() => Heckles.CurrentHeckleButton = this;
}

/// <summary>Marks the tile whose item is on display, and that of the item it is compared with.</summary>
public sealed class LoadoutItemColourControllerV2
{
    private readonly ItemDetailsManager _itemDetails;
    private readonly IReadOnlyList<ItemButton> _buttons;
    /// <summary>
    /// The tiles marked last, kept so that MoveMarks can unmark them without going through the
    /// list.
    /// </summary>
    private ItemButton? _selectedButton;
    private ItemButton? _comparingButton;

    public LoadoutItemColourControllerV2(ItemDetailsManager itemDetails, IReadOnlyList<ItemButton> buttons)
    {
        _itemDetails = itemDetails;
        _buttons = buttons;
        // One showing can raise several of these. MoveMarks works everything out from the
        // manager's current state, so repeated calls do no harm and the last one settles the
        // marks.
        itemDetails.SelectedItem.ValueChanged += MoveMarks;
        itemDetails.ComparingItem.ValueChanged += MoveMarks;
        itemDetails.DisplayedHullChanged += MoveMarks;
        itemDetails.DisplayedTrayItemChanged += MoveMarks;
    }

    private void MoveMarks(object? sender, EventArgs e)
    {
        // Both old marks go before any new one is set. If B was being compared and is now
        // selected, unmarking it afterwards would wipe its new mark.
        _selectedButton?.IsOnDisplay = false;
        _comparingButton?.IsOnDisplay = false;

        // The tile that was clicked is the surest match. Failing that, the name of a hull or
        // catalogue entry is tried, and lastly the template. Hull key and catalogue name aren't
        // set together, because each showing clears both first.
        _selectedButton = _itemDetails.DisplayedTrayButton
            ?? FindNamed(_itemDetails.DisplayedHullKey?.PrefabName ?? _itemDetails.CatalogSelectedPrefabName)
            ?? FindButtonOf(_itemDetails.SelectedItem.Value);
        // Found only through its template, since a comparison records no tile or name.
        _comparingButton = FindButtonOf(_itemDetails.ComparingItem.Value);

        _selectedButton?.IsOnDisplay = true;
        _comparingButton?.IsOnDisplay = true;
    }

    /// <summary>
    /// Takes a path or a name, ignores case, and gives null for a null name. Tiles without a key
    /// never match.
    /// </summary>
    private ItemButton? FindNamed(string? prefabName) => DisplayCatalogProvider.GetPrefabNameFromPath(prefabName) is { } name
        ? _buttons.FirstOrDefault(button => name.Equals(button.ItemKey?.PrefabName, StringComparison.OrdinalIgnoreCase))
        : null;

    /// <summary>
    /// Compares references, so a tile matches only if it holds the very same template object. A
    /// null item is ruled out first, or it would match the first tile that has no template yet.
    /// </summary>
    private ItemButton? FindButtonOf(IComparableItem? item) => item is null ? null : _buttons.FirstOrDefault(button => button.Item == item);
}

/// <summary>The badge behind a tile's variant icon. It is faint unless the tile's item is on display.</summary>
public sealed class VariantClickedFeedback : SceneComponent
{
    /// <summary>
    /// About a quarter of full opacity.
    /// </summary>
    private const float FaintOpacity = 64 / 255f;

    public required Image Badge { get; init; }

    public bool IsVisible
    {
        // False only fades the badge and keeps its hue; hiding it altogether is left to
        // ShowVariant.
        set => Badge.Colour = Badge.Colour.WithAlpha(value ? 1 : FaintOpacity);
    }
}

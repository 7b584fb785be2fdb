using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.Buildables.Variants;
using Ironwake.Cruisers;
using Ironwake.Data;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Interface;
using Ironwake.UI.ScreensScene.LoadoutScreen.Details;
using Ironwake.UI.ScreensScene.LoadoutScreen.Items;
using Ironwake.Utils.Localisation;

namespace Ironwake.UI.Common.BuildableDetails;

/// <summary>The base of every panel that describes a building, unit or hull. Parts that a panel lacks are left out.</summary>
public abstract class ItemDetails<TItem> : SceneComponent, IComparableItemDetails<TItem>, IDismissableEmitter
    where TItem : class, IComparableItem
{
    protected const int NoVariant = -1;

    public event EventHandler? Dismissed;

    public Label? ItemName { get; init; }

    public Label? ItemDescription { get; init; }

    public Image? ItemImage { get; init; }

    /// <summary>Lies untinted over <see cref="ItemImage"/>, for a hull in a body kit.</summary>
    public Image? Paintwork { get; init; }

    public StatsController<TItem>? Stats { get; init; }

    public VariantDetailController? VariantDetails { get; init; }

    /// <summary>What was shown last.</summary>
    public TItem? Item { get; protected set; }

    /// <summary>Like the next two, hands the loadout's choice to the panel of body kits or variants on this object, if there is one.</summary>
    public void SetHullType(HullType hullType) => GetComponent<BodykitDetailController>()?.HullType = hullType;

    public void SetBuilding(IBuilding building, ItemButton? button = null) => GetComponent<BuildingDetailController>()?.Select(building, button);

    public void SetUnit(IUnit unit, ItemButton? button = null) => GetComponent<UnitDetailController>()?.Select(unit, button);

    public virtual void ShowItemDetails(TItem? item, TItem? itemToCompareTo = null)
    {
        if (item is not null)
            Stats?.ShowStats(item, itemToCompareTo);

        Present(item, NoVariant);
    }

    public virtual void ShowItemDetails(TItem item, VariantPrefab variant, TItem? itemToCompareTo = null)
    {
        Stats?.ShowStatsOfVariant(item, variant, itemToCompareTo);
        Present(item, NoVariant);
    }

    /// <param name="variantIndex">The variant whose name, description and icon go with the figures, if any.</param>
    public void ShowItemDetailsWithVariantStats(
        TItem item, StatVariant statVariant, int variantIndex = NoVariant, TItem? itemToCompareTo = null)
    {
        Stats?.ShowStatsOfVariantStats(item, statVariant, itemToCompareTo);
        Present(item, variantIndex);
    }

    /// <summary>Describes the last item anew, without a variant. A hidden panel stays hidden.</summary>
    public void ShowItemDetails()
    {
        if (Item is not null)
            Stats?.ShowStats(Item);

        ApplyItemChrome(Item, NoVariant);
    }

    public void Hide()
    {
        SceneObject.IsActive = false;
        Dismissed?.Invoke(this, EventArgs.Empty);
    }

    protected void ShowChrome(string name, string description, Sprite? picture, Sprite? paintwork = null)
    {
        ShowText(ItemName, name);
        ShowText(ItemDescription, description);
        ShowPicture(ItemImage, picture);
        ShowPicture(Paintwork, paintwork);
    }

    /// <param name="text">Nothing hides the label.</param>
    private static void ShowText(Label? label, string? text)
    {
        label?.SceneObject.IsActive = text is not null;
        label?.Text = text ?? "";
    }

    /// <summary>An image without a sprite would be a plain rectangle.</summary>
    private static void ShowPicture(Image? image, Sprite? sprite)
    {
        image?.Sprite = sprite;
        image?.IsEnabled = sprite is not null;
    }

    private void Present(TItem? item, int variantIndex)
    {
        Item = item;
        ApplyItemChrome(item, variantIndex);
        SceneObject.IsActive = true;
    }

    private void ApplyItemChrome(TItem? item, int variantIndex)
    {
        ShowChrome(
            ItemTexts.ResolveItemDisplayName(item), ItemTexts.ResolveItemDescription(item), item?.Sprite, (item as Cruiser)?.Paintwork);

        if (VariantDetails is not null)
            ApplyVariantChrome(VariantDetails, variantIndex);
    }

    private void ApplyVariantChrome(VariantDetailController chrome, int variantIndex)
    {
        VariantData? variant = VariantCatalog.Exists(variantIndex) ? StaticData.Variants[variantIndex] : null;
        LocTable texts = LocTableCache.CommonTable;

        chrome.VariantIcon?.SceneObject.IsActive = variant is not null;
        ShowPicture(chrome.VariantIcon, VariantCatalog.GetSprite(variantIndex));
        if (chrome.VariantName != ItemName)
            ShowText(chrome.VariantName, variant is null ? null : texts.GetString(variant.VariantNameStringKeyBase));

        if (chrome.VariantDescription != ItemDescription)
            ShowText(chrome.VariantDescription, variant is null ? null : texts.GetString(variant.VariantDescriptionStringKeyBase));
    }
}

/// <summary>A panel that describes a building, unit or hull.</summary>
public interface IComparableItemDetails<in TItem> where TItem : class
{
    void ShowItemDetails(TItem item, TItem? itemToCompareTo = null);

    /// <summary>Shows the figures that the item has as this variant.</summary>
    void ShowItemDetails(TItem item, VariantPrefab variant, TItem? itemToCompareTo = null);

    void Hide();
}

/// <summary>Where a details panel says which variant it shows. What it lacks is left out.</summary>
public sealed class VariantDetailController
{
    public Label? VariantName { get; init; }

    public Label? VariantDescription { get; init; }

    public Image? VariantIcon { get; init; }
}

/// <summary>Describes a building.</summary>
public sealed class BuildingDetailsController : ItemDetails<IBuilding>;

/// <summary>Describes a ship or an aircraft.</summary>
public sealed class UnitDetailsController : ItemDetails<IUnit>;

/// <summary>Describes a hull.</summary>
public sealed class CruiserDetailsController : ItemDetails<ICruiser>;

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

/// <summary>Describes a building, alone or beside another.</summary>
public sealed class ComparableBuildingDetailsController : ComparableBuildableDetails<IBuilding>;

/// <summary>Describes a unit, alone or beside another.</summary>
public sealed class ComparableUnitDetailsController : ComparableBuildableDetails<IUnit>;

/// <summary>Describes a hull, alone or beside another.</summary>
public sealed class ComparableCruiserDetailsController : ComparableItemDetails<ICruiser>
{
    /// <summary>Describes a hull whose template isn't loaded.</summary>
    public void PresentCatalogEntry(HullDisplayEntry? entry)
    {
        if (entry is null)
            return;

        Item = null;
        LocTable texts = LocTableCache.CommonTable;
        ShowChrome(texts.GetString($"Cruisers/{entry.NameKey}Name"), texts.GetString($"Cruisers/{entry.NameKey}Description"), entry.Sprite);
        (Stats as CruiserStatsController)?.ShowStatsFromCatalog(entry);

        RightSide?.IsActive = true;
        SceneObject.IsActive = true;
        LayoutGroup.RefreshNow(SceneObject);
    }

    /// <summary>Puts a body kit's name, description and picture in the place of the hull's. The figures stay.</summary>
    public void PresentBodykit(BodykitData bodykit, Bodykit look)
    {
        LocTable texts = LocTableCache.CommonTable;
        ShowChrome(texts.GetString(bodykit.NameStringKeyBase), texts.GetString(bodykit.DescriptionKeyBase), look.BodykitImage, look.Paintwork);
    }
}

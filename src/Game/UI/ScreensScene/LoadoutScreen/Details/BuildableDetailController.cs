using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.Buildables.Variants;
using Ironwake.Data;
using Ironwake.Data.Economy;
using Ironwake.Data.Static;
using Ironwake.Diagnostics;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.Scenes;
using Ironwake.UI.Common.BuildableDetails;
using Ironwake.UI.ScreensScene.LoadoutScreen.Items;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils.Localisation;

namespace Ironwake.UI.ScreensScene.LoadoutScreen.Details;

/// <summary>
/// Steps through the variants of the building or unit that the details panel on its object shows. One that the player owns
/// goes into the loadout at once; another is only shown, and offered.
/// </summary>
public abstract class BuildableDetailController<TItem> : PurchasableDetails where TItem : class, IBuildable, IComparableItem
{
    private ILookup<string, int>? _variantsByParent;
    private TItem? _selectedItem;
    private BuildableDisplayEntry? _catalogEntry;

    public event EventHandler? VariantDisplayChanged;

    public required VariantControls Controls { get; init; }

    /// <summary>The item's tile, which is told of every choice.</summary>
    public ItemButton? CurrentButton { get; private set; }

    /// <summary>-1 for the plain item.</summary>
    public int CurrentlyDisplayedVariantIndex => Controls.Arrows.Current;

    protected override ShopItemKind Kind => ShopItemKind.Variant;

    private static bool IsUnit => typeof(TItem) == typeof(IUnit);

    private string? PrefabName => _selectedItem?.PrefabName ?? _catalogEntry?.PrefabName;

    private ComparableBuildableDetails<TItem> Details => SceneObject.GetRequiredComponent<ComparableBuildableDetails<TItem>>();

    public void Initialise(SingleSoundPlayer soundPlayer)
    {
        Controls.Arrows.Initialise(soundPlayer, Step);
        PurchasingPanel.BuyButton.Initialise(soundPlayer, () => BuyVariant().Forget("Buying a variant"));
        ShowVariantLabels(false);
    }

    /// <param name="button">Nothing keeps the last one.</param>
    public void Select(TItem item, ItemButton? button)
    {
        (_selectedItem, _catalogEntry, CurrentButton) = (item, null, button ?? CurrentButton);
        RefreshToLoadoutSelection();
    }

    public void SelectFromCatalog(BuildableDisplayEntry entry, ItemButton? button)
    {
        (_selectedItem, _catalogEntry, CurrentButton) = (null, entry, button);
        RefreshToLoadoutSelection();
    }

    /// <summary>Goes to the variant that the loadout has for the item.</summary>
    public void RefreshToLoadoutSelection()
    {
        if (PrefabName is not { } name)
            return;

        int selected = GetLoadoutSelectedVariantIndex(name);
        Controls.Arrows.Offer(_variantsByParent?[name] ?? [], selected);
        ShowCurrent();
        CurrentButton?.ShowVariant(selected);
    }

    public async Task BuyVariant()
    {
        (int index, string? parent, ItemButton? button) = (CurrentlyDisplayedVariantIndex, PrefabName, CurrentButton);
        Log.Information($"{GetType().Name}.BuyVariant: selectedVariant={index}");
        if (!VariantCatalog.Exists(index))
        {
            ScreensSceneGod.Instance?.MessageBox.ShowMessage(LocTableCache.ScreensSceneTable.GetString("TryAgain"), autoHide: true);
            return;
        }

        await BuyAsync(index, LocTableCache.CommonTable.GetString(StaticData.Variants[index].VariantNameStringKeyBase), () =>
        {
            ReplaceVariant(parent, index);
            if (!this.Exists())
                return;

            button?.ShowVariant(index);
            if (IsRunning)
                RefreshToLoadoutSelection();
        });
    }

    protected abstract int GetLoadoutSelectedVariantIndex(string? prefabName);

    /// <summary>Lists each item's variants, the cheapest first.</summary>
    protected void CollectAllVariants(string operation)
    {
        StepTimer timer = new(StepTimer.Collecting, $"{GetType().Name}.{operation}", "collect_started");
        _variantsByParent = LoadoutCatalogLookup.VariantIndexToParent
            .Where(variant => VariantCatalog.IsSelectable(variant.Key) && variant.Value.IsUnit() == IsUnit)
            .OrderBy(variant => Kind.GetPrice(variant.Key))
            .ThenBy(variant => StaticData.Variants[variant.Key].VariantNameStringKeyBase, StringComparer.Ordinal)
            .ToLookup(variant => variant.Value.ToString(), variant => variant.Key, StringComparer.OrdinalIgnoreCase);
        timer.Record("collect_completed");
    }

    private void Step(int direction)
    {
        Controls.Arrows.Step(direction);
        int index = CurrentlyDisplayedVariantIndex;
        if (index == ChoiceArrows.None || IsOwned(index))
        {
            ReplaceVariant(PrefabName, index);
            DataProvider.SaveGame();
            CurrentButton?.ShowVariant(index);
        }

        ShowCurrent();
    }

    private void ReplaceVariant(string? prefabName, int index)
    {
        Game.PlayerLoadout.RemoveCurrentSelectedVariant(GetLoadoutSelectedVariantIndex(prefabName));
        if (index != ChoiceArrows.None)
            Game.PlayerLoadout.AddSelectedVariant(index);
    }

    private void ShowCurrent()
    {
        ShowVariantLabels(CurrentlyDisplayedVariantIndex != ChoiceArrows.None);
        if (CurrentlyDisplayedVariantIndex == ChoiceArrows.None)
            ShowOriginal();
        else
            ShowVariantDetail(CurrentlyDisplayedVariantIndex);
        VariantDisplayChanged?.Invoke(this, EventArgs.Empty);
    }

    private void ShowOriginal()
    {
        SetPurchaseMode(false);
        if (_selectedItem is not null)
            Details.ShowItemDetails();
        else
            (Details.Stats as BuildableStatsController<TItem>)?.ShowStatsFromCatalog(_catalogEntry);
    }

    private void ShowVariantDetail(int index)
    {
        (string name, string description) = ("", "");
        VariantCatalog.ApplyVariantPresentation(index, Controls.VariantIcon, ref name, ref description);
        Controls.VariantName.Text = name;
        Controls.VariantDescription.Text = description;
        Controls.VariantParentName.Text = VariantCatalog.GetParentLocalizedName(index) ?? "";

        StatVariant? stats = VariantCatalog.GetStats(index);
        if (_selectedItem is not null)
            Details.Stats?.ShowStatsOfVariantStats(_selectedItem, stats);
        else
            (Details.Stats as BuildableStatsController<TItem>)?.ShowStatsOfVariantStatsFromCatalog(_catalogEntry, stats, IsUnit);
        ShowPurchaseInfo(index);
    }

    private void ShowVariantLabels(bool areShown)
    {
        Controls.VariantIcon.SceneObject.IsActive = areShown;
        Controls.VariantName.SceneObject.IsActive = areShown;
        Controls.VariantDescription.SceneObject.IsActive = areShown;
    }
}

/// <summary>The variants of the building on display.</summary>
public sealed class BuildingDetailController : BuildableDetailController<IBuilding>
{
    public void CollectAllBuildingVariants() => CollectAllVariants(nameof(CollectAllBuildingVariants));

    protected override int GetLoadoutSelectedVariantIndex(string? prefabName) => Game.PlayerLoadout.GetSelectedBuildingVariantIndex(prefabName);
}

/// <summary>The variants of the unit on display.</summary>
public sealed class UnitDetailController : BuildableDetailController<IUnit>
{
    public void CollectAllUnitVariants() => CollectAllVariants(nameof(CollectAllUnitVariants));

    protected override int GetLoadoutSelectedVariantIndex(string? prefabName) => Game.PlayerLoadout.GetSelectedUnitVariantIndex(prefabName);
}

/// <summary>What a panel of variants steps with, and where it says which variant it shows.</summary>
/// <param name="VariantParentName">The name of the building or unit itself.</param>
public sealed record VariantControls(
    ChoiceArrows Arrows, Image VariantIcon, Label VariantName, Label VariantDescription, Label VariantParentName);

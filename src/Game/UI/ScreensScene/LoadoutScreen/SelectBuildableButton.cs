using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.UI.ScreensScene.LoadoutScreen.Details;

namespace Ironwake.UI.ScreensScene.LoadoutScreen;

/// <summary>Puts the building or unit on display into the loadout, or takes it out. It is hidden while it can do neither.</summary>
public abstract class SelectBuildableButton<TItem, TKey> : CanvasGroupButton
    where TItem : class, IBuildable, IComparableItem
    where TKey : BuildableKey
{
    private ItemDetailsDisplayer<TItem> _details = null!;
    private Func<string, TKey?> _findKey = null!;
    private LoadoutContext _context = null!;
    private bool _wasOwnFamilySignalled;

    public required SelectionControls Controls { get; init; }

    protected static Loadout Loadout => DataProvider.GameModel.PlayerLoadout;

    protected abstract ItemFamily Family { get; }

    /// <summary>How many items a category keeps in any case.</summary>
    protected abstract int LeastPerCategory { get; }

    protected override bool ToggleVisibility => true;

    private string? DisplayedName => _details.SelectedItem.Value?.PrefabName
        ?? (_context.DetailsManager.SelectedItemFamily == Family ? _context.DetailsManager.CatalogSelectedPrefabName : null);

    /// <param name="findKey">Finds an unlocked item by its name.</param>
    public void Initialise(
        LoadoutContext context, ItemDetailsDisplayer<TItem> details, BuildableDetailController<TItem> variants, Func<string, TKey?> findKey)
    {
        Initialise(context.SoundPlayer, Toggle);
        (_context, _details, _findKey) = (context, details, findKey);
        context.FamilyTracker.ComparingFamily.ValueChanged += OnComparingFamilyChanged;
        details.SelectedItem.ValueChanged += (_, _) => Refresh();
        variants.VariantDisplayChanged += (_, _) => Refresh();
        Refresh();
    }

    /// <summary>As a click, also while the button is hidden.</summary>
    public void ToggleSelection() => OnClicked();

    /// <summary>The loadout's own list of what is aboard in the item's category.</summary>
    protected abstract IReadOnlyList<TKey> GetAboard(TKey key);

    protected abstract void Add(TKey key);

    protected abstract void Remove(TKey key);

    private bool IsChangeAllowed(TKey key)
    {
        IReadOnlyList<TKey> aboard = GetAboard(key);
        return aboard.Contains(key) ? aboard.Count > LeastPerCategory : aboard.Count < LimitDisplayer.BuildableLimit;
    }

    private void Toggle()
    {
        if (DisplayedName is not { } name)
            return;
        if (_findKey(name) is not { } key)
        {
            Log.Error($"[{GetType().Name}] Failed to resolve {typeof(TKey).Name} for '{name}'. Selection not changed.");
            return;
        }

        if (IsChangeAllowed(key))
        {
            if (GetAboard(key).Contains(key))
                Remove(key);
            else
                Add(key);
        }

        DataProvider.SaveGame();
        _context.FamilyTracker.Pulse(Family);
    }

    private void OnComparingFamilyChanged(object? sender, EventArgs e)
    {
        if (_context.FamilyTracker.ComparingFamily.Value is { } family and not (ItemFamily.Heckles or ItemFamily.Captains))
            _wasOwnFamilySignalled = family == Family;
        Refresh();
    }

    private void Refresh()
    {
        if (DisplayedName is not { } name || _findKey(name) is not { } key)
        {
            Enabled = false;
            Controls.LackOfRoom.IsActive = false;
            return;
        }

        bool isAboard = GetAboard(key).Contains(key);
        Controls.Limit.Text = $"{GetAboard(key).Count}";
        Controls.SelectText.IsActive = !isAboard;
        Controls.DeselectText.IsActive = isAboard;
        Controls.LackOfRoom.IsActive = !isAboard && !IsChangeAllowed(key);
        Enabled = _wasOwnFamilySignalled && IsChangeAllowed(key);
    }
}

/// <summary>Takes a building aboard, or leaves it ashore. A category may be empty.</summary>
public sealed class SelectBuildingButton : SelectBuildableButton<IBuilding, BuildingKey>
{
    protected override ItemFamily Family => ItemFamily.Buildings;

    protected override int LeastPerCategory => 0;

    protected override IReadOnlyList<BuildingKey> GetAboard(BuildingKey key) => Loadout.GetBuildingKeys(key.BuildingCategory);

    protected override void Add(BuildingKey key) => Loadout.AddBuildingItem(key.BuildingCategory, key);

    protected override void Remove(BuildingKey key) => Loadout.RemoveBuildItem(key.BuildingCategory, key);
}

/// <summary>Takes a unit aboard, or leaves it ashore. A factory always has one to build.</summary>
public sealed class SelectUnitButton : SelectBuildableButton<IUnit, UnitKey>
{
    protected override ItemFamily Family => ItemFamily.Units;

    protected override int LeastPerCategory => 1;

    protected override IReadOnlyList<UnitKey> GetAboard(UnitKey key) => Loadout.GetUnitKeys(key.UnitCategory);

    protected override void Add(UnitKey key) => Loadout.AddUnitItem(key.UnitCategory, key);

    protected override void Remove(UnitKey key) => Loadout.RemoveUnitItem(key.UnitCategory, key);
}

/// <summary>Says how many items a category has room for, while buildings or units are on display.</summary>
public sealed class LimitDisplayer : SceneComponent
{
    public const int BuildableLimit = LoadoutItems<BuildingCategory, BuildingKey>.MaxSelectedPerCategory;

    public required Label AllowedLimitText { get; init; }

    public void Initialise(ComparingItemFamilyTracker familyTracker)
    {
        AllowedLimitText.Text = $"{BuildableLimit}";
        SceneObject.IsActive = false;
        familyTracker.ComparingFamily.ValueChanged += (_, _) => SceneObject.IsActive = familyTracker.ComparingFamily.Value switch
        {
            ItemFamily.Buildings or ItemFamily.Units => true,
            ItemFamily.Hulls or ItemFamily.Profile => false,
            _ => SceneObject.IsActive,
        };
    }
}

/// <summary>The parts of a button that takes a building or unit aboard.</summary>
/// <param name="SelectText">Its words while the item isn't aboard.</param>
/// <param name="DeselectText">Its words while it is.</param>
/// <param name="LackOfRoom">Says in the button's place that the category is full.</param>
/// <param name="Limit">The number of items aboard in the category on display.</param>
public sealed record SelectionControls(SceneObject SelectText, SceneObject DeselectText, SceneObject LackOfRoom, Label Limit);

/// <summary>Controls that are there only while one family is on display, and that make way for a buy button.</summary>
public sealed class SelectionUiGroup : SceneComponent
{
    public required IReadOnlyList<ItemFamily> Families { get; init; }
}

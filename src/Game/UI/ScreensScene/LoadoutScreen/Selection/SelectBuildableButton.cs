using Ironwake.Buildables;
using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Engine;
using Ironwake.UI.ScreensScene.LoadoutScreen.Details;
using Ironwake.Utils.Localisation;

namespace Ironwake.UI.ScreensScene.LoadoutScreen.Selection;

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
            Controls.Refusal.IsActive = false;
            return;
        }

        bool isAboard = GetAboard(key).Contains(key);
        Controls.Limit.Text = $"{GetAboard(key).Count}";
        Controls.SelectText.IsActive = !isAboard;
        Controls.DeselectText.IsActive = isAboard;
        Controls.RefusalText.Text = LocTableCache.ScreensSceneTable.GetString(isAboard ? "UI/Loadout/LastOneStays" : "UI/Loadout/NoRoom");
        Controls.Refusal.IsActive = !IsChangeAllowed(key);
        Enabled = _wasOwnFamilySignalled && IsChangeAllowed(key);
    }
}

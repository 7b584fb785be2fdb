using Ironwake.Cruisers;
using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Diagnostics;
using Ironwake.Engine;
using Ironwake.UI.ScreensScene.BattleHubScreen;
using Ironwake.Utils.Fetchers;
using Ironwake.Utils.Properties;

namespace Ironwake.UI.ScreensScene.LoadoutScreen;

/// <summary>Makes the hull on display the player's. It is hidden while there is nothing to select.</summary>
public sealed class SelectCruiserButton : CanvasGroupButton
{
    private SettableBroadcastingProperty<HullKey> _selectedHull = null!;
    private ItemDetailsDisplayer<ICruiser> _cruiserDetails = null!;
    private HullNameToKey _hullNameToKey = null!;
    private LoadoutContext _context = null!;

    /// <summary>Takes the button's place while the player's own hull is on display.</summary>
    public required SceneObject SelectedOverlay { get; init; }

    public required SceneObject PrivateOnlyHullWarning { get; init; }

    /// <summary>When the player selects a hull, this changes before the loadout does.</summary>
    public IBroadcastingProperty<HullKey> SelectedHull => _selectedHull;

    protected override bool ToggleVisibility => true;

    private static Loadout Loadout => DataProvider.GameModel.PlayerLoadout;

    private HullKey? DisplayedHull => _context.DetailsManager.DisplayedHullKey
        ?? (_cruiserDetails.SelectedItem.Value is { } cruiser ? _hullNameToKey.GetKey(cruiser.StageObject.Name) : null);

    /// <summary>Whether the next online battle would refuse the hull.</summary>
    public static bool IsHullPrivateOnly(HullKey hull) =>
        !ArenaSelectPanelScreenController.PrivateMatch && !StaticData.CompetitivePvPAllowedHulls.Contains(hull);

    public void Initialise(LoadoutContext context, ItemDetailsDisplayer<ICruiser> cruiserDetails, HullNameToKey hullNameToKey)
    {
        Initialise(context.SoundPlayer, SelectDisplayedHull);
        (_context, _cruiserDetails, _hullNameToKey) = (context, cruiserDetails, hullNameToKey);
        _selectedHull = new SettableBroadcastingProperty<HullKey>(Loadout.Hull);
        cruiserDetails.SelectedItem.ValueChanged += (_, _) => Refresh();
        context.ComparisonState.ValueChanged += (_, _) => Refresh();
        context.DetailsManager.DisplayedHullChanged += (_, _) => Refresh();
        Refresh();
    }

    public void SelectHull(HullKey hull)
    {
        StepTimer timer = new(
            StepTimer.Interaction, "SelectCruiserButton.SelectHull", "select_started", $"from={SelectedHull.Value.PrefabName},to={hull.PrefabName}");
        _selectedHull.Value = hull;
        if (!hull.Equals(Loadout.Hull))
        {
            Loadout.Hull = hull;
            DataProvider.SaveGame();
        }

        _context.DetailsManager.PresentHull(hull);
        timer.Record("select_completed", $"to={hull.PrefabName},{timer.Elapsed}");
        EnsureSelectedCruiserPrefabLoaded(hull).Forget("Loading the selected hull");
    }

    /// <summary>For when something else has changed the loadout. Nothing is saved.</summary>
    public void SyncWithPlayerLoadout()
    {
        _selectedHull.Value = Loadout.Hull;
        Refresh();
    }

    private void SelectDisplayedHull()
    {
        if (DisplayedHull is { } hull)
            SelectHull(hull);
    }

    private void Refresh()
    {
        HullKey? displayed = DisplayedHull;
        bool isSelected = SelectedHull.Value.Equals(displayed);
        Enabled = _context.ComparisonState.Value == ComparisonState.NotComparing && displayed is not null && !isSelected;
        SelectedOverlay.IsActive = isSelected;
        PrivateOnlyHullWarning.IsActive = IsHullPrivateOnly(displayed ?? SelectedHull.Value);
    }

    private async Task EnsureSelectedCruiserPrefabLoaded(HullKey hull)
    {
        if (PrefabFactory.TryGetCruiserPrefab(hull, out _))
            return;

        string subject = $"hull={hull.PrefabName}";
        StepTimer timer = new(StepTimer.Interaction, "SelectCruiserButton.EnsureSelectedCruiserPrefabLoaded", "cruiser_load_started", subject);
        try
        {
            Cruiser cruiser = await PrefabFactory.GetCruiserPrefabAsync(hull);
            timer.Record("cruiser_load_completed", $"{subject},{timer.Elapsed},found={cruiser.Exists()}");
        }
        catch (Exception exception)
        {
            timer.Record("cruiser_load_failed", $"{subject},error={exception.GetType().Name}");
            return;
        }

        // A player who has gone on to something else isn't called back.
        if (this.Exists() && hull.Equals(SelectedHull.Value) && hull.Equals(DisplayedHull))
            _context.DetailsManager.PresentHull(hull);
    }
}

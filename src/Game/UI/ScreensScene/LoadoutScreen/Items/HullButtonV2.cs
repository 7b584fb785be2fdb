/*
 * Shows one hull as a tile. A click presents the hull through the details manager, from its
 * template if loaded and otherwise from the catalogue. The tick box does that too, and then makes
 * the hull the selected one. Each tile listens to SelectedHull, so the mark moves from the old
 * hull to the new without either tile knowing the other.
 */
using Ironwake.Buildables;
using Ironwake.Cruisers;
using Ironwake.Data;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Diagnostics;
using Ironwake.UI.ScreensScene.LoadoutScreen.Selection;
using Ironwake.Utils.Fetchers;

namespace Ironwake.UI.ScreensScene.LoadoutScreen.Items;

/// <summary>The tile of a hull.</summary>
public sealed class HullButtonV2 : ItemButton
{
    public required HullKey HullKey { get; init; }

    public required SelectCruiserButton SelectCruiserButton { get; init; }

    /// <summary>A hull's template is there as soon as anybody has loaded it.</summary>
    public override IComparableItem? Item => PrefabFactory.TryGetCruiserPrefab(HullKey, out Cruiser? cruiser) ? cruiser : null;

    public override PrefabKey ItemKey => HullKey;

    /// <summary>
    /// Follows the selection button's current hull, not the loadout itself.
    /// </summary>
    public override bool IsInLoadout => HullKey.Equals(SelectCruiserButton.SelectedHull.Value);

    protected override ItemFamily Family => ItemFamily.Hulls;

    public override void Initialise(LoadoutContext context, ItemsPanel itemsPanel)
    {
        ShowItem(DisplayCatalogProvider.GetHullLocalizedName(HullKey), DisplayCatalogProvider.GetHull(HullKey.PrefabPath)?.Sprite);
        base.Initialise(context, itemsPanel);
        // Runs for each hull tile on a change, which is how the one chosen before loses its mark.
        SelectCruiserButton.SelectedHull.ValueChanged += (_, _) => RefreshEquippedState();
    }

    public override void ShowDetails()
    {
        // PresentHull makes the same template test, so hasPrefab tells which of its two branches
        // will be taken.
        Note("ShowHullDetails", "present_hull", $",hasPrefab={Item is not null}");
        Context.DetailsManager.PresentHull(HullKey, this);
    }

    protected override void OnClicked()
    {
        Note(nameof(OnClicked), "hull_clicked", $",hasPrefab={Item is not null}");
        base.OnClicked();
    }

    /// <summary>
    /// Doesn't call the base method, so the hull is presented again even if it is already on
    /// display. Ticking never takes a hull out; it only replaces the selected one.
    /// </summary>
    protected override void OnSelectionButtonClicked()
    {
        Note(nameof(OnSelectionButtonClicked), "select_button_clicked");
        OnClicked();
        SelectCruiserButton.SelectHull(HullKey);
        ItemsPanel.RegisterSelection(this);
        ItemsPanel.ScrollToButton(this);
    }

    private void Note(string operation, string message, string more = "") =>
        StepTimer.Note(StepTimer.Interaction, $"{nameof(HullButtonV2)}.{operation}", message, $"hull={HullKey.PrefabName}{more}");
}

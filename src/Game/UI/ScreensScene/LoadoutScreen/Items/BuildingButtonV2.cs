/*
 * Shows one building as a tile and passes clicks on to the details manager. Until
 * SetBuildingPrefab gives it a template, it is described from its entry in the display catalogue.
 * Its key decides the name, the picture, whether it is in the loadout and which variant icon it
 * bears.
 */
using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.UI.ScreensScene.LoadoutScreen.Selection;

namespace Ironwake.UI.ScreensScene.LoadoutScreen.Items;

/// <summary>The tile of a building.</summary>
public sealed class BuildingButtonV2 : ItemButton
{
    /// <summary>
    /// Null until SetBuildingPrefab is called; ShowDetails and Item both depend on it.
    /// </summary>
    private IBuilding? _building;

    public required BuildingKey BuildingKey { get; init; }

    public required SelectBuildingButton SelectBuildingButton { get; init; }

    public override IComparableItem? Item => _building;

    public override PrefabKey ItemKey => BuildingKey;

    public override bool IsInLoadout => Loadout.IsBuildingInList(BuildingKey.BuildingCategory, BuildingKey);

    protected override ItemFamily Family => ItemFamily.Buildings;

    /// <summary>
    /// Looked up on each read, and null if the catalogue has no entry for the key.
    /// </summary>
    private BuildableDisplayEntry? Entry => DisplayCatalogProvider.GetBuildingEntry(BuildingKey);

    public override void Initialise(LoadoutContext context, ItemsPanel itemsPanel)
    {
        ShowItem(DisplayCatalogProvider.GetBuildingLocalizedName(BuildingKey), Entry?.Sprite);
        base.Initialise(context, itemsPanel);
    }

    /// <summary>From now on the building is shown from its template, and can be compared.</summary>
    public void SetBuildingPrefab(IBuildableWrapper<IBuilding> prefab) => _building = prefab.Buildable;

    /// <summary>
    /// With neither a template nor an entry, nothing changes on the panels.
    /// </summary>
    public override void ShowDetails()
    {
        if (_building is not null)
            Context.DetailsManager.ShowDetails(_building, this);
        else if (Entry is { } entry)
            Context.DetailsManager.ShowBuildingFromCatalog(entry, this);
    }

    /// <summary>
    /// Also runs inside the base Initialise, so the variant icon is right from the start.
    /// </summary>
    public override void RefreshEquippedState()
    {
        base.RefreshEquippedState();
        ShowVariant(Loadout.GetSelectedBuildingVariantIndex(BuildingKey.PrefabName));
    }

    protected override void OnSelectionButtonClicked()
    {
        // Puts the building on display first, unless it is already, because ToggleSelection isn't
        // told which building is meant.
        base.OnSelectionButtonClicked();
        SelectBuildingButton.ToggleSelection();
    }
}

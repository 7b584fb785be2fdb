using Ironwake.Buildables;
using Ironwake.Buildables.Units;
using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.UI.ScreensScene.LoadoutScreen.Selection;

namespace Ironwake.UI.ScreensScene.LoadoutScreen.Items;

/// <summary>The tile of a ship or an aircraft.</summary>
public sealed class UnitButtonV2 : ItemButton
{
    private IUnit? _unit;

    public required UnitKey UnitKey { get; init; }

    public required SelectUnitButton SelectUnitButton { get; init; }

    public override IComparableItem? Item => _unit;

    public override PrefabKey ItemKey => UnitKey;

    public override bool IsInLoadout => Loadout.IsUnitInList(UnitKey.UnitCategory, UnitKey);

    protected override ItemFamily Family => ItemFamily.Units;

    private BuildableDisplayEntry? Entry => DisplayCatalogProvider.GetUnitEntry(UnitKey);

    public override void Initialise(LoadoutContext context, ItemsPanel itemsPanel)
    {
        ShowItem(DisplayCatalogProvider.GetUnitLocalizedName(UnitKey), Entry?.Sprite);
        base.Initialise(context, itemsPanel);
    }

    /// <summary>From now on the unit is shown from its template, and can be compared.</summary>
    public void SetUnitPrefab(IBuildableWrapper<IUnit> prefab) => _unit = prefab.Buildable;

    public override void ShowDetails()
    {
        if (_unit is not null)
            Context.DetailsManager.ShowDetails(_unit, this);
        else if (Entry is { } entry)
            Context.DetailsManager.ShowUnitFromCatalog(entry, this);
    }

    public override void RefreshEquippedState()
    {
        base.RefreshEquippedState();
        ShowVariant(Loadout.GetSelectedUnitVariantIndex(UnitKey.PrefabName));
    }

    protected override void OnSelectionButtonClicked()
    {
        base.OnSelectionButtonClicked();
        SelectUnitButton.ToggleSelection();
    }
}

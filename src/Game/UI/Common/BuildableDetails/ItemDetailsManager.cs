using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.Buildables.Variants;
using Ironwake.Cruisers;
using Ironwake.Data;
using Ironwake.Gauntlet;
using Ironwake.UI.BattleScene.Informator;
using Ironwake.Utils.Factories;
using Ironwake.Utils.Properties;

namespace Ironwake.UI.Common.BuildableDetails;

/// <summary>Decides what the battle's informator shows. The loadout has a manager of its own.</summary>
public sealed class ItemDetailsManager
{
    private readonly InformatorPanelController _informatorPanel;
    private readonly SettableBroadcastingProperty<ITarget?> _selectedItem = new(null);

    public ItemDetailsManager(InformatorPanelController informatorPanel)
    {
        _informatorPanel = informatorPanel;
        SelectedItem = new BroadcastingProperty<ITarget?>(_selectedItem);
    }

    /// <summary>What is shown, also if only because the pointer rests on its button.</summary>
    public IBroadcastingProperty<ITarget?> SelectedItem { get; }

    /// <summary>Knows the variants of templates, where those are cards.</summary>
    public IVariantChooser? CardVariants { get; set; }

    public void ShowDetails(IBuilding building) => Show(
        _informatorPanel.BuildingDetails,
        building,
        building.IsInScene ? building.VariantIndex : CardVariants?.ChooseBuildingVariant(building.PrefabName) ?? PlayerVariants.IndexOf(building));

    public void ShowDetails(IUnit unit) => Show(
        _informatorPanel.UnitDetails,
        unit,
        unit.IsInScene ? unit.VariantIndex : CardVariants?.ChooseUnitVariant(unit.PrefabName, null) ?? PlayerVariants.IndexOf(unit));

    public void ShowDetails(ICruiser cruiser) => Show(_informatorPanel.CruiserDetails, cruiser, variantIndex: -1);

    public void HideDetails()
    {
        _informatorPanel.Hide();
        _selectedItem.Value = null;
    }

    private void Show<TItem>(ItemDetails<TItem> details, TItem item, int variantIndex) where TItem : class, ITarget, IComparableItem
    {
        _informatorPanel.BuildingDetails.Hide();
        _informatorPanel.UnitDetails.Hide();
        _informatorPanel.CruiserDetails.Hide();
        _informatorPanel.Show(item);

        if (VariantCatalog.TryGetStats(variantIndex, out StatVariant? stats))
        {
            // What stands in the battle has its variant's figures already, but for those of its weapons.
            StatVariant changes = item.IsInScene
                ? new StatVariant { DamagePerSMultiplier = stats.DamagePerSMultiplier, AirDamagePerSMultiplier = stats.AirDamagePerSMultiplier }
                : stats;
            if (!FactoryProvider.Rules.VariantsChangeSpeed)
                changes = changes with { UnitVelocityMultiplier = 1 };
            details.ShowItemDetailsWithVariantStats(item, changes, variantIndex);
            details.VariantDetails?.VariantName?.Text =
                GauntletVariantDisplay.FormatItemName(ItemTexts.ResolveItemDisplayName(item), variantIndex);
        }
        else
        {
            details.ShowItemDetails(item);
        }

        _selectedItem.Value = item;
    }
}

using Ironwake.Buildables;
using Ironwake.Buildables.Variants;
using Ironwake.Data;
using Ironwake.Data.Models.Gauntlet;
using Ironwake.Engine;
using Ironwake.UI.Common.BuildableDetails;
using Ironwake.Utils.Fetchers;

namespace Ironwake.UI.GauntletInterstitial;

/// <summary>Describes one card at a time. Of two that are asked for, the later one stays.</summary>
public sealed class GauntletCardInformator(BuildingDetailsController buildingDetails, UnitDetailsController unitDetails)
{
    private int _generation;

    public void Show(GauntletDeckCard card)
    {
        Hide();
        Task shown = card.IsBuilding
            ? ShowAsync(buildingDetails, PrefabFactory.GetBuildingWrapperPrefabAsync(card.Key), card)
            : ShowAsync(unitDetails, PrefabFactory.GetUnitWrapperPrefabAsync(card.Key), card);
        shown.Forget($"Describing {card.PrefabName}");
    }

    public void Hide()
    {
        _generation++;
        buildingDetails.Hide();
        unitDetails.Hide();
    }

    private async Task ShowAsync<TItem>(ItemDetails<TItem> panel, Task<IBuildableWrapper<TItem>> load, GauntletDeckCard card)
        where TItem : class, IBuildable, IComparableItem
    {
        int generation = _generation;
        TItem item = (await load).Buildable;
        if (generation != _generation || !panel.Exists())
            return;

        if (card.TryGetVariantIndex(out int variantIndex) && VariantCatalog.TryGetStats(variantIndex, out StatVariant? stats))
            panel.ShowItemDetailsWithVariantStats(item, stats, variantIndex);
        else
            panel.ShowItemDetails(item);
    }
}

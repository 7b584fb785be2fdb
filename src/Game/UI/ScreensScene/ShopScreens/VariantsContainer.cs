using Ironwake.Buildables.Variants;
using Ironwake.Data;
using Ironwake.Data.Economy;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.UI.Common.BuildableDetails.Stats;
using Ironwake.Utils.Fetchers;

namespace Ironwake.UI.ScreensScene.ShopScreens;

/// <summary>Sells variants, with the figures that each gives its building or unit.</summary>
public sealed class VariantsContainer() : ShopContainer<VariantItemController>(ShopItemKind.Variant, "VariantsShopHelp")
{
    public required Image ParentImage { get; init; }

    public required Label ParentName { get; init; }

    public required Image VariantIcon { get; init; }

    public required Label VariantName { get; init; }

    public required Label VariantDescription { get; init; }

    public required BuildingStatsController BuildingStats { get; init; }

    public required UnitStatsController UnitStats { get; init; }

    protected override bool HasPicture(int index) => VariantCatalog.GetSprite(index) is not null;

    protected override void ShowDetails(VariantItemController tile)
    {
        ParentImage.Sprite = tile.ParentImage.Sprite;
        ParentName.Text = VariantCatalog.GetParentLocalizedName(tile.Index) ?? "";
        VariantIcon.Sprite = tile.VariantImage.Sprite;
        VariantName.Text = Common(tile.Data.VariantNameStringKeyBase);
        VariantDescription.Text = Common(tile.Data.VariantDescriptionStringKeyBase);
        ShowVariantStats(tile.Index).Forget("Showing a variant's figures");
    }

    protected override string NameInMessage(VariantItemController tile) => Common(tile.Data.VariantNameStringKeyBase);

    private async Task ShowVariantStats(int index)
    {
        if (!VariantCatalog.TryGetStats(index, out StatVariant? changes) || !VariantCatalog.TryGetParent(index, out ParentBuildable parent))
            return;

        if (VariantCatalog.TryGetParentUnitKey(parent, out UnitKey? unit))
            Show(UnitStats, (await PrefabFactory.GetUnitWrapperPrefabAsync(unit)).Buildable, isUnit: true);
        else if (VariantCatalog.TryGetParentBuildingKey(parent, out BuildingKey? building))
            Show(BuildingStats, (await PrefabFactory.GetBuildingWrapperPrefabAsync(building)).Buildable, isUnit: false);

        void Show<TItem>(StatsController<TItem> stats, TItem item, bool isUnit) where TItem : class
        {
            if (!this.Exists() || CurrentItem?.Index != index)
                return;

            UnitStats.SceneObject.IsActive = isUnit;
            BuildingStats.SceneObject.IsActive = !isUnit;
            stats.ShowStatsOfVariantStats(item, changes, isUnit);
        }
    }
}

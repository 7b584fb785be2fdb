using Ironwake.Buildables.Units;
using Ironwake.Buildables.Variants;
using Ironwake.Data;
using Ironwake.Data.Economy;
using Ironwake.Data.Models;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.UI.Common.BuildableDetails;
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
            stats.ShowStatsOfVariantStats(item, changes);
        }
    }
}

/// <summary>Puts the variants of what the player has unlocked in the order in which the shop shows them.</summary>
public static class VariantSorter
{
    private const int UnlistedPriority = 999;

    /// <summary>The order of one parent's variants, lowest first.</summary>
    private static readonly Dictionary<string, int> VariantSortPriority = new()
    {
        [VariantTypes.QuickBuild] = 0,
        [VariantTypes.Sniper] = 10,
        [VariantTypes.Damaging] = 20,
        [VariantTypes.Striker] = 20,
        [VariantTypes.Power] = 20,
        [VariantTypes.DoubleShot] = 21,
        [VariantTypes.LongRange] = 22,
        [VariantTypes.RapidFire] = 23,
        [VariantTypes.Robust] = 24,
        [VariantTypes.Hardened] = 30,
        [VariantTypes.Refined] = 31,
        [VariantTypes.TripleShot] = 32,
        [VariantTypes.Ultra] = 40,
    };

    /// <summary>Those of buildings, then of aircraft, then of ships.</summary>
    public static List<int> GetOrganisedVariants()
    {
        GameModel game = DataProvider.GameModel;
        ILookup<string, VariantData> byParent = StaticData.Variants
            .Where(variant => variant is { IsSpare: false, Parent: not null })
            .ToLookup(variant => $"{variant.Parent}", StringComparer.OrdinalIgnoreCase);

        return
        [
            .. SortAndOrderVariants(byParent, game.UnlockedBuildings, StaticPrefabKeys.Buildings.AllKeys),
            .. OfUnits(UnitCategory.Aircraft),
            .. OfUnits(UnitCategory.Naval),
        ];

        IEnumerable<int> OfUnits(UnitCategory category) =>
            SortAndOrderVariants(byParent, game.UnlockedUnits.Where(key => key.UnitCategory == category), StaticPrefabKeys.Units.AllKeys);
    }

    private static IEnumerable<int> SortAndOrderVariants(
        ILookup<string, VariantData> byParent, IEnumerable<PrefabKey> unlocked, IEnumerable<PrefabKey> orderedKeys) => orderedKeys
        .Select(key => key.PrefabName)
        .Intersect(unlocked.Select(key => key.PrefabName), StringComparer.OrdinalIgnoreCase)
        .SelectMany(parent => byParent[parent]
            .OrderBy(variant => VariantSortPriority.GetValueOrDefault(variant.VariantNameStringKeyBase, UnlistedPriority)))
        .Select(variant => variant.Index);
}

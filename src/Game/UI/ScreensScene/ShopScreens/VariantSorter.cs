using Ironwake.Buildables.Units;
using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;

namespace Ironwake.UI.ScreensScene.ShopScreens;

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

using Ironwake.Data.Models.Gauntlet;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Utils;
using static Ironwake.Data.Static.StaticPrefabKeys;

namespace Ironwake.Gauntlet;

/// <summary>What the shop between two rounds sells.</summary>
public static class GauntletShopSystem
{
    private static readonly HullKey[] SmallHulls = [Hulls.Raptor, Hulls.Rockjaw, Hulls.Dozizired];
    private static readonly HullKey[] MidHulls = [Hulls.Longbow, Hulls.Hammerhead, Hulls.Eagle, Hulls.Trident];

    private static readonly HullKey[] MegaHulls =
        [Hulls.TekGnosis, Hulls.AlphaSpace, Hulls.EndlessWall, Hulls.FortressPrime, Hulls.EvenNewerSouthWales, Hulls.Megalodon];

    /// <summary>The hulls and then the cards, each from the cheapest. No hull, building or unit comes twice.</summary>
    public static IReadOnlyList<GauntletShopOffer> RollOffers(GauntletRunModel run, SeededRandom random)
    {
        HashSet<string> usedHulls = [];
        HashSet<string> usedCards = [];
        return
        [
            .. Roll(GauntletConstants.ShopHullCount, () => RollHullOffer(run, random, usedHulls)),
            .. Roll(GauntletConstants.ShopBuildableCount, () => RollCardOffer(run, random, usedCards)),
        ];
    }

    public static IReadOnlyList<HullKey> BandForGrade(GauntletGrade grade) => grade switch
    {
        GauntletGrade.Common => SmallHulls,
        GauntletGrade.Rare or GauntletGrade.Epic => MidHulls,
        GauntletGrade.Legendary => MegaHulls,
        _ => throw new ArgumentOutOfRangeException(nameof(grade), grade, null),
    };

    /// <summary>The plain hull, and then each of its body kits.</summary>
    public static IReadOnlyList<int> GetHullLooks(HullKey hull) =>
    [
        GauntletConstants.NoBodykitIndex,
        .. LoadoutCatalogLookup.BodykitIndexToHullType.Where(bodykit => bodykit.Value == Hulls.GetHullType(hull)).Select(bodykit => bodykit.Key),
    ];

    private static IEnumerable<GauntletShopOffer> Roll(int count, Func<GauntletShopOffer> rollOne) =>
        Enumerable.Range(0, count).Select(_ => rollOne()).OrderBy(offer => offer.SortCost);

    private static GauntletShopOffer RollHullOffer(GauntletRunModel run, SeededRandom random, HashSet<string> usedHulls)
    {
        // Every band has more hulls than one visit offers.
        IReadOnlyList<HullKey> band = BandForGrade(GauntletRarityRoller.RollGrade(run.Round, random));
        HullKey hull = random.Pick([.. band.Where(key => !usedHulls.Contains(key.PrefabName))]);
        usedHulls.Add(hull.PrefabName);

        int coins = GauntletEconomy.GetHullCoinCost(hull);
        return GauntletShopOffer.CreateHull(hull, random.Pick(GetHullLooks(hull)), coins, coins * GauntletConstants.HullCoinToCreditSortMultiplier);
    }

    private static GauntletShopOffer RollCardOffer(GauntletRunModel run, SeededRandom random, HashSet<string> usedCards)
    {
        GauntletDeckCard card = GauntletLootBoxSystem.RollUniqueRevealedCard(run.Round, random, usedCards);
        int price = GauntletEconomy.GetBuyPrice(card);
        return GauntletShopOffer.CreateCard(card, price, sortCost: price);
    }
}

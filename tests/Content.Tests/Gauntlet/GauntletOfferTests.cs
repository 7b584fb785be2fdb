using Ironwake.Data.Models.Gauntlet;
using Ironwake.Gauntlet;

namespace Ironwake.Content.Tests.Gauntlet;

public sealed class GauntletOfferTests : ContentFixture
{
    [Theory]
    [InlineData(2)]
    [InlineData(17)]
    [InlineData(45)]
    public void ASeedGivesTheSameRunAndTheSameOffers(int round)
    {
        Assert.Equal(Describe(seed: int.MaxValue), Describe(seed: int.MaxValue));
        Assert.NotEqual(Describe(seed: int.MaxValue), Describe(seed: 5));

        List<object?> Describe(int seed)
        {
            GauntletRunModel run = GauntletRunSeeder.CreateRunAtRound(exoIndex: 0, round, seed);
            Assert.Equal((round, 35 * round + 50, round - 1), (run.Round, run.Credits, run.Perks.Count));
            Assert.True(run.Deck.Count >= 6 + round);
            return
            [
                .. run.Deck, .. run.Perks, GauntletBossRegistry.GetBossHullKey(run),
                .. GauntletLootBoxSystem.RollPreBossOffers(run, GauntletSeeds.PreBossLoot(run)),
                .. GauntletShopSystem.RollOffers(run, GauntletSeeds.ShopOffers(run)).Select(offer => (offer.Card, offer.Hull, offer.BodykitIndex)),
            ];
        }
    }

    [Fact]
    public void TheShopSellsTwoHullsAndFiveCardsThatAllExistAndDiffer()
    {
        GauntletRunModel run = GauntletRunModel.StartNewRun(exoIndex: 0, seed: 1);
        for (run.Round = 1; run.Round < 200; run.Round++)
        {
            IReadOnlyList<GauntletShopOffer> offers = GauntletShopSystem.RollOffers(run, GauntletSeeds.ShopOffers(run));
            GauntletDeckCard[] cards = [.. offers.Skip(2).Select(offer => offer.Card!)];
            Assert.Equal(2, offers.Take(2).Select(offer => offer.Hull!.PrefabName).Distinct().Count());
            Assert.Equal(5, cards.DistinctBy(card => card.BaseItemId).Count());
            Assert.Equal(cards.OrderBy(GauntletEconomy.GetBuyPrice), cards);
            Assert.All(cards, card => Assert.NotNull(GauntletEconomy.GetCardCatalogEntry(card)));
            Assert.All(cards, card => Assert.Equal(Math.Max(1, GauntletEconomy.GetBuyPrice(card) / 20), GauntletEconomy.GetDiscardPrice(card)));
            Assert.All(cards, card => Assert.Equal(card.Variant != GauntletVariantType.None, card.TryGetVariantIndex(out _)));
        }
    }

    [Fact]
    public void APromisedShieldComesOnceAndLateDropsAreBetter()
    {
        GauntletRunModel run = GauntletRunModel.StartNewRun(exoIndex: 0, seed: 1);
        run.Round = 30;
        GauntletDropSystem drops = new(run);
        drops.EnsureShieldBeforeBoss();
        Assert.Equal("ShieldGenerator", drops.RollSingleDrop().PrefabName);
        Assert.False(drops.ShieldGuaranteed);
        Assert.All(drops.RollDropCluster(isFreightAircraft: true), card =>
            Assert.True(GauntletVariantRules.GetGrade(card.Variant) is GauntletGrade.Legendary or GauntletGrade.Common));
    }
}

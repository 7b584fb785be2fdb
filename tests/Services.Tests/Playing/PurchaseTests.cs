using Ironwake.Data;
using Ironwake.Data.Economy;
using Ironwake.Data.Static;
using Ironwake.Online;
using Ironwake.Utils.Orbis;
using NSubstitute;

namespace Ironwake.Services.Tests.Playing;

public sealed class PurchaseTests : OnlineGameFixture
{
    private IEnumerable<string> Inventory => Finish(EconomyManager.GetEconomyInventories()).Select(item => item.ItemId);

    [Fact]
    public void ASignedInPlayerBuysEveryKindOnTheServerToo()
    {
        Start("a");
        (Game.Coins, Game.Credits) = (560 + 15 + 480, 350);
        Assert.True(Finish(DataProvider.PurchaseCaptainV2(50)) && Finish(DataProvider.PurchaseHeckleV2(279))
            && Finish(DataProvider.PurchaseBodykitV2(1)) && Finish(DataProvider.PurchaseVariant(0)));
        Assert.True(Finish(DataProvider.PurchaseCaptain(50)));
        Assert.Equal(ErrorCodes.Unprocessable, Finish(DataProvider.Purchase(ShopItemKind.Captain, 1)).FailureReason);

        Assert.Equal(["BODYKIT001", "CAPTAINEXO050", "HECKLE279", "VARIANT000"], Inventory);
        Assert.Empty(Warnings);
        Start("a", isOnline: false);
        Assert.Equal((0, 0, false), (Game.Coins, Game.Credits, DataProvider.HasOfflineTransactions));
        Assert.Equal([0, 50], Game.PurchasedExos);
    }

    [Fact]
    public void TwoPurchasesAtOnceCannotOverdraw()
    {
        Start("a");
        bool[] results = Finish(Task.WhenAll(DataProvider.PurchaseCaptain(1), DataProvider.PurchaseCaptain(2), DataProvider.PurchaseCaptain(1)));
        Assert.Equal([true, false, true], results);
        Assert.Equal(0, Game.Coins);
        Assert.Equal(["CAPTAINEXO001"], Inventory);
    }

    [Fact]
    public void WhatTheServerHasSoldBeforeIsNotPaidAgain()
    {
        Start("a");
        Finish(Services.Economy.SetBalance("COIN", 50));
        Finish(Services.Economy.Buy("BUY_CAPTAINEXO001"));
        Assert.True(Finish(DataProvider.PurchaseCaptain(1)));
        Assert.Equal((50, true), (Game.Coins, Game.PurchasedExos.Contains(1)));
    }

    /// <summary>Only the error's code grants an item for nothing, whatever words come with it.</summary>
    [Fact]
    public void ARefusalThatSpeaksOfOwnedThingsGivesNothingAway()
    {
        Start("a");
        OnlineServices.Current = Substitute.For<IOnlineServices>();
        Services.State.Returns(ServicesState.Initialised);
        Services.SignIn.IsSignedIn.Returns(true);
        Services.Economy.Purchases.Returns([new VirtualPurchase("one", [new("COIN", 50)], [new("CAPTAINEXO001", 1)])]);
        Services.Economy.Buy("one").Returns(_ => Task.FromException<PurchaseResult>(new EconomyException(422, "Your account is already owned by a maximum amount of debt.")));
        Assert.True(Finish(DataProvider.PurchaseCaptain(1)));
        Assert.Equal((0, true), (Game.Coins, DataProvider.HasOfflineTransactions));
    }

    [Fact]
    public void PurchasesWithoutTheServerAreKeptUntilItAnswersAndReplayedOnce()
    {
        Start("a");
        Game.Coins = 60;
        Finish(DataProvider.RefreshEconomyConfiguration());
        Server.Stop();
        Assert.True(Finish(DataProvider.PurchaseCaptain(2)) && DataProvider.PurchaseOffline(ShopItemKind.Heckle, 279).IsOwned);
        Finish(DataProvider.ProcessOfflineTransactions());

        // Without definitions nothing can be replayed, and nothing is dropped.
        Start("a", isOnline: false);
        Finish(DataProvider.ProcessOfflineTransactions());
        Assert.True(DataProvider.HasOfflineTransactions);

        Server.Restart();
        for (int start = 0; start < 2; start++)
        {
            Start("a");
            Assert.Equal(start == 0, DataProvider.HasOfflineTransactions);
            Finish(DataProvider.RefreshEconomyConfiguration());
            Finish(DataProvider.ProcessOfflineTransactionsWithTimeout());
            Assert.Equal(["CAPTAINEXO002", "HECKLE279"], Inventory);
            Assert.Contains(new Balance("COIN", 5), Finish(EconomyManager.GetEconomyBalances()));
            Assert.Equal((5, 0), (Game.Coins, Game.CoinsChange));
        }
    }

    [Fact]
    public void TheServersPricesCanReplaceTheCatalogues()
    {
        Start("a");
        DataProvider.VirtualPurchaseDefinitions =
        [
            new("seven", [new("COIN", 500), new("CREDIT", 20)], [new("CAPTAINEXO007", 1)]),
            new("taunt", [new("COIN", 9)], []),
        ];
        DataProvider.VirtualShopConfig = new([new("captains", true, []), new("taunts", true, [new("taunt")])]);
        Finish(DataProvider.SyncItemsCost());
        Finish(DataProvider.SyncHecklesCost());
        Assert.Equal((500, 9), (StaticData.Captains[7].Cost, StaticData.Heckles[3].Cost));

        DataProvider.EcoConfig = new([new("", true, []), new("", true, []), new("", true, [new("8", "")]), new("", true, [new("", "6"), new("", "x")])]);
        Finish(DataProvider.SyncItemsCostV2());
        Assert.Equal((8, 6, 0), (StaticData.Bodykits[0].Cost, StaticData.Variants[0].VariantCredits, StaticData.Variants[1].VariantCredits));
    }

    [Theory]
    [InlineData(30, 2)]
    [InlineData(61, 1)]
    public void TooManyRequestsAreTriedOnceMoreIfTheWaitIsShort(int wait, int numOfCalls)
    {
        TakeMainThread();
        OnlineServices.Current = Substitute.For<IOnlineServices>();
        Services.Economy.Balances().Returns(_ => Task.FromException<List<Balance>>(new EconomyException(429, "") { RetryAfterSeconds = wait }));
        Finish(EconomyManager.RefreshCurrencyBalances());
        Services.Economy.Received(numOfCalls).Balances();
    }

    [Theory]
    [InlineData(10, "[10, 20) seconds")]
    [InlineData(37.2, "[30, 40) seconds")]
    [InlineData(-60, "N/A")]
    public void AWaitIsToldInTensOfSeconds(double seconds, string expected) =>
        Assert.Equal(expected, EconomyRetry.GetElapsedTimeRange(Host.TimeProvider.GetUtcNow().AddSeconds(-seconds)));
}

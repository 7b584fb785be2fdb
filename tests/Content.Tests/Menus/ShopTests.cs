using Ironwake.Buildables.Variants;
using Ironwake.Data;
using Ironwake.Data.Economy;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Input;
using Ironwake.Engine.Interface;
using Ironwake.Online;
using Ironwake.UI.ScreensScene.ProfileScreen;
using Ironwake.UI.ScreensScene.ShopScreens;
using NSubstitute;

namespace Ironwake.Content.Tests.Menus;

public sealed class ShopTests : MenusFixture
{
    private const int Funds = 100_000;
    private const int TridentKit = 12;
    private const int LongbowKit = 4;

    public static TheoryData<string> Kinds => ["Captain", "Heckle", "Bodykit", "Variant"];

    private static ShopPanelScreenController Shop => Menus.ShopPanelScreen;

    [Fact]
    public void EveryDeviceWorksOutTheSameOffers()
    {
        DateTime morning = new(2025, 1, 1, 11, 59, 0);
        int[] heckles = [71, 169, 101, 219, 137, 159, 173, 97, 3, 14, 111, 128, 193, 94, 98];

        Assert.Equal(
            [25, 13, 43, 4, 15, 32, 26, 21, 45, 40, 41, 18, 34, 24, 12], ShopStockRotations.GenerateDailyExoStockList(15, 51, morning.AddHours(12)));
        Assert.Equal([1, 2, 3], ShopStockRotations.GenerateDailyExoStockList(15, 4, new DateTime(1999, 1, 1)).Order());
        Assert.Equal(heckles, ShopStockRotations.GenerateHalfDayHeckleRotationList(15, 280, morning, owned: []));
        Assert.Equal([.. heckles, 240, 26], ShopStockRotations.GenerateHalfDayHeckleRotationList(15, 280, morning, owned: [71, 3, 240]));
        Assert.NotEqual(heckles, ShopStockRotations.GenerateHalfDayHeckleRotationList(15, 280, morning.AddMinutes(1), owned: []));
    }

    [Fact]
    public void VariantsOfWhatIsUnlockedComeAsBuildingsAircraftAndShips()
    {
        Assert.DoesNotContain(Offered(), variant => variant.Parent == ParentBuildable.Mortar);

        StaticData.BuildingKeys.ToList().ForEach(Game.AddUnlockedBuilding);
        StaticData.UnitKeys.ToList().ForEach(Game.AddUnlockedUnit);
        List<VariantData> offered = Offered();

        Assert.Equal(StaticData.Variants.Where(variant => !variant.IsSpare), offered.OrderBy(variant => variant.Index));
        Assert.Equal(
            [ParentBuildable.Mortar, ParentBuildable.Bomber, ParentBuildable.AttackBoat],
            offered.Select(variant => variant.Parent!.Value).Intersect([ParentBuildable.AttackBoat, ParentBuildable.Bomber, ParentBuildable.Mortar]));
        Assert.Equal(
            [VariantTypes.QuickBuild, VariantTypes.Ultra, VariantTypes.Overclocked],
            offered.Where(variant => variant.Parent == ParentBuildable.Artillery).Select(variant => variant.VariantNameStringKeyBase)
                .Intersect([VariantTypes.Overclocked, VariantTypes.Ultra, VariantTypes.QuickBuild]));

        static List<VariantData> Offered() => [.. VariantSorter.GetOrganisedVariants().Select(index => StaticData.Variants[index])];
    }

    [Theory]
    [MemberData(nameof(Kinds))]
    public void WithoutServicesAnItemCostsItsPriceAtOnceAndNotACoinLess(string name)
    {
        ShopItemKind kind = KindOf(name);
        OpenShop();
        int index = Choose(kind);

        Game.Coins = Game.Credits = kind.GetPrice(index) - 1;
        Player.Click("BuyButton");
        Assert.True(Player.Sees(kind.Currency == ShopCurrency.Coins ? "Not enough coins" : "Not enough credits"));
        Assert.DoesNotContain(index, kind.GetOwned(Game));
        Player.Click("OkButton");

        Game.Coins = Game.Credits = kind.GetPrice(index);
        Player.Click("BuyButton");
        Assert.Contains(index, kind.GetOwned(Game));
        Player.WaitFor("OwnFeedback");
        Assert.False(Player.Shows("BuyButton"));

        CutPower();
        Assert.Equal(0, kind.Currency.GetBalance(Game));
        Assert.Equal(kind.GetPrice(index), Game.Coins + Game.Credits);
        Assert.Contains(index, kind.GetOwned(Game));
        Assert.Equal([index], kind.GetOutstanding(Game));
    }

    [Fact]
    public void TheFirstItemIsOnSaleBesideTheHelp()
    {
        OpenShop();
        CaptainItemController first = Shop.CaptainsContainer.CurrentItem!;
        Assert.True(Player.Sees($"{first.Data.Cost}"));

        Player.Click("BuyButton");
        Assert.Contains(first.Index, Game.PurchasedExos);
    }

    [Theory]
    [MemberData(nameof(Kinds))]
    public void WhateverIsClickedDuringAWaitTheTappedItemIsPaidForOnce(string name)
    {
        ShopItemKind kind = KindOf(name);
        FakeServer server = new();
        OpenShop();
        int index = Choose(kind);
        int[] ownedBefore = [.. kind.GetOwned(Game)];
        SceneObject buy = Player.FindControl("BuyButton")!;
        TaskCompletionSource<bool> probe = new();
        server.Services.Probe(default).ReturnsForAnyArgs(probe.Task);

        Player.Click("BuyButton");
        Assert.Empty(Player.FindControls());

        // As if the panel that covers the screen weren't there.
        PointerRouter.Click(buy);
        PointerRouter.Click(Tiles().First(tile => tile.Index != index).SceneObject);
        probe.SetResult(true);
        Player.WaitFor("OkButton");

        Assert.Equal([index], kind.GetOwned(Game).Except(ownedBefore));
        Assert.Equal(Funds - kind.GetPrice(index), kind.Currency.GetBalance(Game));
        Assert.True(Tiles().Single(tile => tile.Index == index).OwnedItemMark.IsActive);
    }

    [Fact]
    public void TwoPurchasesThatOverlapDontOverdraw()
    {
        FakeServer server = new();
        OpenShop();
        ShopItemKind kind = ShopItemKind.Variant;
        int index = Choose(kind);
        Game.Credits = Tiles().Max(tile => kind.GetPrice(tile.Index));
        long before = Game.Credits;
        TaskCompletionSource<bool> probe = new();
        server.Services.Probe(default).ReturnsForAnyArgs(probe.Task);

        Player.Click("BuyButton");
        PointerRouter.Click(Tiles().Where(tile => tile.Index != index).MaxBy(tile => kind.GetPrice(tile.Index))!.SceneObject);
        Shop.VariantsContainer.Purchase().Forget("The second purchase");
        probe.SetResult(false);
        Player.WaitUntil(() => Player.Sees("Not enough credits"), "the second is refused");

        Assert.Equal([index], kind.GetOutstanding(Game));
        Assert.Equal(before - kind.GetPrice(index), Game.Credits);
    }

    [Fact]
    public void AHeckleThatOutlastsThePlayersPatienceIsntBoughtAgain()
    {
        FakeServer server = new();
        OpenShop();
        int index = Choose(ShopItemKind.Heckle);
        TaskCompletionSource<PurchaseResult> answer = new();
        server.Services.Economy.Purchases.Returns(ShopItemKind.CreatePurchaseDefinitions());
        server.Services.Economy.Buy(default!).ReturnsForAnyArgs(answer.Task);

        Player.Click("BuyButton");
        Player.WaitFor("OkButton", seconds: 11);
        Assert.Contains("Purchase operation timed out", Assert.Single(TakeErrors()));
        Player.Click("OkButton");
        Player.Click("BuyButton");
        Assert.False(Menus.ProcessingPanel.IsActive);

        answer.SetException(new EconomyException(ErrorCodes.NotFound, "Gone."));
        Player.WaitFor("OwnFeedback");
        Assert.Equal(Funds - ShopItemKind.Heckle.GetPrice(index), Game.Coins);
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(LongbowKit, true)]
    public void TheFirstKitAndThoseOfLockedHullsCanBeLookedAtButNotBought(int bodykit, bool showsPrice)
    {
        Game.PurchasedBodykits.Clear();
        OpenShop();
        Player.Click("BodykitsTab");
        Assert.False(Player.Shows("BuyButton"));

        Player.Click($"BodykitItem{bodykit:000}");
        Assert.False(Player.Shows("BuyButton"));
        Assert.Equal(showsPrice, Player.Shows("PriceLabel"));

        // Another device may have won the hull.
        Game.AddUnlockedHull(StaticPrefabKeys.Hulls.Longbow);
        Shop.RefreshOwnership();
        Assert.Equal(showsPrice, Player.Shows("BuyButton"));
        Assert.False(Tiles().OfType<BodykitItemController>().Single(tile => tile.Index == LongbowKit).LockedItemMark.IsActive);

        Player.Click("PreviewButton");
        Player.Press(KeyCode.Escape);
        Assert.True(Player.CanClick("PreviewButton"));
        Player.Press(KeyCode.Escape);
        Assert.Same(Menus.HubScreen, Menus.CurrentScreen);
    }

    [Fact]
    public void OnlyTheCaptainWhoWasAskedForLastIsShown()
    {
        OpenShop();
        List<ShopItemController> tiles = Tiles();
        PointerRouter.Click(tiles[1].SceneObject);
        PointerRouter.Click(tiles[2].SceneObject);
        Run(1);
        Assert.Equal(tiles[2].ItemName.Text, Assert.Single(Figures()).CaptainName);

        PointerRouter.Click(tiles[3].SceneObject);
        Shop.InitialiseVariants();
        Run(1);
        Assert.Empty(Figures());

        static List<CaptainExo> Figures() => Shop.SceneObject.GetComponentsInChildren<CaptainExo>(includeInactive: true);
    }

    private static ShopItemKind KindOf(string name) => ShopItemKind.All.Single(kind => kind.Name == name);

    private static List<ShopItemController> Tiles() => Shop.SceneObject.GetComponentsInChildren<ShopItemController>();

    private void OpenShop()
    {
        CompleteLevels(1);
        StartGame();
        RunUntil(() => Menus.OnlineBootstrapAttempted, seconds: 20);
        Game.Coins = Game.Credits = Funds;
        Menus.GotoHubScreen();
        Player.Click("ShopTab");
    }

    /// <summary>Clicks something of a kind that can be bought, whatever the day offers.</summary>
    private int Choose(ShopItemKind kind)
    {
        Player.Click($"{kind.Name}sTab");
        int index = kind == ShopItemKind.Bodykit ? TridentKit : Tiles().First(tile => !kind.GetOwned(Game).Contains(tile.Index)).Index;
        Player.Click($"{kind.Name}Item{index:000}");
        return index;
    }
}

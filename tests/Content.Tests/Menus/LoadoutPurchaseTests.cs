using Ironwake.Content.Layouts.Screens.Loadout;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Static;
using Ironwake.Engine.Interface;
using Ironwake.Online;
using Ironwake.UI.ScreensScene.BattleHubScreen;
using Ironwake.UI.ScreensScene.LoadoutScreen.Details;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils.Localisation;
using Ironwake.Utils.PlatformAbstractions.Audio;
using NSubstitute;

namespace Ironwake.Content.Tests.Menus;

public sealed class LoadoutPurchaseTests : LoadoutFixture
{
    private readonly TaskCompletionSource<bool> _connection = new();

    [Theory]
    [InlineData(0, true)]
    [InlineData(-1, false)]
    public void WithoutServicesAPurchaseEndsAtOnceIfThePriceIsThere(int surplus, bool isBought)
    {
        StartInTheLoadout();
        Click("ShipTab", "NextVariant");
        VariantData variant = StaticData.Variants[Screen.UnitDetails.CurrentlyDisplayedVariantIndex];
        Game.Credits = variant.VariantCredits + surplus;
        Click("PreviousVariant", "NextVariant");
        Assert.Equal(isBought, Player.CanClick("BuyButton"));

        // One that looks idle takes the click too, and says why it is.
        Host.ClickAt(Screen.UnitDetails.PurchasingPanel.SceneObject.RectTransform!.WorldBounds.Centre);

        Assert.StartsWith(LocTableCache.ScreensSceneTable.GetString(isBought ? "PurchasedVariant" : "InsufficientCredits"), Player.TextOf("Message"));
        Assert.Equal(isBought ? (0, -variant.VariantCredits) : (variant.VariantCredits - 1, 0), (Game.Credits, Game.CreditsChange));
        Assert.Equal(isBought ? [variant] : [], Game.OutstandingVariantTransactions);
        Assert.Equal(isBought ? [variant.Index] : [], Loadout.SelectedVariants);
        Assert.NotEqual(isBought, Screen.UnitDetails.IsPurchaseModeActive);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ClicksDuringTheWaitChargeOnceAndForWhatWasShownAtTheTap(bool isReachable)
    {
        Game.Credits = 10_000;
        StartWithASlowConnection();
        Click("DefenceTab", "AirTurret", "NextVariant");
        int worn = Screen.BuildingDetails.CurrentlyDisplayedVariantIndex;
        Game.AddVariant(worn);
        Click("PreviousVariant", "NextVariant", "OffenceTab", "NextVariant");
        VariantData wanted = StaticData.Variants[Screen.BuildingDetails.CurrentlyDisplayedVariantIndex];

        Click("BuyButton", "BuyButton", "BuyButton", "DefenceTab");
        EndTheWait(isReachable);

        Assert.Equal(10_000 - wanted.VariantCredits, Game.Credits);
        Assert.Equal([worn, wanted.Index], Loadout.SelectedVariants);
        Assert.Equal(worn, Screen.BuildingDetails.CurrentlyDisplayedVariantIndex);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TwoPurchasesInOneWaitNeverTakeMoreThanThereIs(bool isReachable)
    {
        BodykitData[] bodykits = BodykitsOf(Trident)[1..3];
        StartWithASlowConnection();
        long purse = Game.Coins = bodykits.Sum(bodykit => bodykit.Cost) - 1;

        Click("NextBodykit", "NextBodykit", "BuyButton", "NextBodykit", "BuyButton");
        EndTheWait(isReachable);

        int bought = Assert.Single(Game.PurchasedBodykits);
        Assert.Equal((purse - StaticData.Bodykits[bought].Cost, bought), (Game.Coins, Loadout.SelectedBodykit));
    }

    [Fact]
    public void WhatIsOfferedDuringTheWaitIsHeldAgainstWhatIsLeftAfterIt()
    {
        StartWithASlowConnection();
        Click("ShipTab", "NextVariant");
        Game.Credits = StaticData.Variants[Screen.UnitDetails.CurrentlyDisplayedVariantIndex].VariantCredits;
        Click("PreviousVariant", "NextVariant", "BuyButton", "DefenceTab", "NextVariant");
        EndTheWait(isReachable: true);

        Assert.Equal("0", Screen.BuildingDetails.PurchasingPanel.BalanceText.Text);
        Assert.False(Player.CanClick("BuyButton"));
    }

    [Fact]
    public void AShopThatIsOpenedDuringTheWaitTicksWhatWasBought()
    {
        Game.Coins = 10_000;
        StartWithASlowConnection();

        Click("NextBodykit", "NextBodykit", "BuyButton", "ShopButton");
        _connection.SetResult(true);

        Click("OkButton");
        Assert.True(Player.Shows($"BodykitItem{Assert.Single(Game.PurchasedBodykits):000}/Tick"));
    }

    [Fact]
    public void TheWalletOnTheScreenFollowsAPurchaseInTheLoadoutAndThenOneInTheShop()
    {
        BodykitData[] bodykits = BodykitsOf(Trident)[1..3];
        Game.Coins = bodykits.Sum(bodykit => bodykit.Cost) + 7;
        StartInTheLoadout();

        Click("NextBodykit", "NextBodykit", "BuyButton", "OkButton");
        Assert.Equal($"{bodykits[1].Cost + 7}", PlayerInfoPanelController.Instance!.Coins!.Text);

        Click("ShopButton", $"BodykitItem{bodykits[1].Index:000}", "BuyButton", "OkButton");
        Assert.Equal("7", Menus.HubScreen.PlayerInfoPanel.Coins!.Text);
    }

    [Fact]
    public void AHeckleIsSoldFromItsOwnPanel()
    {
        HeckleData heckle = StaticData.Heckles.First(heckle => !Game.PurchasedHeckles.Contains(heckle.Index));
        Game.Coins = heckle.Cost;
        HeckleDetailsController details = DetailsLayout.BuildHeckleDetails(new ScreenFrame(Host.Scenes.Active.AddCanvas("Canvas"), "Screen").Side);
        details.Initialise(new SingleSoundPlayer(new SilentAudioSource()));
        details.ShowHeckle(heckle);

        Click("BuyButton");

        Assert.Equal((0, true, false), (Game.Coins, Game.PurchasedHeckles.Contains(heckle.Index), Player.Shows("BuyButton")));
    }

    private void StartWithASlowConnection()
    {
        FakeServer server = new();
        StartInTheLoadout();
        RunUntil(() => OnlineServices.IsSignedIn && !Menus.ProcessingPanel.IsActive, seconds: 20);
        server.Services.Probe(default).ReturnsForAnyArgs(_connection.Task);
    }

    private void EndTheWait(bool isReachable)
    {
        Assert.False(Player.Shows("Message"));
        _connection.SetResult(isReachable);
        Player.WaitFor("Message");
        Run(1);
    }
}

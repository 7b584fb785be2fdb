using System.Numerics;
using Ironwake.Content.Layouts.Screens.Rounds;
using Ironwake.Data;
using Ironwake.Data.Models.Gauntlet;
using Ironwake.Engine;
using Ironwake.Engine.Input;
using Ironwake.Engine.Interface;
using Ironwake.Gauntlet;
using Ironwake.Scenes;
using Ironwake.UI.GauntletInterstitial;
using Ironwake.UI.Sound;
using Ironwake.Utils;

namespace Ironwake.Content.Tests.Menus;

public sealed class BetweenRoundsTests : MenusFixture
{
    private const int Funds = 20_000;
    private const string CardOffer = "Offer3";

    public BetweenRoundsTests() => StandInFor(SceneNames.BATTLE_SCENE);

    private static GauntletRunModel StoredRun => Game.GauntletRun!;

    private static IReadOnlyList<GauntletShopOffer> Offers => GauntletShopSystem.RollOffers(StoredRun, GauntletSeeds.ShopOffers(StoredRun));

    /// <summary>All that the player has in the run.</summary>
    private static string Belongings =>
        $"{StoredRun.Round} {StoredRun.Coins} {StoredRun.Credits} {StoredRun.PlayerHull} {StoredRun.PlayerBodykitIndex} "
        + $"{string.Join(',', StoredRun.Perks)} {string.Join(',', StoredRun.Deck)}";

    [Fact]
    public void ClosingTheGameAtAnyStepCostsNothingAndGainsNothing()
    {
        WinFirstRound(SeedThatOffers(GauntletPerkType.CreditsNow));
        string perks = Player.TextOf("PerkScreen/Main");
        Assert.False(Player.Shows("NextButton") || Player.Shows("ContinueButton") || Player.Shows("SaveAndQuitButton"));
        Player.Click("PerkBox1");
        CloseAndResume("PerkScreen");
        Assert.Equal(perks, Player.TextOf("PerkScreen/Main"));

        Player.Click("PerkBox0");
        Player.Click("NextButton");
        Assert.True(StoredRun.Credits > Funds);
        string offers = Player.TextOf("Offers");
        CloseAndResume("CardShopScreen");
        Assert.Single(StoredRun.Perks);

        foreach (string offer in (string[])["Offer0", CardOffer])
        {
            Player.Click(offer);
            Player.Click("BuyButton");
            CloseAndResume("CardShopScreen");
            Assert.Equal(offers, Player.TextOf("Offers"));
        }

        Assert.Equal(Offers[0].Hull, StoredRun.PlayerHull);
        Assert.Equal(Offers[3].Card, StoredRun.Deck[^1]);
        Player.Click("NextButton");
        Player.Click("SellButton");
        CloseAndResume("SortScreen");

        Player.Click("SaveAndQuitButton");
        WaitForMenus();
        CloseAndResume("SortScreen");

        GauntletDeckCard[] hand = [.. GauntletDeckManager.GetOpeningHand(StoredRun)];
        Player.Click("ContinueButton");
        WaitForScene(SceneNames.BATTLE_SCENE);
        Assert.Equal(GameMode.Gauntlet, ApplicationModel.Mode);
        CutPower();
        Assert.Equal(hand, GauntletDeckManager.GetOpeningHand(StoredRun));
    }

    [Fact]
    public void TheListShowsWhatAPerkWouldAddAndNothingThatThePlayerLacks()
    {
        WinFirstRound(SeedThatOffers(GauntletPerkType.TurretRange));
        Assert.False(Player.TextOf("OwnedPerks").Contains('%'));

        Player.Click("PerkBox0");
        Assert.Matches(@"Turret Range \+\d+%$", Player.TextOf("OwnedPerks"));
        Player.Click("PerkBox1");
        Assert.DoesNotContain("Turret Range", Player.TextOf("OwnedPerks"));
        Assert.Empty(StoredRun.Perks);
    }

    [Fact]
    public void ARandomCardIsSavedBeforeTheVendorShowsIt()
    {
        WinFirstRound(SeedThatOffers(GauntletPerkType.RandomBuildable));
        int numOfCards = StoredRun.Deck.Count;
        Player.Click("PerkBox0");
        Player.Click("NextButton");
        Assert.Empty(Player.FindControls());

        Player.WaitFor("Headline");
        Assert.True(Player.Sees("You got") && Player.Sees(GauntletInterstitialCardButton.ResolveName(StoredRun.Deck[^1])));
        CloseAndResume("CardShopScreen");
        Assert.Equal(numOfCards + 1, StoredRun.Deck.Count);
    }

    [Fact]
    public void AnOfferCostsItsPriceEachTimeAndNothingIsSoldDuringItsReveal()
    {
        WinFirstRound(step: GauntletInterstitialStep.Shop);
        int numOfCards = StoredRun.Deck.Count;
        int price = Offers[3].CreditPrice;
        StoredRun.Credits = 2 * price;
        Player.Click(CardOffer);
        Assert.Equal($"${price}", Player.TextOf("BuyButton/Price"));

        Player.Click("BuyButton");
        Assert.Empty(Player.FindControls());
        Assert.Equal((price, numOfCards + 1), (StoredRun.Credits, StoredRun.Deck.Count));

        Player.Click("Shade");
        Player.Click("BuyButton");
        Player.Click("Shade");
        Assert.Equal((0, numOfCards + 2), (StoredRun.Credits, StoredRun.Deck.Count));
        Assert.False(Player.CanClick("BuyButton"));
    }

    [Fact]
    public void TheTickedCardsOpenAndASaleTakesTheCardThatWasChosen()
    {
        WinFirstRound(step: GauntletInterstitialStep.Sort);
        GauntletDeckCard[] cards = [.. StoredRun.Deck];
        Player.Click("Card5/OpeningToggle");
        Assert.Equal(cards, StoredRun.Deck);

        Player.Click("Card1/OpeningToggle");
        Assert.False(Player.CanClick("ContinueButton"));
        Player.Click("Card5");
        Player.Click("SelectButton");
        Assert.Equal([cards[0], cards[2], cards[3], cards[4], cards[5], cards[1], .. cards[6..]], StoredRun.Deck);

        Player.Click("Card1");
        Player.Click("SellButton");
        Assert.Equal([cards[0], .. cards[2..]], StoredRun.Deck);
        Assert.Equal(Funds + GauntletEconomy.GetPermanentSellPrice(cards[1]), StoredRun.Credits);

        while (StoredRun.Deck.Count > 1)
            Player.Click("SellButton");
        Assert.False(Player.CanClick("SellButton"));
        Assert.True(Player.CanClick("ContinueButton"));
    }

    [Fact]
    public void AGivenCardFetchesNothingEvenAfterARestart()
    {
        WinFirstRound(step: GauntletInterstitialStep.Sort);
        StoredRun.Deck.Clear();
        GauntletDeckManager.ApplyStarterFill(StoredRun);
        DataProvider.SaveGame();
        CloseAndResume("SortScreen");

        Player.Click("SellButton");
        Assert.Equal((Funds, 4), (StoredRun.Credits, StoredRun.Deck.Count));
    }

    [Fact]
    public void APreviewNeverReachesTheSavedGame()
    {
        WinFirstRound();
        string before = Belongings;
        GauntletInterstitialSceneGod god = Host.Scenes.Active.Find<GauntletInterstitialSceneGod>()!;
        god.PreviewRound = 11;
        god.SeedPreviewRun();
        Player.Press(KeyCode.RightBracket);
        Player.Press(KeyCode.R);
        Assert.Equal("12", Player.TextOf("Round"));

        god.ShowStep(GauntletInterstitialStep.Sort);
        Player.Click("SellButton");
        Player.Click("ContinueButton");
        Player.Click("SaveAndQuitButton");
        Assert.Null(SceneNavigator.Destination);
        Assert.Equal(before, Belongings);
        Assert.StartsWith(
            "[GauntletPreview] Round 12  weights C/R/E/L = 35/42/20/3\n  Perks: (none)", GauntletInterstitialPreview.BuildReport(12, [], Offers));
    }

    [Fact]
    public void CratesThatWerentPickedGoInAPausedGameAndOnlyTheLastRewardReportsBack()
    {
        Host.TakeMainThread();
        Canvas canvas = Host.Scenes.Active.AddCanvas("Loot");
        SceneObject[] crates = [.. Enumerable.Range(0, 3).Select(i => canvas.AddPanel($"Crate{i}").SceneObject)];
        GauntletRewardDirector director = GauntletRewardDirector.EnsureOn(canvas);
        List<string> closed = [];
        Host.Clock.TimeScale.Set(TimeScale.Game, 0);

        director.PlayCratePickThenShow(crates, chosenIndex: 1, GauntletReward.FromCoins(25, GauntletRewardContext.Loot), () => closed.Add("coins"));
        Player.WaitUntil(() => Player.Sees("25 Coins"), "the loot is named");
        Assert.Equal([false, true, false], crates.Select(crate => crate.IsActive));
        Assert.Equal(Vector3.One, crates[1].Transform.LocalScale);

        director.ShowOnly(GauntletReward.FromHp(GauntletRewardContext.Loot), () => closed.Add("repair"));
        Player.Click("Shade");
        Player.Press(KeyCode.Escape);
        Assert.Equal(["repair"], closed);
        Assert.False(director.IsPlaying);
    }

    [Theory]
    [InlineData(9, 50, 9, 50)]
    [InlineData(10, 50, 0, 0)]
    [InlineData(25, 250, 15, 150)]
    [InlineData(10, 0, 10, 0)]
    public void TheCruiserScreenMendsInBlocks(int credits, int damage, int creditsLeft, int damageLeft)
    {
        GauntletRunModel run = GauntletRunModel.StartNewRun(exoIndex: 0, seed: 1);
        (run.Credits, run.CurrentHullHp) = (credits, run.MaxHullHp - damage);
        Canvas canvas = AddCanvas();
        CruiserLayout.Build(canvas).Present(run, hullDisplayName: null, buyHullClicked: null, InterfaceSounds.Of(canvas));

        Player.Click("RepairButton");

        Assert.Equal((creditsLeft, damageLeft), (run.Credits, run.MaxHullHp - run.CurrentHullHp));
    }

    [Fact]
    public void TheDeckScreenSwapsACardIntoTheHandAndSellsAtItsOwnersPrice()
    {
        GauntletRunModel run = GauntletRunModel.StartNewRun(exoIndex: 0, seed: 1);
        GauntletDeckCard[] cards = [.. run.Deck];
        Canvas canvas = AddCanvas();
        DeckLayout.Build(canvas).Present(run, card => card.PrefabName, _ => 7, InterfaceSounds.Of(canvas));

        foreach (string id in (string[])["Card0", "SetOpeningButton", "Card5", "SetOpeningButton", "Card0", "SellButton", "SellButton"])
            Player.Click(id);

        Assert.Equal([.. cards[1..4], cards[5], cards[4], .. cards[6..]], run.Deck);
        Assert.Equal(GauntletConstants.StartingCredits + 7, run.Credits);
    }

    [Fact]
    public void EveryPerkAndEveryHullOnOfferHasAPicture()
    {
        DisplayCatalogProvider.EnsureLoaded();
        IEnumerable<GauntletShopOffer> hulls = Enum.GetValues<GauntletGrade>().SelectMany(GauntletShopSystem.BandForGrade)
            .Select(hull => GauntletShopOffer.CreateHull(hull, GauntletConstants.NoBodykitIndex, coinPrice: 1, sortCost: 1));

        Assert.All(GauntletPerkCatalog.AllPerkTypes, perk => Assert.NotNull(PerkPictures.Find(perk).Picture));
        Assert.All(hulls, offer => Assert.NotNull(GauntletInterstitialHullButton.ResolveImage(offer)));
    }

    private static GauntletRunModel CreateWonRun(int seed)
    {
        GauntletRunModel run = GauntletRunModel.StartNewRun(exoIndex: 0, seed);
        GauntletRunService.HandleBattleComplete(run, true);
        run.Coins = run.Credits = Funds;
        return run;
    }

    /// <summary>In the first box.</summary>
    private static int SeedThatOffers(GauntletPerkType perk) => Enumerable.Range(0, 10_000).Select(CreateWonRun)
        .First(run => GauntletPerkCatalog.GeneratePerkOffers(run.Round, GauntletSeeds.PerkOffers(run), run)[0].PerkType == perk).Seed;

    private Canvas AddCanvas()
    {
        Host.TakeMainThread();
        return Host.Scenes.Active.AddCanvas("Canvas");
    }

    private void WinFirstRound(int seed = 1, GauntletInterstitialStep step = GauntletInterstitialStep.Perk)
    {
        CompleteLevels(1);
        Game.GauntletRun = CreateWonRun(seed);
        StoredRun.InterstitialStep = step;
        StartGame();
        Resume();
    }

    private void Resume()
    {
        Menus.GotoHubScreen();
        Player.Click(Menus.HubScreen.GauntletButton.SceneObject);
        Player.Click("ResumeRunButton");
        WaitForScene(SceneNames.GAUNTLET_INTERSTITIAL_SCENE);
    }

    private void CloseAndResume(string screen)
    {
        string before = Belongings;
        RestartGame();
        Resume();
        Assert.Equal(before, Belongings);
        Player.WaitFor(screen);
    }
}

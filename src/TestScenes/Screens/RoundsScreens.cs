using Ironwake.Content.Layouts.Screens.Rounds;
using Ironwake.Data;
using Ironwake.Data.Models.Gauntlet;
using Ironwake.Gauntlet;
using Ironwake.Scenes.Test.Screens.Gallery;
using Ironwake.UI.GauntletInterstitial;

namespace Ironwake.Scenes.Test.Screens;

/// <summary>What lies between two Gauntlet rounds. A new save has won the first round, a full one many.</summary>
internal sealed class RoundsScreens : ScreenFamily
{
    private const int Seed = 7;
    private const int LateRound = 23;
    private const int Damage = 650;

    public override IEnumerable<TestScene> Describe() =>
    [
        .. Step("Rounds/Perk", GauntletInterstitialStep.Perk, "PerkBox1"),
        .. Step("Rounds/Shop", GauntletInterstitialStep.Shop, "Offer5"),
        .. Step("Rounds/Shop/Hull", GauntletInterstitialStep.Shop),
        .. Step("Rounds/Sort", GauntletInterstitialStep.Sort, "Card5"),
        Full("Rounds/Shop/Buying", stage => OpenAsync(stage, StartRun(), GauntletInterstitialStep.Shop, "Offer2", "BuyButton")),
        Screen("Rounds/Gate", stage => OpenAsync(stage, StartRun(), GauntletInterstitialStep.Gate)),
        Screen("Rounds/Perk/All", stage => OpenAsync(stage, GauntletRunSeeder.CreatePerkUiPreview(Seed), GauntletInterstitialStep.Perk)),

        // For designers: [ and ] choose a round, R rolls it.
        Screen("Rounds/Preview", async stage =>
        {
            await OpenAsync(stage, StartRun(), GauntletInterstitialStep.Perk, "PerkBox0");
            GameHost.Current.Scenes.Active.Find<GauntletInterstitialSceneGod>()!.SeedPreviewRun();
        }),

        .. NewAndFull("Rounds/Deck", stage =>
        {
            DeckLayout.Build(stage.Canvas)
                .Present(StartRun(), GauntletInterstitialCardButton.ResolveName, GauntletEconomy.GetPermanentSellPrice, stage.SoundPlayer);
            return stage.ClickAsync("Card5");
        }),
        .. NewAndFull("Rounds/Cruiser", stage =>
        {
            GauntletRunModel run = StartRun();
            run.CurrentHullHp -= Damage;
            CruiserLayout.Build(stage.Canvas)
                .Present(run, shown => DisplayCatalogProvider.GetHullLocalizedName(shown.PlayerHull), buyHullClicked: null, stage.SoundPlayer);
        }),

        Reward("Card", () => GauntletReward.FromCard(
            new GauntletDeckCard(StaticPrefabKeys.Buildings.Artillery, GauntletVariantType.RapidFire), GauntletRewardContext.Shop)),
        Reward("Coins", () => GauntletReward.FromCoins(25, GauntletRewardContext.Loot)),
        Reward("Repair", () => GauntletReward.FromHp(GauntletRewardContext.Loot)),
        Reward("Perk", () => GauntletReward.FromPerk(new(GauntletPerkType.ShieldGeneratorHP, GauntletGrade.Epic), GauntletRewardContext.Perk)),
    ];

    private static TestScene[] Step(string name, GauntletInterstitialStep step, params string[] clicks) =>
        NewAndFull(name, stage => OpenAsync(stage, StartRun(), step, clicks));

    private static TestScene Reward(string name, Func<GauntletReward> create) => Screen($"Rounds/Reward/{name}", stage =>
    {
        DisplayCatalogProvider.EnsureLoaded();
        GauntletRewardDirector.EnsureOn(stage.Canvas).ShowOnly(create(), onClosed: null);
    });

    private static GauntletRunModel StartRun()
    {
        DisplayCatalogProvider.EnsureLoaded();
        return DataProvider.GameModel.NumOfLevelsCompleted > 0
            ? GauntletInterstitialPreview.CreatePreviewRun(LateRound, Seed)
            : GauntletRunSeeder.CreateRunAtRound(exoIndex: 0, round: 2, Seed);
    }

    private static async Task OpenAsync(GalleryStage stage, GauntletRunModel run, GauntletInterstitialStep step, params string[] clicks)
    {
        run.InterstitialStep = step;
        DataProvider.GameModel.GauntletRun = run;
        await stage.LoadAsync(SceneNames.GAUNTLET_INTERSTITIAL_SCENE);
        await stage.ClickAsync(clicks);
    }
}

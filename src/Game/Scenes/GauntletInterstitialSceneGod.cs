using Ironwake.Data;
using Ironwake.Data.Models.Gauntlet;
using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Engine.Input;
using Ironwake.Engine.Interface;
using Ironwake.Gauntlet;
using Ironwake.UI;
using Ironwake.UI.GauntletInterstitial;
using Ironwake.UI.ScreensScene.BattleHubScreen;
using Ironwake.UI.Sound;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils;

namespace Ironwake.Scenes;

/// <summary>
/// Leads from one Gauntlet round to the next: a perk, the shop, the opening hand. Every choice is saved as it is made,
/// together with the step that has been reached, so closing the game here neither costs nor gains anything.
/// </summary>
public sealed class GauntletInterstitialSceneGod : SceneComponent
{
    private SingleSoundPlayer _soundPlayer = null!;
    private GauntletRewardDirector _rewardDirector = null!;
    private GauntletRunModel? _run;
    private bool _isLeaving;

    /// <summary>The card that this visit's perk has brought, until the vendor has shown it.</summary>
    private GauntletDeckCard? _grantedCard;

    private bool _previewRun;

    public required GauntletPerkScreenController PerkScreen { get; init; }

    public required GauntletCardShopScreenController ShopScreen { get; init; }

    public required GauntletSortScreenController SortScreen { get; init; }

    /// <summary>Shown at the gate, which has no screen.</summary>
    public required SceneObject GateScenery { get; init; }

    /// <summary>The sort screen's "next" too.</summary>
    public required CanvasGroupButton ContinueButton { get; init; }

    public required CanvasGroupButton SaveAndQuitButton { get; init; }

    public required Label RoundLabel { get; init; }

    public required Label CreditsLabel { get; init; }

    public required Label CoinsLabel { get; init; }

    public required PlayerInfoPanelController PlayerInfoPanel { get; init; }

    public required Animator SneakyVendor { get; init; }

    /// <summary>Wherever the scenery shows the run's cruiser.</summary>
    public required IReadOnlyList<IHullPicture> PlayerHulls { get; init; }

    /// <summary>Wherever it shows the one that waits in the next round.</summary>
    public required IReadOnlyList<IHullPicture> BossHulls { get; init; }

    /// <summary>The round of the next preview.</summary>
    public int PreviewRound { get; set => field = GauntletInterstitialPreview.ClampRound(value); } = GauntletInterstitialPreview.MinRound;

    public void ShowStep(GauntletInterstitialStep step)
    {
        ShowChrome(_run is null ? GauntletInterstitialStep.Gate : step);
        if (_run is not { } run)
            return;

        run.InterstitialStep = step;
        Save();
        switch (step)
        {
            case GauntletInterstitialStep.Perk:
                PerkScreen.Present(run, RollPerks(run), _soundPlayer);
                break;
            case GauntletInterstitialStep.Shop:
                ShopScreen.Present(run, RollShop(run), _soundPlayer);
                break;
            case GauntletInterstitialStep.Sort:
                SortScreen.Present(run, _soundPlayer);
                break;
            case GauntletInterstitialStep.Gate:
                break;
            default:
                throw new ArgumentOutOfRangeException(nameof(step), step, null);
        }
    }

    /// <summary>Begins the next round, unless the opening hand is incomplete.</summary>
    public void ContinueGauntlet()
    {
        if (_run is null || _previewRun || _isLeaving || _run.InterstitialStep == GauntletInterstitialStep.Sort && !SortScreen.TryCommitOpening())
            return;

        _isLeaving = true;
        _run.RestoreFullHullHealth();
        GauntletDeckManager.PrepareRoundStart(_run, GauntletSeeds.RoundStart(_run));
        DataProvider.SaveGame();
        ApplicationModel.Mode = GameMode.Gauntlet;
        SceneNavigator.GoToScene(SceneNames.BATTLE_SCENE, stopMusic: true);
    }

    /// <summary>Back to the menus. The run goes on from here when it is resumed.</summary>
    public void SaveAndQuit()
    {
        if (_previewRun || _isLeaving)
            return;

        _isLeaving = true;
        DataProvider.SaveGame();

        // Opens the hub, also when the run was resumed here without a battle.
        ApplicationModel.ShowPostBattleScreen = true;
        SceneNavigator.StartScreensCatalogPrewarm("GauntletInterstitialSceneGod.SaveAndQuit");
        SceneNavigator.GoToScene(SceneNames.SCREENS_SCENE, stopMusic: false);
    }

    /// <summary>Shows a new throw-away run from its perks on, and logs what it is offered.</summary>
    public void SeedPreviewRun()
    {
        _previewRun = true;
        _run = GauntletInterstitialPreview.CreatePreviewRun(PreviewRound, GauntletSeeds.FromClock());
        Log.Information(
            GauntletInterstitialPreview.BuildReport(_run.Round, RollPerks(_run), RollShop(_run))
            + "\n  Hotkeys: R reshuffle perk+shop, [ ] change round.");
        ShowStep(GauntletInterstitialStep.Perk);
    }

    protected override void OnFirstFrame()
    {
        DisplayCatalogProvider.EnsureLoaded();
        _run = DataProvider.GameModel.GauntletRun is { RunInProgress: true } run ? run : null;
        _soundPlayer = InterfaceSounds.Of(this);
        _rewardDirector = GauntletRewardDirector.EnsureOn(this);
        _rewardDirector.VendorCue = new GauntletSneakyVendorCue(SneakyVendor);

        ContinueButton.Initialise(_soundPlayer, ContinueGauntlet);
        SaveAndQuitButton.Initialise(_soundPlayer, SaveAndQuit);
        BindScreenEvents();
        ShowStep(_run?.InterstitialStep ?? GauntletInterstitialStep.Gate);

        LandingSceneGod.MusicPlayer?.PlayScreensSceneMusic().Forget("The music between rounds");
        SceneNavigator.SceneLoaded(SceneNames.GAUNTLET_INTERSTITIAL_SCENE);
    }

    protected override void OnFrame()
    {
        if (!_previewRun || _rewardDirector.IsPlaying)
            return;

        InputState input = GameHost.Current.Input;
        if (input.WasPressed(KeyCode.LeftBracket))
            PreviewRound = GauntletInterstitialPreview.NudgeRound(PreviewRound, -1);
        if (input.WasPressed(KeyCode.RightBracket))
            PreviewRound = GauntletInterstitialPreview.NudgeRound(PreviewRound, 1);
        if (input.WasPressed(KeyCode.R))
            SeedPreviewRun();
    }

    private static IReadOnlyList<GauntletPerkOffer> RollPerks(GauntletRunModel run) =>
        GauntletPerkCatalog.GeneratePerkOffers(run.Round, GauntletSeeds.PerkOffers(run), run);

    private static IReadOnlyList<GauntletShopOffer> RollShop(GauntletRunModel run) =>
        GauntletShopSystem.RollOffers(run, GauntletSeeds.ShopOffers(run));

    private void BindScreenEvents()
    {
        PerkScreen.PerkPicked += OnPerkPicked;
        PerkScreen.NextClicked += OnPerkNextClicked;
        ShopScreen.CardPurchased += OnShopPurchased;
        ShopScreen.HullPurchased += offer => RevealPurchase(GauntletReward.FromHull(offer, GauntletRewardContext.Shop));
        ShopScreen.NextClicked += () => ShowStep(GauntletInterstitialStep.Sort);
        SortScreen.OpeningChanged += OnRunChanged;
        SortScreen.CardSold += OnRunChanged;
        SortScreen.NextClicked += ContinueGauntlet;
    }

    /// <summary>Hides all three screens, and shows what stands around that of a step.</summary>
    private void ShowChrome(GauntletInterstitialStep step)
    {
        PerkScreen.Hide();
        ShopScreen.Hide();
        SortScreen.Hide();
        GateScenery.IsActive = step == GauntletInterstitialStep.Gate;
        ContinueButton.SceneObject.IsActive = SaveAndQuitButton.SceneObject.IsActive = step >= GauntletInterstitialStep.Sort;
        ContinueButton.Enabled = _run is not null;
        PlayerInfoPanel.SceneObject.IsActive = step != GauntletInterstitialStep.Perk;
        RefreshRun();
    }

    private void RefreshRun()
    {
        RoundLabel.Text = $"{_run?.Round ?? 0}";
        CreditsLabel.Text = GauntletPriceText.CompactDollar(_run?.Credits ?? 0);
        CoinsLabel.Text = $"{_run?.Coins ?? 0}";
        if (_run is null)
            return;

        foreach (IHullPicture picture in PlayerHulls)
            picture.ShowWearing(_run.PlayerHull ?? GauntletConstants.StartingHull, _run.PlayerBodykitIndex);
        foreach (IHullPicture picture in BossHulls)
            picture.Show(GauntletBossRegistry.GetBossHullKey(_run));
    }

    private void OnRunChanged()
    {
        RefreshRun();
        Save();
    }

    private void Save()
    {
        if (!_previewRun)
            DataProvider.SaveGame();
    }

    private void OnPerkPicked(GauntletPerkOffer offer)
    {
        if (_run is not { InterstitialStep: GauntletInterstitialStep.Perk })
            return;

        _run.ApplyPerk(offer.ToEntry());
        _grantedCard = GauntletReward.PerkNeedsVendorReveal(offer.PerkType) ? GauntletRandomBuildableGrant.Grant(_run) : null;
        _run.InterstitialStep = GauntletInterstitialStep.Shop;
        OnRunChanged();
    }

    private void OnPerkNextClicked()
    {
        if (_rewardDirector.IsPlaying)
            return;

        if (_grantedCard is not { } card)
        {
            ShowStep(GauntletInterstitialStep.Shop);
            return;
        }

        _grantedCard = null;
        ShowChrome(GauntletInterstitialStep.Shop);
        ShopScreen.ShowVendorAlone();
        _rewardDirector.PlayVendorThenShow(GauntletReward.FromCard(card, GauntletRewardContext.Perk), () => ShowStep(GauntletInterstitialStep.Shop));
    }

    private void OnShopPurchased(GauntletDeckCard card)
    {
        GauntletDeckManager.AddCard(_run!, card);
        RevealPurchase(GauntletReward.FromCard(card, GauntletRewardContext.Shop));
    }

    private void RevealPurchase(GauntletReward reward)
    {
        OnRunChanged();
        ShopScreen.IsRevealLocked = true;
        _rewardDirector.PlayVendorThenShow(reward, () => ShopScreen.IsRevealLocked = false);
    }
}

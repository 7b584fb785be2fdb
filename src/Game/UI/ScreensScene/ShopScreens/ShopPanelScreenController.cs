using Ironwake.Data;
using Ironwake.Data.Static;
using Ironwake.Diagnostics;
using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Scenes;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils.Fetchers.Cache;
using Ironwake.Utils.Localisation;

namespace Ironwake.UI.ScreensScene.ShopScreens;

/// <summary>Sells captains, heckles, body kits and variants, each on a tab of its own.</summary>
public sealed class ShopPanelScreenController : ScreenController
{
    private const int RotationSize = 15;

    private Catalog? _catalog;

    public required CanvasGroupButton BackButton { get; init; }

    public required CanvasGroupButton InfoButton { get; init; }

    public required CanvasGroupButton CaptainsButton { get; init; }

    public required CanvasGroupButton HecklesButton { get; init; }

    public required CanvasGroupButton BodykitButton { get; init; }

    public required CanvasGroupButton VariantsButton { get; init; }

    public required CaptainsContainer CaptainsContainer { get; init; }

    public required HecklesContainer HecklesContainer { get; init; }

    public required BodykitsContainer BodykitsContainer { get; init; }

    public required VariantsContainer VariantsContainer { get; init; }

    public required Animator Shopkeeper { get; init; }

    private static DateTime Now => GameHost.Current.TimeProvider.GetLocalNow().DateTime;

    private (CanvasGroupButton Button, SceneComponent Container)[] Tabs =>
    [
        (CaptainsButton, CaptainsContainer),
        (HecklesButton, HecklesContainer),
        (BodykitButton, BodykitsContainer),
        (VariantsButton, VariantsContainer),
    ];

    public override bool IsInView
    {
        set
        {
            base.IsInView = value;
            _screensSceneGod.HubScreen.PlayerInfoPanel.SceneObject.IsActive = value;
        }
    }

    public override void Initialise(ScreensSceneGod screensSceneGod, SingleSoundPlayer soundPlayer)
    {
        Initialise(screensSceneGod);
        VariantsButton.SceneObject.IsActive = VariantFeatureFlags.VariantsEnabled;

        BackButton.Initialise(soundPlayer, GoHome);
        InfoButton.Initialise(soundPlayer, InfoButton_OnClick);
        CaptainsButton.Initialise(soundPlayer, InitialiseCaptains);
        HecklesButton.Initialise(soundPlayer, InitialiseHeckles);
        BodykitButton.Initialise(soundPlayer, InitialiseBodykits);
        VariantsButton.Initialise(soundPlayer, InitialiseVariants);

        CaptainsContainer.Initialise(screensSceneGod, soundPlayer, Shopkeeper);
        HecklesContainer.Initialise(screensSceneGod, soundPlayer, Shopkeeper);
        BodykitsContainer.Initialise(screensSceneGod, soundPlayer, Shopkeeper);
        VariantsContainer.Initialise(screensSceneGod, soundPlayer, Shopkeeper);
    }

    public override void OnPresenting(object? activationParameter)
    {
        base.OnPresenting(activationParameter);
        InitialiseCaptains();
    }

    public void RefreshOwnership()
    {
        CaptainsContainer.RefreshOwnership();
        HecklesContainer.RefreshOwnership();
        BodykitsContainer.RefreshOwnership();
        VariantsContainer.RefreshOwnership();
    }

    public void InitialiseCaptains() => Open(CaptainsContainer, catalog => catalog.Captains);

    public void InitialiseHeckles() => Open(HecklesContainer, _ => ShopStockRotations.GenerateHalfDayHeckleRotationList(
        RotationSize, StaticData.Heckles.Count, Now, DataProvider.GameModel.PurchasedHeckles));

    public void InitialiseBodykits()
    {
        int count = StaticData.Bodykits.Count;
        StepTimer timer = new(
            StepTimer.Interaction, "ShopPanelScreenController.InitialiseBodykitsAsync", "shop_bodykits_initialise_started", $"count={count}");
        Open(BodykitsContainer, _ => ShopStockRotations.GenerateFullList(count));
        timer.Record("shop_bodykits_initialise_completed");
    }

    public void InitialiseVariants()
    {
        if (VariantFeatureFlags.VariantsEnabled)
            Open(VariantsContainer, catalog => catalog.Variants);
    }

    public void InfoButton_OnClick() => _screensSceneGod.MessageBoxBig.ShowMessage(
        LocTableCache.ScreensSceneTable.GetString("ShopInfoTitle"), LocTableCache.ScreensSceneTable.GetString("ShopInfoText"));

    public void GoHome() => _screensSceneGod.GoBack();

    public override void Cancel() => GoHome();

    /// <summary>Does nothing until the content has been loaded.</summary>
    private void Open<TTile>(ShopContainer<TTile> wanted, Func<Catalog, List<int>> getOffers) where TTile : ShopItemController
    {
        if (_catalog is null && !PrefabCache.IsInitialized)
            return;

        _catalog ??= new Catalog(
            ShopStockRotations.GenerateDailyExoStockList(RotationSize, StaticData.Captains.Count, Now), VariantSorter.GetOrganisedVariants());
        foreach ((CanvasGroupButton button, SceneComponent container) in Tabs)
        {
            button.IsSelected = container == wanted;
            container.SceneObject.IsActive = container == wanted;
        }

        wanted.Fill(getOffers(_catalog));
    }

    /// <summary>What stays on offer for as long as the menus last.</summary>
    private sealed record Catalog(List<int> Captains, List<int> Variants);
}

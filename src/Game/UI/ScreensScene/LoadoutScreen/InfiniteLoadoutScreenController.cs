using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers;
using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Engine;
using Ironwake.Scenes;
using Ironwake.UI.ScreensScene.LoadoutScreen.Details;
using Ironwake.UI.ScreensScene.LoadoutScreen.Items;
using Ironwake.UI.ScreensScene.ProfileScreen;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils.Fetchers;

namespace Ironwake.UI.ScreensScene.LoadoutScreen;

/// <summary>Lets the player choose what goes into battle. Every choice is saved at once.</summary>
public sealed partial class InfiniteLoadoutScreenController : OverlayScreenController
{
    private IReadOnlyList<ItemButton> _itemButtons = [];
    private IReadOnlyList<SelectionUiGroup> _selectionGroups = [];

    public required ItemDetailsPanel ItemDetailsPanel { get; init; }

    public required ItemPanelsController ItemPanels { get; init; }

    public required CategoryButtonsPanel CategoryButtonsPanel { get; init; }

    public required SelectCruiserButton SelectCruiserButton { get; init; }

    public required SelectBuildingButton SelectBuildingButton { get; init; }

    public required SelectUnitButton SelectUnitButton { get; init; }

    public required LimitDisplayer LimitDisplayer { get; init; }

    public required ProfileDetailsController ProfileDetails { get; init; }

    public required BodykitDetailController BodykitDetails { get; init; }

    public required BuildingDetailController BuildingDetails { get; init; }

    public required UnitDetailController UnitDetails { get; init; }

    public required QuickLoadoutsController QuickLoadouts { get; init; }

    public required CanvasGroupButton HomeButton { get; init; }

    /// <summary>Opens the shop at its body kits.</summary>
    public required CanvasGroupButton ShopButton { get; init; }

    /// <summary>All that makes way for the profile.</summary>
    public required SceneObject ItemsPage { get; init; }

    public required IHullPicture HullPicture { get; init; }

    /// <summary>There from <see cref="Initialise"/> on.</summary>
    public LoadoutContext Context { get; private set; } = null!;

    private static GameModel Game => DataProvider.GameModel;

    private (PurchasableDetails Details, ItemFamily Family)[] Sellers =>
        [(UnitDetails, ItemFamily.Units), (BuildingDetails, ItemFamily.Buildings), (BodykitDetails, ItemFamily.Hulls)];

    /// <summary>Reads what is unlocked, once. The panels of body kits and variants are initialised before.</summary>
    public override void Initialise(ScreensSceneGod screensSceneGod, SingleSoundPlayer soundPlayer)
    {
        Initialise(screensSceneGod);
        ItemDetailsDisplayer<IBuilding> buildings = new(ItemDetailsPanel.LeftBuildingDetails, ItemDetailsPanel.RightBuildingDetails);
        ItemDetailsDisplayer<IUnit> units = new(ItemDetailsPanel.LeftUnitDetails, ItemDetailsPanel.RightUnitDetails);
        ItemDetailsDisplayer<ICruiser> cruisers = new(ItemDetailsPanel.LeftCruiserDetails, ItemDetailsPanel.RightCruiserDetails);
        ProfileDetails.Initialise(soundPlayer);
        Context = new LoadoutContext(new ItemDetailsManager(buildings, units, cruisers, ProfileDetails), soundPlayer);

        SelectCruiserButton.Initialise(Context, cruisers, new HullNameToKey(Game.UnlockedHulls, PrefabFactory.GetNames));
        SelectBuildingButton.Initialise(Context, buildings, BuildingDetails, new BuildingNameToKey(Game.UnlockedBuildings, PrefabFactory.GetNames).GetKey);
        SelectUnitButton.Initialise(Context, units, UnitDetails, new UnitNameToKey(Game.UnlockedUnits, PrefabFactory.GetNames).GetKey);
        LimitDisplayer.Initialise(Context.FamilyTracker);

        _itemButtons = ItemPanels.Initialise(Context, ItemType.Hull);
        BodykitDetails.RegisterSelectedHull(SelectCruiserButton.SelectedHull);
        _ = new LoadoutItemColourControllerV2(Context.DetailsManager, _itemButtons);
        new LoadoutDock(HullPicture, Context.DetailsManager, BodykitDetails).Initialise();
        CategoryButtonsPanel.Initialise(Context, ItemPanels);
        HomeButton.Initialise(soundPlayer, Cancel, this);
        ShopButton.Initialise(soundPlayer, screensSceneGod.GoToBodykitsShop, this);

        _selectionGroups = [.. SceneObject.GetComponentsInChildren<SelectionUiGroup>(includeInactive: true)];
        foreach ((PurchasableDetails details, _) in Sellers)
            details.PurchaseModeToggled += _ => ToggleSelectionUi();
        Context.DetailsManager.NumOfDetailsShown.ValueChanged += (_, _) => ReconcileModeAwareUi();

        ShowPlayerHull();
        QuickLoadouts.Initialise(this, soundPlayer);
    }

    public override void Cancel()
    {
        DataProvider.SaveGame();
        Context.FamilyTracker.SetComparingFamily(null);
        base.Cancel();
    }

    /// <summary>Gives a heckle that has just been bought its tile.</summary>
    public void AddHeckle(HeckleData heckle) => ItemPanels.AddHeckle(heckle);

    /// <summary>Shows the loadout anew, after a quick loadout has replaced it.</summary>
    public void RefreshFromAppliedPreset()
    {
        SelectCruiserButton.SyncWithPlayerLoadout();
        foreach (ItemButton button in _itemButtons)
            button.RefreshEquippedState();
        ProfileDetails.SyncFromPlayerLoadout();
        SelectCruiserButton.SelectHull(Game.PlayerLoadout.Hull);
        ShowPlayerHull();
    }

    /// <summary>Only the family on display may go on offering something.</summary>
    private void ReconcileModeAwareUi()
    {
        ItemFamily? displayed = Context.DetailsManager.SelectedItemFamily;
        ItemsPage.IsActive = displayed != ItemFamily.Profile;
        foreach ((PurchasableDetails details, ItemFamily family) in Sellers)
        {
            if (family != displayed && details.IsPurchaseModeActive)
                details.ForceExitPurchaseMode();
        }

        ToggleSelectionUi();
    }

    /// <remarks>The selection buttons hide themselves when they are off, so this keeps to the groups around them.</remarks>
    private void ToggleSelectionUi()
    {
        bool isBuying = Sellers.Any(seller => seller.Details.IsPurchaseModeActive);
        foreach (SelectionUiGroup group in _selectionGroups)
            group.SceneObject.IsActive = !isBuying && Context.DetailsManager.SelectedItemFamily is { } family && group.Families.Contains(family);
    }
}

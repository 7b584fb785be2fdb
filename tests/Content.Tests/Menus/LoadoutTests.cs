using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.Buildables.Variants;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Cruisers;
using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Input;
using Ironwake.Engine.Interface.Driving;
using Ironwake.Scenes.BattleScene;
using Ironwake.UI.ScreensScene.LoadoutScreen;
using Ironwake.UI.ScreensScene.LoadoutScreen.Details;
using Ironwake.UI.ScreensScene.LoadoutScreen.Items;
using Ironwake.Utils.Fetchers;

namespace Ironwake.Content.Tests.Menus;

public sealed class LoadoutTests : LoadoutFixture
{
    [Fact]
    public void WhatIsChosenIsWhatFights()
    {
        BuildingKey artillery = StaticPrefabKeys.Buildings.Artillery;
        BodykitData bodykit = BodykitsOf(Raptor)[0];
        (Game.Coins, Game.Credits) = (5_000, 5_000);
        StartGame();

        // Loot arrives after the loadout's scene has been loaded ahead.
        Game.AddUnlockedHull(Raptor);
        OpenLoadout();
        Click("QuickSlot2", "OffenceTab", "NextVariant");
        int variant = Screen.BuildingDetails.CurrentlyDisplayedVariantIndex;
        Click("BuyButton", "OkButton", "CruisersTab", "Raptor", "NextBodykit", "BuyButton", "OkButton", "SelectCruiserButton");
        Assert.Equal((5_000 - bodykit.Cost, 5_000 - StaticData.Variants[variant].VariantCredits), (Game.Coins, Game.Credits));

        Click("FactoryTab", "QuickSlot1");
        Assert.True(Player.Shows("AirFactory"));
        Assert.Equal("Trident", Player.TextOf("ItemName"));
        Assert.Equal((Trident, -1, -1), (Loadout.Hull, Loadout.SelectedBodykit, Loadout.GetSelectedBuildingVariantIndex(artillery.PrefabName)));
        RestartGame();
        OpenLoadout();
        Click("QuickSlot2", "BackButton");
        Game.SelectedLevel = 1;
        Menus.LoadBattleScene();
        RunUntil(() => BattleSceneGod.Instance is { IsReady: true } god && god.Exists(), seconds: 30);

        Cruiser cruiser = BattleSceneGod.Instance!.PlayerCruiser;
        IBuildableWrapper<IBuilding> template = PrefabFactory.GetBuildingWrapperPrefab(artillery);
        IBuilding gun = cruiser.ConstructBuilding(template, cruiser.SlotAccessor.GetFreeSlot(template.Buildable.SlotSpecification), ignoreBuildTime: true);
        Run(0.5f);
        StatVariant change = VariantCatalog.GetStats(variant)!;
        Assert.Equal((HullType.Raptor, bodykit.Index, variant), (cruiser.HullType, cruiser.BodykitId, gun.VariantIndex));
        Assert.Same(PrefabFactory.GetBodykit(StaticPrefabKeys.BodyKits.GetBodykitKey(bodykit.Index)).Paintwork, cruiser.Paintwork);
        Assert.NotEqual(1, change.MaxHealthMultiplier);
        Assert.Equal(template.Buildable.MaxHealth * change.MaxHealthMultiplier, gun.MaxHealth, tolerance: 0.01f);
    }

    [Fact]
    public void EveryItemVariantAndBodyKitCanBeReachedAndFitsThePanel()
    {
        UnlockEverything();
        StartInTheLoadout();
        HashSet<int> variants = [], bodykits = [];
        HashSet<PrefabKey?> items = [];

        foreach (CategoryButton tab in Screen.CategoryButtonsPanel.Tabs.SkipLast(1))
        {
            Click(tab.SceneObject.Name);
            foreach (ItemButton tile in Screen.ItemPanels.CurrentlyShownPanel!.AllButtons)
            {
                Player.Click(tile.SceneObject.Name);
                Assert.Equal(tile.Controls.ItemName.Text, Player.TextOf("ItemName"));
                Assert.Same(tile, Assert.Single(Screen.ItemPanels.CurrentlyShownPanel.AllButtons, other => other.IsOnDisplay));
                Assert.Empty(ScreenLint.FindFaults(Host));
                items.Add(tile.ItemKey);
                (ChoiceArrows arrows, HashSet<int> seen) = tile switch
                {
                    HullButtonV2 => (Screen.BodykitDetails.Arrows, bodykits),
                    BuildingButtonV2 => (Screen.BuildingDetails.Controls.Arrows, variants),
                    _ => (Screen.UnitDetails.Controls.Arrows, variants),
                };
                while (arrows.RightNav.IsVisible)
                {
                    Player.Click(arrows.RightNav.SceneObject.Name);
                    seen.Add(arrows.Current);
                    Assert.Empty(ScreenLint.FindFaults(Host));
                }
            }
        }

        IEnumerable<HullKey> loot = Enumerable.Range(1, StaticData.NUM_OF_LEVELS + 1).SelectMany(StaticData.GetHullsUnlockedInLevel);
        Assert.Empty(loot.Concat<PrefabKey>(StaticData.BuildingKeys).Concat(StaticData.UnitKeys).Except(items));
        Assert.Empty(StaticData.Bodykits.Select(bodykit => bodykit.Index).Except(bodykits));
        Assert.Empty(StaticData.Variants.Where(variant => !variant.IsSpare && items.Any(key => key!.PrefabName == $"{variant.Parent}"))
            .Select(variant => variant.Index).Except(variants));
        Assert.False(Player.Shows("NewMark"));
        Assert.Empty(Warnings);
    }

    [Fact]
    public void ACategoryHoldsFiveAndKeepsItsLastUnit()
    {
        UnlockEverything();
        StartInTheLoadout();
        Click("DefenceTab");
        string[] ashore = [.. Screen.ItemPanels.CurrentlyShownPanel!.AllButtons.Where(tile => !tile.IsInLoadout).Select(tile => tile.SceneObject.Name)];

        Click([.. ashore.Select(name => $"{name}/Toggle")]);
        Assert.Equal(("5", 5), (Player.TextOf("AboardCount"), Loadout.GetBuildingListSize(BuildingCategory.Defence)));
        Assert.True(Player.Shows("LackOfRoom") && !Player.Shows("SelectBuildingButton"));

        Click(ashore[0], "SelectBuildingButton", ashore[^1], "SelectBuildingButton", "ShipTab", "AttackBoat/Toggle");
        Assert.True(Player.Shows("AttackBoat/Tick") && !Player.Shows("SelectUnitButton"));
        Click("Frigate/Toggle", "AttackBoat/Toggle");

        DataProvider.Initialise();
        Assert.Equal([ashore[^1]], Loadout.GetBuildingKeys(BuildingCategory.Defence).Select(key => key.PrefabName).Intersect([ashore[0], ashore[^1]]));
        Assert.Equal([StaticPrefabKeys.Units.Frigate], Loadout.GetUnitKeys(UnitCategory.Naval));
    }

    [Fact]
    public void ANewItemIsMarkedUntilItIsClickedAndLockedOnesAreNotThere()
    {
        Game.ClearNewItems();
        Game.AddUnlockedBuilding(StaticPrefabKeys.Buildings.Mortar);
        StartInTheLoadout();
        Assert.True(Player.Shows("DefenceTab/NewMark") && !Player.Shows("OffenceTab/NewMark") && !Player.CanClick("UltraTab"));

        Click("DefenceTab");
        Assert.True(Player.Shows("Mortar/NewMark") && !Player.Shows("SamSite"));
        Click("Mortar", "OffenceTab", "DefenceTab");
        Assert.False(Player.Shows("NewMark"));
        Assert.Equal("Mortar", Player.TextOf("ItemName"));

        Click("BackButton");
        DataProvider.Initialise();
        Assert.DoesNotContain(StaticPrefabKeys.Buildings.Mortar, Game.NewBuildings.Items);
    }

    [Fact]
    public void TheArrowsFitWhatIsOwnedAndOnlyOfferTheRest()
    {
        VariantData[] variants = [.. StaticData.Variants.Where(variant => variant.Parent == ParentBuildable.Artillery && !variant.IsSpare)
            .OrderBy(variant => variant.VariantCredits).ThenBy(variant => variant.VariantNameStringKeyBase, StringComparer.Ordinal)];
        Game.AddVariant(variants[0].Index);
        StartInTheLoadout();

        Click("OffenceTab", "NextVariant", "NextVariant");
        Assert.Equal([variants[0].Index], Loadout.SelectedVariants);
        Assert.Equal($"{variants[1].VariantCredits}", Player.TextOf("Cost"));

        // The tick box pulses, which must not bring the select button up over the offer.
        Click("Artillery/Toggle");
        Assert.True(Player.Shows("Artillery/Variant") && !Player.Shows("SelectBuildingButton"));

        Click("ShipTab");
        Assert.True(Player.Shows("AboardCount") && !Player.Shows("BuyButton"));
        Click("OffenceTab", "PreviousVariant");
        Assert.Empty(Loadout.SelectedVariants);
        Assert.True(Player.CanClick("SelectBuildingButton") && !Player.Shows("PreviousVariant") && !Player.Shows("Artillery/Variant"));
    }

    [Fact]
    public void OnlyTheOwnHullsArrowsChangeItsBodyKit()
    {
        UnlockEverything();
        (int own, int other) = (BodykitsOf(Trident)[0].Index, BodykitsOf(Raptor)[0].Index);
        Game.PurchasedBodykits.AddRange([own, other]);
        StartInTheLoadout();

        Click("NextBodykit", "Raptor", "NextBodykit");
        Assert.Equal(own, Loadout.SelectedBodykit);
        Click("Trident", "NextBodykit");
        Assert.Equal(-1, Loadout.SelectedBodykit);
        Assert.True(Player.Shows("BuyButton") && !Player.Shows("InCommand"));
        Click("PreviousBodykit", "Eagle/Toggle");
        Assert.Equal((StaticPrefabKeys.Hulls.Eagle, -1), (Loadout.Hull, Loadout.SelectedBodykit));
    }

    [Theory]
    [InlineData("Eagle", null, "Saved hull is not unlocked", 0)]
    [InlineData("Trident", 8, "1 locked item(s) skipped", 2)]
    public void AQuickLoadoutSaysWhatThePlayerDoesNotOwn(string hull, int? variant, string message, int activeSlot)
    {
        Game.SetQuickLoadoutPreset(2, new LoadoutPreset { HullPrefabName = hull, VariantIndices = variant is { } index ? [index] : [] });
        StartInTheLoadout();

        Click("QuickSlot3");

        Player.WaitUntil(() => Player.Sees(message), message);
        Assert.Equal((activeSlot, Trident), (Game.ActiveQuickLoadoutSlot, Loadout.Hull));
    }

    [Fact]
    public void TheProfileIsATabThatTheHubAndADragAlongTheTabsLeadTo()
    {
        StartGame();
        OpenLoadout("ProfileTab");
        Assert.True(Player.Shows("EditNameButton") && !Player.Shows("QuickSlot1"));

        Player.Drag("AircraftTab", new Vector2(-Host.Screen.SafeArea.Width * 0.3f, 0));
        Assert.True(Player.Shows("Artillery") && Player.CanClick("QuickSlot1") && !Player.Shows("EditNameButton"));

        // A click that slips leads back to the same tab.
        Click("ProfileButton");
        Player.Drag("OffenceTab", new Vector2(12, 0));
        Assert.True(Player.Shows("Artillery"));

        Click("ProfileButton");
        Player.Press(KeyCode.Escape);
        OpenLoadout();
        Assert.Equal("Trident", Player.TextOf("ItemName"));
    }

    [Fact]
    public void AComparisonLocksTheOtherFamiliesAndTheChoiceOfHull()
    {
        UnlockEverything();
        StartInTheLoadout();
        Screen.CategoryButtonsPanel.AddIconButton(new CompareButton(), "CompareButton", "Copy").Initialise(Screen.Context);

        Click("Raptor", "CompareButton");
        Assert.False(Player.CanClick("ShipTab") || Player.CanClick("CompareButton") || Player.Shows("SelectCruiserButton"));
        Click("Trident");
        Assert.True(Player.CanClick("ShipTab") && Player.CanClick("CompareButton"));

        Screen.Context.DetailsManager.ShowDetails(PrefabFactory.GetCruiserPrefab(Trident));
        Screen.Context.DetailsManager.CompareWithSelectedItem(PrefabFactory.GetCruiserPrefab(Raptor));
        Assert.Equal(ComparisonState.Comparing, Screen.Context.ComparisonState.Value);
        Assert.Equal(("Trident", "Raptor"), (Player.TextOf("CruiserDetails/ItemName"), Player.TextOf("ComparedCruiser/ItemName")));
        Assert.Equal(2, Screen.ItemPanels.CurrentlyShownPanel!.AllButtons.Count(tile => tile.IsOnDisplay));
        Assert.False(Player.Shows("NextBodykit"));
    }

    [Fact]
    public void AUnitWhoseTemplateIsThereShowsItsSpeedAndIsSelectedLikeAnyOther()
    {
        UnlockEverything();
        StartInTheLoadout();
        UnitButtonV2 tile = (UnitButtonV2)Screen.ItemPanels.GetPanel(ItemType.Ship).AllButtons[1];
        tile.SetUnitPrefab(PrefabFactory.GetUnitWrapperPrefab(tile.UnitKey));

        Click("ShipTab", tile.UnitKey.PrefabName, "NextVariant", "PreviousVariant", "SelectUnitButton");
        Assert.True(Player.Shows("Speed") && tile.IsInLoadout);

        Screen.Context.DetailsManager.ShowHullFromCatalog(DisplayCatalogProvider.GetHull(Raptor.PrefabPath), null);
        Assert.True(Player.CanClick("SelectCruiserButton") && !Player.Shows("SelectUnitButton") && !tile.IsOnDisplay);
    }

    [Fact]
    public void TheHeckleListFillsAFewTilesAtATime()
    {
        Game.PurchasedHeckles.Clear();
        Game.PurchasedHeckles.AddRange(Enumerable.Range(0, 30));
        StartInTheLoadout();
        HeckleItemsPanel list = (HeckleItemsPanel)Screen.ItemPanels.GetPanel(ItemType.Heckle);
        int atFirst = list.AllButtons.Count;

        Screen.ItemPanels.ShowItemsPanel(ItemType.Heckle);
        Screen.AddHeckle(StaticData.Heckles[200]);
        Run(0.1f);
        Player.ClickText("651");

        Assert.Equal((12, 30, 3), (atFirst, list.AllButtons.Count, list.CurrentHeckleButton!.HeckleData.Index));
    }

    [Fact]
    public void EachWayBackLeadsToTheScreenBeneath()
    {
        StartGame();
        Player.Click("LoadoutButton");
        Player.Click("ShopButton");
        Player.Click("BodykitsTab");

        Player.Press(KeyCode.Escape);
        Player.WaitFor("CruisersTab");
        Assert.IsType<InfiniteLoadoutScreenController>(Menus.CurrentScreen);

        Player.Press(KeyCode.Escape);
        Assert.Same(Menus.HomeScreen, Menus.CurrentScreen);
    }

    [Fact]
    public void TheTimingProbeChangesHullAndCaptainAndSpendsNothing()
    {
        Game.AddUnlockedHull(Raptor);
        Game.Coins = 5_000;
        StartInTheLoadout();
        CaptainExoKey captain = Loadout.CurrentCaptain;
        bool isQuitting = false;
        Host.QuitRequested += _ => isQuitting = true;

        // With its switches off, as for every player, the flow only waits.
        Screen.StartRoutine(Screen.AutoQuitFlowQuitAfterDelay());
        Run(5);
        Assert.Equal((Trident, false), (Loadout.Hull, isQuitting));

        Screen.StartRoutine(Screen.RunAgentLoadoutInteractionProbe());
        Run(2);

        Assert.Equal((Raptor, 5_000), (Loadout.Hull, Game.Coins));
        Assert.NotEqual(captain, Loadout.CurrentCaptain);
        Assert.True(Player.Shows("BuyButton"));

        InfiniteLoadoutScreenController.RequestAgentAutomationQuit("test");
        RunUntil(() => isQuitting, seconds: 1);
    }
}

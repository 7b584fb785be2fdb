using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers.Slots;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Input;
using Ironwake.Engine.Interface;
using Ironwake.Engine.Physics;
using Ironwake.UI;
using Ironwake.UI.BattleScene.Buttons;
using Ironwake.Utils.BattleScene;
using Ironwake.Utils.Fetchers;
using Ironwake.Utils.Localisation;
using Keys = Ironwake.Data.Static.StaticPrefabKeys;

namespace Ironwake.Content.Tests.Hud;

public sealed class BuildMenuTests : HudFixture
{
    [Theory]
    [InlineData(Faction.Blues)]
    [InlineData(Faction.Reds)]
    public void APlayerOnEitherSideBuildsProducesRepairsTargetsAndDeletes(Faction side)
    {
        Role = BattleRole.Lone with { OwnFaction = side };
        Open();
        Assert.Contains(Game.PlayerName, Driver.TextOf(side == Faction.Blues ? "LeftCruiserHealth" : "RightCruiserHealth"));

        Driver.Click("FactoryButton");
        Driver.Click(Keys.Buildings.NavalFactory.PrefabName);
        Driver.Wait(SettlingTimeInS);
        Slot bow = Assert.Single(MarkedSlots);
        Driver.Click(MarkerOf(bow));
        IFactory factory = Assert.IsAssignableFrom<IFactory>(bow.Building.Value);

        string boat = Keys.Units.AttackBoat.PrefabName;
        Tap(factory);
        Driver.Wait(1);
        Hud.LeftPanel.BuildMenu.GetUnitButtons(UnitCategory.Naval)[0].TriggerClick();
        Assert.Null(factory.UnitWrapper);

        RunUntil(() => factory.BuildableState == BuildableState.Completed, seconds: 60);
        Driver.Click(boat);
        RunUntil(() => Player.UnitMonitor.AliveUnits.Any(unit => unit.Velocity.X != 0), seconds: 60);

        factory.TakeDamage(factory.MaxHealth / 2, null);
        Tap(factory);
        Assert.False(Driver.Shows("TargetButton"));
        Driver.Click("RepairButton");
        Driver.WaitUntil(() => Player.Status.GetRepairDrones(factory).Value > 0, "drones repair the factory");

        Driver.Click(boat);
        Assert.True(factory.IsUnitPaused.Value);

        Tap(factory);
        Driver.Hold("DeleteButton", 0.6f);
        Assert.False(factory.IsDestroyed);
        Driver.Hold("DeleteButton", 1.2f);
        Assert.True(factory.IsDestroyed);
        Driver.Wait(1);
        Assert.False(Driver.Shows(boat));

        Driver.Click(side == Faction.Blues ? "RightCruiserButton" : "LeftCruiserButton");
        Driver.Wait(2 * SettlingTimeInS);
        Tap(Enemy);
        Driver.Click("TargetButton");
        Assert.True(God.Components.TargetIndicator.SceneObject.IsActive);
        Assert.False(Driver.Shows("DeleteButton"));
        Driver.Click("DefenceButton");
    }

    [Fact]
    public void ABuildingCanBeDraggedOntoASlot()
    {
        Open();
        Slot deck = Player.SlotAccessor.GetAllSlots(SlotType.Deck)[0];

        Driver.Click("DefenceButton");
        Driver.Drag(Keys.Buildings.ShipTurret.PrefabName, MarkerOf(deck));

        Assert.Equal(Keys.Buildings.ShipTurret.PrefabName, deck.Building.Value?.PrefabName);
        Assert.False(Driver.Shows("ClickAndDragIcon"));
    }

    [Fact]
    public void WhoDragsTheViewOverAMarkedSlotBuildsNothingButAHurriedClickDoes()
    {
        Open();
        Driver.Click("DefenceButton");
        Driver.Click(Keys.Buildings.ShipTurret.PrefabName);
        Driver.Wait(SettlingTimeInS);
        Slot slot = MarkedSlots.First();
        Vector2 marker = Host.Drawing.MainCamera!.WorldToScreen(MarkerOf(slot).Transform.Position2D);

        Host.DragPointer(marker with { Y = Host.Screen.Size.Y / 4 }, marker);
        Assert.True(slot.IsFree);

        Host.DragPointer(marker, marker + new Vector2(15, 0));
        Assert.False(slot.IsFree);
    }

    [Fact]
    public void ADoubleClickOnASlotLeavesTheMenuOpenForTheNextStation()
    {
        Unlock(Keys.Buildings.DroneStation4);
        Open();
        Driver.Click("FactoryButton");
        Driver.Click(Keys.Buildings.DroneStation.PrefabName);
        Driver.Wait(SettlingTimeInS);

        Driver.Click(MarkerOf(MarkedSlots.First()));
        Host.ClickAt(Host.Input.PointerPosition);

        Assert.Single(Player.BuildingMonitor.AliveBuildings);
        Assert.NotEmpty(MarkedSlots);
    }

    [Fact]
    public void AFaintButtonShowsItsBuildingButMarksNoSlots()
    {
        Open();
        Driver.Click("OffenceButton");
        Driver.Wait(1);
        BuildingButtonController artillery = (BuildingButtonController)Hud.LeftPanel.BuildMenu.GetBuildingButtons(BuildingCategory.Offence)[0];
        Assert.False(artillery.Enabled);

        Host.ClickOn(artillery.SceneObject);
        Assert.Same(artillery.Buildable, God.UIManager.ShownItem);
        Assert.Empty(MarkedSlots);

        Build(Player, Keys.Buildings.DroneStation);
        Assert.Contains("6", Driver.TextOf("SecondDigit"));
        Assert.True(artillery.Enabled);
    }

    [Fact]
    public void HoveringPreviewsABuildingAndLeavingBringsTheSelectionBack()
    {
        Open();
        Driver.Click("DefenceButton");
        Tap(Player);

        Driver.Hover(Keys.Buildings.ShipTurret.PrefabName);
        Assert.IsAssignableFrom<IBuilding>(Hud.ItemDetails.SelectedItem.Value);
        Driver.Hover("MainMenuButton");
        Assert.Same(Player, Hud.ItemDetails.SelectedItem.Value);

        Host.ClickAt(Host.Screen.Size * new Vector2(0.95f, 0.8f));
        Assert.Null(Hud.ItemDetails.SelectedItem.Value);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AStationIsUpgradedInPlaceAlsoToATierThatTheLoadoutLacks(bool byKey)
    {
        Game.AddUnlockedBuilding(Keys.Buildings.DroneStation4);
        Game.PlayerLoadout.RemoveBuildItem(BuildingCategory.Factory, Keys.Buildings.DroneStation4);
        Open();
        IBuilding station = Build(Player, Keys.Buildings.DroneStation);
        Build(Player, Keys.Buildings.DroneStation8);
        Slot slot = Player.SlotAccessor.GetSlot(station)!;
        int cost = DroneStationUpgrade.GetDiscountedDroneCost(
            PrefabFactory.GetBuildingWrapperPrefab(Keys.Buildings.DroneStation4).Buildable.NumOfDronesRequired);

        Tap(station);
        Driver.WaitFor(Keys.Buildings.DroneStation4.PrefabName);
        Assert.False(Driver.Shows(Keys.Buildings.NavalFactory.PrefabName));
        Assert.Equal($"{cost}", Driver.TextOf($"{Keys.Buildings.DroneStation4.PrefabName}/Drones"));
        if (byKey)
            Driver.Press(Game.Hotkeys.DroneStation);
        else
            Driver.Click(Keys.Buildings.DroneStation4.PrefabName);
        Driver.Wait(1);

        Assert.Equal((Keys.Buildings.DroneStation4.PrefabName, cost), (slot.Building.Value!.PrefabName, slot.Building.Value.NumOfDronesRequired));
        Assert.Same(slot.Building.Value, Hud.ItemDetails.SelectedItem.Value);
        Assert.Empty(MarkedSlots);

        Driver.Click("FactoryButton");
        Driver.WaitFor(Keys.Buildings.NavalFactory.PrefabName);
        Assert.False(Driver.Shows(Keys.Buildings.DroneStation4.PrefabName));
    }

    [Fact]
    public void AStationThatIsFinishedBesideItsOpenMenuCannotPayForItsUpgrade()
    {
        Unlock(Keys.Buildings.DroneStation4);
        Open();
        IBuildableWrapper<IBuilding> template = PrefabFactory.GetBuildingWrapperPrefab(Keys.Buildings.DroneStation);
        IBuilding station = Player.ConstructBuilding(template, Player.SlotAccessor.GetFreeSlot(template.Buildable.SlotSpecification));
        Tap(station);
        Driver.WaitFor(Keys.Buildings.DroneStation4.PrefabName);
        station.FinishConstruction();
        Driver.Wait(SettlingTimeInS);
        Assert.False(Driver.CanClick(Keys.Buildings.DroneStation4.PrefabName));

        Player.DroneManager.NumOfDrones++;
        Driver.Click(Keys.Buildings.DroneStation4.PrefabName);
        Assert.True(station.IsDestroyed);
    }

    [Fact]
    public void KeysAndPlacesAgreeAfterALookAtAStationsUpgradesWhichStayInFront()
    {
        Unlock(Keys.Buildings.DroneStation4, Keys.Buildings.DroneStation8);
        Open();
        IBuilding station = Build(Player, Keys.Buildings.DroneStation);
        Tap(station);
        Driver.WaitFor(Keys.Buildings.DroneStation8.PrefabName);

        Driver.Click("FactoryButton");
        Assert.Equal(PanelState.Hidden, Hud.LeftPanel.BuildMenu.SelectorPanel.TargetState);
        Driver.Click("FactoryButton");
        Driver.WaitFor(Keys.Buildings.NavalFactory.PrefabName);

        Driver.Press(Game.Hotkeys.DroneStation);
        Assert.Equal(Keys.Buildings.DroneStation4.PrefabName, (God.UIManager.ShownItem as IBuilding)?.PrefabName);
    }

    [Fact]
    public void TheMenuOfABlockedFactoryStillShowsWhatWasChosen()
    {
        Open();
        IFactory factory = Assert.IsAssignableFrom<IFactory>(Build(Player, Keys.Buildings.NavalFactory));
        factory.StartBuildingUnit(PrefabFactory.GetUnitWrapperPrefab(Keys.Units.AttackBoat));
        RunUntil(() => factory.UnitUnderConstruction is not null, seconds: 10);

        factory.UnitUnderConstruction!.Destroy();
        factory.PauseBuildingUnit();
        Tap(factory);
        Driver.Wait(1);

        Assert.True(Driver.Shows($"{Keys.Units.AttackBoat.PrefabName}/Disc/Progress"));
    }

    [Fact]
    public void TakenSlotsDontLookFreeAndATapReachesTheirBuilding()
    {
        Open();
        IBuilding factory = Build(Player, Keys.Buildings.NavalFactory);
        Slot bow = Player.SlotAccessor.GetSlot(factory)!;
        string free = MarkerOf(Player.SlotAccessor.GetAllSlots(SlotType.Deck)[0]).GetRequiredComponent<SpriteRenderer>().Sprite!.Name;

        Driver.Click("FactoryButton");
        Driver.Click(Keys.Buildings.NavalFactory.PrefabName);
        Driver.Wait(SettlingTimeInS);

        Assert.Equal([bow], MarkedSlots);
        Assert.NotEqual(free, MarkerOf(bow).GetRequiredComponent<SpriteRenderer>().Sprite!.Name);
        Tap(factory);
        Assert.Same(factory, God.UIManager.ShownItem);
    }

    [Fact]
    public void DeleteStaysUnderThePointerWhenRepairComesAndGoes()
    {
        Open();
        IBuilding turret = Build(Player, Keys.Buildings.ShipTurret);
        Tap(turret);
        Driver.Wait(1);
        Vector2 place = Hud.RightPanel.InformatorPanel.Buttons.DeleteButton.Transform.Position2D;

        turret.TakeDamage(turret.MaxHealth / 2, null);
        Host.Advance();
        Host.Advance();

        Assert.True(Driver.Shows("RepairButton"));
        Assert.Equal(place, Hud.RightPanel.InformatorPanel.Buttons.DeleteButton.Transform.Position2D);
    }

    [Theory]
    [InlineData(2)]
    [InlineData(15)]
    [InlineData(31)]
    public void ADoubleClickChoosesTheEnemysCruiserAlsoIfTheCameraFliesThereAtTheFirstOrItIsABoss(int level)
    {
        Open(level);
        Driver.Press(KeyCode.X);
        Driver.Wait(SettlingTimeInS);

        Vector2 place = Host.Drawing.MainCamera!.WorldToScreen(Enemy.Position);
        Host.ClickAt(place);
        Driver.Wait(0.2f);

        // A finger doesn't hit the same spot twice.
        Host.ClickAt(place + new Vector2(20, 0));
        Assert.Equal(Enemy, God.TargetHelper.UserChosenTarget);

        Driver.Click("TargetButton");
        Assert.Null(God.TargetHelper.UserChosenTarget);
    }

    [Fact]
    public void TheFirstBuildingThatIsChosenBringsAHintOnPlacing()
    {
        string hint = LocTableCache.TutorialTable.GetString("Steps/Touchdrag");
        Open();
        Driver.Click("DefenceButton");
        Driver.Click(Hud.LeftPanel.BuildMenu.GetBuildingButtons(BuildingCategory.Defence)[0].Buildable.PrefabName);
        Driver.Wait(SettlingTimeInS);
        Assert.True(Driver.Sees(hint));

        // Whoever taps its words still holds the building.
        Host.ClickOn(God.TutorialInitialiser.ExplanationPanel.TextDisplayer.SceneObject);
        Assert.NotEmpty(MarkedSlots);
    }

    [Fact]
    public void WhatTheLoadoutLacksHasNoButtonAndOpensNothing()
    {
        Game.PlayerLoadout.SelectedUnits[UnitCategory.Naval].Clear();
        Open();
        IBuilding factory = Build(Player, Keys.Buildings.NavalFactory);

        Tap(factory);
        Hud.LeftPanel.BuildMenu.GetBuildingCategoryButton(BuildingCategory.Ultra).TriggerClick();

        Assert.Same(factory, God.UIManager.ShownItem);
        Assert.False(Driver.Shows("UltraButton"));
        Assert.Equal(PanelState.Hidden, Hud.LeftPanel.BuildMenu.SelectorPanel.TargetState);
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(31, false)]
    public void ABossCannotBeNuked(int level, bool isOffered)
    {
        Unlock(Keys.Buildings.NukeLauncher);
        Start(level);

        Assert.Equal(isOffered, Enemy.IsCruiser);
        Assert.Equal(isOffered, Hud.LeftPanel.BuildMenu.GetBuildingButtons(BuildingCategory.Ultra).Count > 0);
    }

    [Theory]
    [InlineData(1920, 1080)]
    [InlineData(1024, 768)]
    [InlineData(2520, 1080)]
    public void NoPanelHidesASlotOfAnyHull(int width, int height)
    {
        Unlock([.. StaticData.BuildingKeys]);
        Host.Screen.Resize(new Vector2(width, height));
        List<string> hidden = [];

        foreach (HullKey hull in StaticData.HullKeys)
        {
            Game.PlayerLoadout.Hull = hull;
            Start();
            God.UIManager.SelectBuildingGroup(BuildingCategory.Defence);
            God.UIManager.ShowCruiserDetails(Player);
            Hud.RightPanel.InformatorPanel.ExtendedPanel.Show();
            Run(SettlingTimeInS);

            Camera camera = Host.Drawing.MainCamera!;
            List<Graphic> shown = Host.Scenes.Active.FindAll<Canvas>().Single(canvas => canvas.SceneObject.Name == "Hud")
                .SceneObject.GetComponentsInChildren<Graphic>();
            foreach (Slot slot in Player.SlotAccessor.GetEverySlot())
            {
                Rect marker = MarkerOf(slot).GetRequiredComponent<Shape>().Bounds;
                Rect onScreen = Rect.FromCorners(camera.WorldToScreen(marker.Min), camera.WorldToScreen(marker.Max));
                if (onScreen.Max.Y > height || shown.Exists(graphic => graphic.RectTransform.WorldBounds.Overlaps(onScreen)))
                    hidden.Add($"{hull.PrefabName} {slot.Type} up to {onScreen.Max.Y}");
            }
        }

        Assert.True(hidden.Count == 0, string.Join('\n', hidden));
    }
}

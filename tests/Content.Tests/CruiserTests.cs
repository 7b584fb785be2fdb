using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Buildables.Boost;
using Ironwake.Buildables.Buildings;
using Ironwake.Content.Layouts.Backdrops;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Slots;
using Ironwake.Data.Static;
using Ironwake.Effects;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Input;
using Ironwake.Engine.Physics;
using Ironwake.Targets.TargetDetectors;
using Ironwake.Tests.Buildables;
using Ironwake.UI;
using Ironwake.Utils.Fetchers;
using NSubstitute;

namespace Ironwake.Content.Tests;

public sealed class CruiserTests : CruiserFixture
{
    [Fact]
    public void TheCruisersFaceEachOther()
    {
        Start();

        Assert.Equal((-35, 35), (Player.Position.X, Enemy.Position.X));
        Assert.Equal((false, true), (Player.Rotation.IsMirrored, Enemy.Rotation.IsMirrored));
        Assert.True(Player.IsPlayerCruiser && !Enemy.IsPlayerCruiser);
        Assert.Equal((Faction.Blues, Faction.Reds), (Player.Faction, Enemy.Faction));
        Assert.Equal((4, 4), (Player.DroneManager.NumOfDrones, Enemy.DroneManager.NumOfDrones));

        // The bows look at each other, and everything stands on the hull.
        Assert.All([Player, Enemy], cruiser =>
        {
            Slot bow = cruiser.SlotAccessor.GetAllSlots(SlotType.Bow)[0];
            Assert.True(MathF.Abs(bow.Position.X) < MathF.Abs(cruiser.Position.X));
            Rect bounds = cruiser.GetCameraFocusBounds();
            Assert.InRange(bounds.Width, 14, 26);
            Assert.All(cruiser.SlotAccessor.GetEverySlot(), slot => Assert.InRange(slot.Position.X, bounds.X, bounds.Max.X));
        });
    }

    [Fact]
    public void RichCruisersStartWithFourTimesTheDrones()
    {
        Settings.RichMode = true;
        Start();
        Assert.Equal(16, Player.DroneManager.NumOfDrones);
    }

    [Fact]
    public void ACruiserIsFitForBattleWithoutItsSound()
    {
        // No frame has passed, so nothing has been loaded.
        Start(enemy: StaticPrefabKeys.Hulls.Dozizired);
        Enemy.GetComponent<ClickHandlerWrapper>()!.OnPointerClick(default);

        UiManager.Received(1).ShowCruiserDetails(Enemy);
        Assert.Single(Enemy.CruiserSpecificFactories.GlobalBoostProviders.BoostTypeToBoostProvider(BoostType.BuildRateShield));
    }

    [Fact]
    public void FogHidesTheEnemysBuildingsWithAllTheirSignsButNotThePlayers()
    {
        Start();
        IBuildableWrapper<IBuilding> generator = PrefabFactory.GetBuildingWrapperPrefab(StaticPrefabKeys.Buildings.StealthGenerator);

        Assert.Equal((false, true), (Hides(Player), Hides(Enemy)));

        bool Hides(Cruiser cruiser)
        {
            Slot slot = cruiser.SlotAccessor.GetFreeSlot(generator.Buildable.SlotSpecification);
            IBuilding building = cruiser.ConstructBuilding(generator, slot, ignoreBuildTime: true);
            Assert.True(cruiser.Fog.IsVisible);
            return FindTopLayer(cruiser.SceneObject.GetChild("Fog"), false)
                > Math.Max(FindTopLayer(building.HealthBar.SceneObject, true), FindTopLayer(slot.SceneObject, true));
        }

        static int FindTopLayer(SceneObject root, bool includeInactive) =>
            root.GetComponentsInChildren<Renderer>(includeInactive).Max(renderer => renderer.SortingLayer);
    }

    [Fact]
    public void DronesBuildWhatIsPlacedAndRepairTheHull()
    {
        Start();
        Slot slot = Player.SlotAccessor.GetAllSlots(SlotType.Deck)[0];
        List<string> events = [];
        Player.BuildingStarted += (_, _) => events.Add("started");
        Player.BuildingCompleted += (_, _) => events.Add("completed");
        Player.BuildingDestroyed += (_, _) => events.Add("destroyed");

        IBuilding building = Player.ConstructBuilding(RegisterBuilding(), slot);
        Assert.Equal(slot.BuildingPlacementPoint, building.Position - new Vector2(0, building.Size.Y / 2), Near);
        Assert.Equal(4, building.DroneConsumer!.NumOfDrones);
        Run(2);
        Assert.Equal(BuildableState.Completed, building.BuildableState);

        Player.TakeDamage(100, null);
        Enemy.TakeDamage(100, null);
        Player.DroneFocuser.ToggleDroneConsumerFocus(Player.RepairManager.GetDroneConsumer(Player), isTriggeredByPlayer: true);
        Run(5);
        Assert.InRange(Player.Health, Player.MaxHealth - 80, Player.MaxHealth - 70);
        Assert.Equal(Enemy.MaxHealth - 100, Enemy.Health);

        building.Destroy();
        Assert.Equal(["started", "completed", "destroyed"], events);
    }

    [Fact]
    public void ATapMeansWhatLiesThere()
    {
        Start();
        SceneObject camera = Host.Scenes.Active.Create("Camera");
        camera.Transform.Position2D = Enemy.Position;
        camera.AddComponent(new Camera { OrthographicSize = 15 });
        IBuilding building = Enemy.ConstructBuilding(RegisterBuilding(), Enemy.SlotAccessor.GetAllSlots(SlotType.Deck)[0], true);
        Enemy.ConstructBuilding(
            PrefabFactory.GetBuildingWrapperPrefab(StaticPrefabKeys.Buildings.GlobeShield), Enemy.SlotAccessor.GetAllSlots(SlotType.Platform)[0], true);
        Slot freeSlot = Enemy.SlotAccessor.GetAllSlots(SlotType.Deck)[1];
        Run(1);

        Tap(building.Position);
        UiManager.Received(1).SelectBuilding(building);

        // The turret's reach and the shield cover the hull, but a tap means the hull.
        Tap(Enemy.Position with { Y = Backdrop.SeaLevel + 1 });
        UiManager.Received(1).ShowCruiserDetails(Enemy);

        // On a hull that lies before its buildings, the one under the pointer is meant all the same.
        Host.Input.ReportPointer(Host.Drawing.MainCamera!.WorldToScreen(building.Position));
        Host.Advance();
        ClickHandlerWrapper hull = Enemy.GetComponent<ClickHandlerWrapper>()!;
        hull.OnPointerClick(default);
        UiManager.Received(2).SelectBuilding(building);
        hull.OnPointerClick(default);
        Weapons.Received(1).ToggleChosenTarget(building);

        bool isSlotTapped = false;
        freeSlot.Clicked += (_, _) => isSlotTapped = true;
        freeSlot.IsVisible = true;
        Tap(freeSlot.Position + new Vector2(0, 0.8f));
        Assert.True(isSlotTapped);
        Assert.True(freeSlot.IsFree, "The player has built on the enemy's cruiser.");
    }

    [Fact]
    public void ATapInTheEnemysFogFindsNothingThatCannotBeSeen()
    {
        Start();
        SceneObject view = Host.Scenes.Active.Create("Camera");
        view.AddComponent(new Camera { OrthographicSize = 15 });
        IBuildableWrapper<IBuilding> turret = RegisterBuilding();

        IBuilding own = TapInFog(Player);
        UiManager.Received(3).SelectBuilding(own);

        IBuilding enemys = TapInFog(Enemy);
        UiManager.Received(2).SelectBuilding(enemys);
        UiManager.Received(1).ShowCruiserDetails(Enemy);

        // While it gathers, when it is thick, and while it lifts.
        IBuilding TapInFog(Cruiser cruiser)
        {
            view.Transform.Position2D = cruiser.Position;
            IBuilding building = cruiser.ConstructBuilding(turret, cruiser.SlotAccessor.GetAllSlots(SlotType.Deck)[0], true);
            cruiser.Fog.IsVisible = true;
            Run(1);
            Tap(building.Position);
            Tap(building.Position);
            cruiser.Fog.IsVisible = false;
            Run(0.5f);
            Tap(building.Position);
            return building;
        }
    }

    [Theory]
    [InlineData(false, 1, 4, 3)]
    [InlineData(false, 0.8f, 3, 3)]
    [InlineData(true, 1, 1, 12)]
    public void APlacementCanBeCheaperOrNeedOneDroneOnly(bool ignoreDrones, float multiplier, int drones, float seconds)
    {
        Start();
        Player.SelectedBuildingPrefab = RegisterBuilding();
        IBuilding building = Player.ConstructSelectedBuilding(
            Player.SlotAccessor.GetAllSlots(SlotType.Deck)[0], false, ignoreDrones, multiplier);
        Assert.Equal((drones, seconds), (building.NumOfDronesRequired, building.BuildTimeInS));
    }

    [Fact]
    public void BoostsOfOneTypeEndTogether()
    {
        Start();
        GlobalBoostProviders boosts = Player.CruiserSpecificFactories.GlobalBoostProviders;
        Player.AddBoost(new BoostStats(BoostType.BuildRateShip, 1.5f));
        Player.AddBoost(new BoostStats(BoostType.BuildRateShip, 2));
        Player.AddBoost(new BoostStats(BoostType.FireRateOffense, 2));

        Player.RemoveBoost(new BoostStats(BoostType.BuildRateShip));

        Assert.Empty(boosts.BoostTypeToBoostProvider(BoostType.BuildRateShip));
        Assert.Equal(2, Assert.Single(boosts.BoostTypeToBoostProvider(BoostType.FireRateOffense)).BoostMultiplier);
    }

    [Fact]
    public void TheFirstCruiserLostDecidesAndLeavesAWreck()
    {
        Start();
        CruiserDestroyedMonitor monitor = new(Player, Enemy);
        List<bool> victories = [];
        monitor.CruiserDestroyed += (_, e) => victories.Add(e.WasPlayerVictory);
        _ = new CruiserDeathManager(Player, Enemy);

        Enemy.Destroy();
        Player.Destroy();
        Run(1);

        Assert.Equal([true], victories);
        Assert.False(Enemy.Exists());
        SceneObject wreck = Host.Scenes.Active.Roots.Single(root => root.Name == "RaptorDeath");
        Assert.True(wreck.IsActive);
        Assert.Equal(35, wreck.Transform.Position.X);
        Assert.True(wreck.Transform.IsMirrored);
    }

    [Fact]
    public void WhatIsToOutlastACruiserStaysWhereItWas()
    {
        Start();
        SceneObject buoy = Enemy.SceneObject.AddChild("Buoy", new Vector2(14, 1));
        Vector2 place = buoy.Transform.Position2D;
        Enemy.PersistentObjects = [buoy];

        Enemy.Destroy();
        Run(1);
        Assert.Equal((false, true, place), (Enemy.Exists(), buoy.Exists(), buoy.Transform.Position2D));
    }

    [Fact]
    public void ACruiserSinksInTheBodykitThatItWears()
    {
        const int HarbourRust = 12;
        Start(HarbourRust);
        _ = new CruiserDeathManager(Player, Enemy);
        Run(1);
        Bodykit kit = PrefabFactory.GetBodykit(StaticPrefabKeys.BodyKits.GetBodykitKey(HarbourRust));
        Assert.Equal(("Harbour Rust", kit.BodykitImage), (Player.Name, Player.Sprite));
        Assert.Same(kit.Paintwork, Player.SceneObject.GetChild(Cruiser.PaintworkName).GetRequiredComponent<SpriteRenderer>().Sprite);
        Sprite? plainEnemy = Enemy.Sprite;

        Player.Destroy();
        Enemy.Destroy();

        Assert.Equal([kit.BodykitImage, kit.Paintwork], FindWreck("Trident"));
        Assert.Equal([plainEnemy, null], FindWreck("Raptor"));
    }

    private static bool Near(Vector2 one, Vector2 other) => Vector2.Distance(one, other) < 0.01f;

    private IEnumerable<Sprite?> FindWreck(string hull) => Host.Scenes.Active.Roots.Single(root => root.Name == $"{hull}Death")
        .GetRequiredComponent<CruiserDeathExplosion>().WreckRenderers.Select(renderer => renderer.Sprite);

    private IBuildableWrapper<IBuilding> RegisterBuilding() =>
        Host.Assets.RegisterTemplate("Turret", () =>
        {
            SceneObject wrapper = BuildableTemplates.Build(new Turret(), new Vector2(2, 1));
            SceneObject reach = wrapper.GetChild("Body").AddChild("Reach");
            reach.AddComponent(new CircleShape(40));
            reach.AddComponent(new TargetDetectorController());
            wrapper.AddComponent(new BuildingWrapper());
            return wrapper;
        }).Root.GetRequiredComponent<BuildingWrapper>();

    private void Tap(Vector2 place)
    {
        Host.Input.ReportPointer(Host.Drawing.MainCamera!.WorldToScreen(place));
        foreach (bool isDown in (ReadOnlySpan<bool>)[false, true, false])
        {
            Host.Input.ReportButton(PointerButton.Primary, isDown);
            Host.Advance();
        }

        // The next tap isn't the second half of a double click.
        Run(1);
    }

    private sealed class Turret() : Building(new BuildingSettings
    {
        KeyName = "Turret",
        MaxHealth = 100,
        NumOfDronesRequired = 4,
        BuildTimeInS = 3,
        Category = BuildingCategory.Defence,
        SlotType = SlotType.Deck,
    });
}

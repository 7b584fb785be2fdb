using System.Numerics;
using Ironwake.Content.Layouts.Backdrops;
using Ironwake.Buildables;
using Ironwake.Buildables.Boost;
using Ironwake.Buildables.BuildProgress;
using Ironwake.Buildables.Buildings;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Slots;
using Ironwake.Data.Models;
using Ironwake.Data.Settings;
using Ironwake.Data.Static;
using Ironwake.Effects.Explosions;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Input;
using Ironwake.Engine.Physics;
using Ironwake.Scenes.BattleScene;
using Ironwake.Targets.TargetDetectors;
using Ironwake.Targets.TargetTrackers.UserChosen;
using Ironwake.Tests.Buildables;
using Ironwake.UI.BattleScene.Manager;
using Ironwake.UI.Cameras;
using Ironwake.UI.ScreensScene.ProfileScreen;
using Ironwake.Utils;
using Ironwake.Utils.Factories;
using Ironwake.Utils.Fetchers;
using NSubstitute;

namespace Ironwake.Content.Tests;

/// <summary>Trident and Raptor face each other, with all the services of a battle.</summary>
public sealed class CruiserTests : IDisposable
{
    private const int FramesInASecond = 60;

    private readonly GameHost _host = new();
    private readonly UIManager _uiManager = Substitute.For<UIManager>();
    private readonly SettingsModel _settings = new();

    private Cruiser _player = null!;
    private Cruiser _enemy = null!;

    public void Dispose()
    {
        FactoryProvider.Clear();
        _host.Dispose();
    }

    [Fact]
    public void TheCruisersFaceEachOther()
    {
        Start();

        Assert.Equal((-35, 35), (_player.Position.X, _enemy.Position.X));
        Assert.Equal((false, true), (_player.Rotation.IsMirrored, _enemy.Rotation.IsMirrored));
        Assert.True(_player.IsPlayerCruiser && !_enemy.IsPlayerCruiser);
        Assert.Equal((Faction.Blues, Faction.Reds), (_player.Faction, _enemy.Faction));
        Assert.Equal((4, 4), (_player.DroneManager.NumOfDrones, _enemy.DroneManager.NumOfDrones));

        // The bows look at each other, and everything stands on the hull.
        Assert.All([_player, _enemy], cruiser =>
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
        _settings.RichMode = true;
        Start();
        Assert.Equal(16, _player.DroneManager.NumOfDrones);
    }

    [Fact]
    public void DronesBuildWhatIsPlacedAndRepairTheHull()
    {
        Start();
        Slot slot = _player.SlotAccessor.GetAllSlots(SlotType.Deck)[0];
        List<string> events = [];
        _player.BuildingStarted += (_, _) => events.Add("started");
        _player.BuildingCompleted += (_, _) => events.Add("completed");
        _player.BuildingDestroyed += (_, _) => events.Add("destroyed");

        IBuilding building = _player.ConstructBuilding(RegisterBuilding(), slot);
        Assert.Equal(slot.BuildingPlacementPoint, building.Position - new Vector2(0, building.Size.Y / 2), Near);
        Assert.Equal(4, building.DroneConsumer!.NumOfDrones);
        Advance(2);
        Assert.Equal(BuildableState.Completed, building.BuildableState);

        _player.TakeDamage(100, null);
        _enemy.TakeDamage(100, null);
        _player.DroneFocuser.ToggleDroneConsumerFocus(_player.RepairManager.GetDroneConsumer(_player), isTriggeredByPlayer: true);
        Advance(5);
        Assert.InRange(_player.Health, _player.MaxHealth - 80, _player.MaxHealth - 70);
        Assert.Equal(_enemy.MaxHealth - 100, _enemy.Health);

        building.Destroy();
        Assert.Equal(["started", "completed", "destroyed"], events);
    }

    [Fact]
    public void ATapMeansWhatLiesThere()
    {
        Start();
        SceneObject camera = _host.Scenes.Active.Create("Camera");
        camera.Transform.Position2D = _enemy.Position;
        camera.AddComponent(new Camera { OrthographicSize = 15 });
        IBuilding building = _enemy.ConstructBuilding(RegisterBuilding(), _enemy.SlotAccessor.GetAllSlots(SlotType.Deck)[0], true);
        Slot freeSlot = _enemy.SlotAccessor.GetAllSlots(SlotType.Deck)[1];
        Advance(1);

        Tap(building.Position);
        _uiManager.Received(1).SelectBuilding(building);

        // The turret's reach covers the whole hull, but a tap means the hull.
        Tap(_enemy.Position with { Y = Backdrop.SeaLevel + 1 });
        _uiManager.Received(1).ShowCruiserDetails(_enemy);

        bool isSlotTapped = false;
        freeSlot.Clicked += (_, _) => isSlotTapped = true;
        freeSlot.IsVisible = true;
        Tap(freeSlot.Position + new Vector2(0, 0.8f));
        Assert.True(isSlotTapped);
        Assert.False(freeSlot.IsFree);
    }

    [Theory]
    [InlineData(false, 1, 4, 3)]
    [InlineData(false, 0.8f, 3, 3)]
    [InlineData(true, 1, 1, 12)]
    public void APlacementCanBeCheaperOrNeedOneDroneOnly(bool ignoreDrones, float multiplier, int drones, float seconds)
    {
        Start();
        _player.SelectedBuildingPrefab = RegisterBuilding();
        IBuilding building = _player.ConstructSelectedBuilding(
            _player.SlotAccessor.GetAllSlots(SlotType.Deck)[0], false, ignoreDrones, multiplier);
        Assert.Equal((drones, seconds), (building.NumOfDronesRequired, building.BuildTimeInS));
    }

    [Fact]
    public void BoostsOfOneTypeEndTogether()
    {
        Start();
        GlobalBoostProviders boosts = _player.CruiserSpecificFactories.GlobalBoostProviders;
        _player.AddBoost(new BoostStats(BoostType.BuildRateShip, 1.5f));
        _player.AddBoost(new BoostStats(BoostType.BuildRateShip, 2));
        _player.AddBoost(new BoostStats(BoostType.FireRateOffense, 2));

        _player.RemoveBoost(new BoostStats(BoostType.BuildRateShip));

        Assert.Empty(boosts.BoostTypeToBoostProvider(BoostType.BuildRateShip));
        Assert.Equal(2, Assert.Single(boosts.BoostTypeToBoostProvider(BoostType.FireRateOffense)).BoostMultiplier);
    }

    [Fact]
    public void TheFirstCruiserLostDecidesAndLeavesAWreck()
    {
        Start();
        CruiserDestroyedMonitor monitor = new(_player, _enemy);
        List<bool> victories = [];
        monitor.CruiserDestroyed += (_, e) => victories.Add(e.WasPlayerVictory);
        _ = new CruiserDeathManager(_player, _enemy);

        _enemy.Destroy();
        _player.Destroy();
        Advance(1);

        Assert.Equal([true], victories);
        Assert.False(_enemy.Exists());
        SceneObject wreck = _host.Scenes.Active.Roots.Single(root => root.Name == "RaptorDeath");
        Assert.True(wreck.IsActive);
        Assert.Equal(35, wreck.Transform.Position.X);
        Assert.True(wreck.Transform.IsMirrored);
    }

    [Fact]
    public void ACruiserSinksInTheBodykitThatItWears()
    {
        const int HarbourRust = 12;
        Start(HarbourRust);
        _ = new CruiserDeathManager(_player, _enemy);
        Advance(1);
        Bodykit kit = PrefabFactory.GetBodykit(StaticPrefabKeys.BodyKits.GetBodykitKey(HarbourRust));
        Assert.Equal(("Harbour Rust", kit.BodykitImage), (_player.Name, _player.Sprite));
        Assert.Same(kit.Paintwork, _player.SceneObject.GetChild(Cruiser.PaintworkName).GetRequiredComponent<SpriteRenderer>().Sprite);
        Sprite? plainEnemy = _enemy.Sprite;

        _player.Destroy();
        _enemy.Destroy();

        Assert.Equal([kit.BodykitImage, kit.Paintwork], FindWreck("Trident"));
        Assert.Equal([plainEnemy, null], FindWreck("Raptor"));
    }

    private static bool Near(Vector2 one, Vector2 other) => Vector2.Distance(one, other) < 0.01f;

    private IEnumerable<Sprite?> FindWreck(string hull) => _host.Scenes.Active.Roots.Single(root => root.Name == $"{hull}Death")
        .GetRequiredComponent<CruiserDeathExplosion>().WreckRenderers.Select(renderer => renderer.Sprite);

    private IBuildableWrapper<IBuilding> RegisterBuilding() =>
        _host.Assets.RegisterTemplate("Turret", () =>
        {
            SceneObject wrapper = BuildableTemplates.Build(new Turret(), new Vector2(2, 1));
            SceneObject reach = wrapper.GetChild("Body").AddChild("Reach");
            reach.AddComponent(new CircleShape(40));
            reach.AddComponent(new TargetDetectorController());
            wrapper.AddComponent(new BuildingWrapper());
            return wrapper;
        }).Root.GetRequiredComponent<BuildingWrapper>();

    private void Start(int bodykitId = CruiserArgs.NoBodykit)
    {
        _host.TakeMainThread();
        GameContent.Load(_host);
        PhysicsLayers.SetUp(_host.Physics);
        _host.Pointer.WorldLayers = PhysicsLayers.UnderPointer;
        FactoryProvider.Initialise(Substitute.For<IBattleSceneComponents>(), new SettingsManager(_settings, () => { }));
        PrefabFactory.UIManager = _uiManager;

        GameModel game = StaticData.InitialGameModel;
        game.PlayerLoadout.SelectedBodykit = bodykitId;
        IBuildProgressCalculator calculator = Substitute.For<IBuildProgressCalculator>();
        calculator.CalculateBuildProgressInDroneS(null!, 0).ReturnsForAnyArgs(call => 8 * call.Arg<float>());
        IBattleSceneHelper helper = Substitute.For<IBattleSceneHelper>();
        helper.PlayerCruiser.Returns(StaticPrefabKeys.Hulls.Trident);
        helper.GetPlayerLoadout().Returns(game.PlayerLoadout);
        helper.CreatePlayerCruiserBuildProgressCalculator().Returns(calculator);
        helper.CreateHighlightableSlotFilter().Returns(new FreeSlotFilter());

        CruiserFactory factory = new(helper, _uiManager, game);
        ICameraFocuser cameraFocuser = Substitute.For<ICameraFocuser>();
        _player = factory.CreatePlayerCruiser();
        _enemy = factory.CreateAICruiser(StaticPrefabKeys.Hulls.Raptor);
        factory.InitialisePlayerCruiser(_player, _enemy, cameraFocuser, new UserChosenTargetManager());
        factory.InitialiseAICruiser(
            _player, _enemy, cameraFocuser, new DummyUserChosenTargetManager(), Substitute.For<IUserChosenTargetHelper>());
    }

    private void Tap(Vector2 place)
    {
        _host.Input.ReportPointer(_host.Drawing.MainCamera!.WorldToScreen(place));
        foreach (bool isDown in (ReadOnlySpan<bool>)[false, true, false])
        {
            _host.Input.ReportButton(PointerButton.Primary, isDown);
            _host.Advance();
        }

        // The next tap isn't the second half of a double click.
        Advance(1);
    }

    private void Advance(int seconds)
    {
        for (int i = 0; i < seconds * FramesInASecond; i++)
            _host.Advance();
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

using System.Numerics;
using System.Runtime.CompilerServices;
using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Content.Layouts;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Slots;
using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Settings;
using Ironwake.Effects;
using Ironwake.Engine;
using Ironwake.Engine.Input;
using Ironwake.Engine.Interface;
using Ironwake.Engine.Physics;
using Ironwake.Projectiles;
using Ironwake.Scenes.BattleScene;
using Ironwake.Utils;
using Ironwake.Utils.BattleScene;
using Ironwake.Utils.Factories;
using Ironwake.Utils.Fetchers;
using Ironwake.Utils.PlatformAbstractions.Time;
using Keys = Ironwake.Data.Static.StaticPrefabKeys;

namespace Ironwake.Content.Tests;

/// <summary>The game's first scene, played without a window. No test may log an error.</summary>
public sealed class BattleTests : IDisposable
{
    private const int FramesInASecond = 60;

    private readonly GameHost _host = new();
    private readonly List<string> _errors = [];
    private readonly List<string> _warnings = [];
    private BattleSceneGod _god = null!;

    public BattleTests()
    {
        Log.Written += OnLogWritten;
        PhysicsLayers.SetUp(_host.Physics);
        _host.Pointer.WorldLayers = PhysicsLayers.UnderPointer;
        GameContent.Load(_host);
        DataProvider.Initialise();
        ApplicationModel.Mode = GameMode.Campaign;
        RandomGenerator.Seed(1);
    }

    private Cruiser Player => _god.PlayerCruiser;

    private Cruiser Enemy => _god.AICruiser;

    public void Dispose()
    {
        _host.Dispose();
        FactoryProvider.Clear();
        Log.Written -= OnLogWritten;
        Assert.Empty(_errors);
    }

    [Fact]
    public void APlayerWhoDoesNothingIsSunkByShipsAircraftAndGuns()
    {
        Start();
        Assert.Equal(("Trident", "Raptor"), (Player.Name, Enemy.Name));
        HashSet<TargetType> attackers = [];
        Player.Damaged += (_, e) => attackers.Add(e.DamageSource!.TargetType);

        RunUntil(() => _god.CompletionHandler.IsCompleted, seconds: 900);

        Assert.True(Player.IsDestroyed);
        Assert.Empty(_warnings);
        Assert.Equal([TargetType.Aircraft, TargetType.Ships, TargetType.Buildings], attackers);
        Assert.Equal(new BattleResult(1, WasVictory: false), DataProvider.GameModel.LastBattleResult);
        Assert.NotNull(FindLabel("DEFEAT"));
    }

    [Fact]
    public void TapsBuildAFactoryAndSetItToWork()
    {
        Start();
        Run(2);
        Slot bow = Player.SlotAccessor.GetAllSlots(SlotType.Bow)[0];

        TapButton(PrefabFactory.GetBuildingWrapperPrefab(Keys.Buildings.NavalFactory).Buildable.Name);
        TapWorld(bow.SceneObject.GetChild("SlotImage").Transform.Position2D);
        IFactory factory = Assert.IsAssignableFrom<IFactory>(bow.Building.Value);
        RunUntil(() => factory.BuildableState == BuildableState.Completed, seconds: 60);

        TapWorld(factory.Position);
        string boat = PrefabFactory.GetUnitWrapperPrefab(Keys.Units.AttackBoat).Buildable.Name;
        TapButton(boat);
        RunUntil(() => Player.UnitMonitor.AliveUnits.Any(unit => unit.Velocity.X > 0), seconds: 60);

        TapButton(boat);
        Assert.True(factory.IsUnitPaused.Value);
    }

    [Fact]
    public void AVictoryStopsTheBattleAndIsScoredAsItStoodThen()
    {
        DataProvider.SettingsManager.AIDifficulty = Difficulty.Harder;
        Start();
        RunUntil(() => Enemy.UnitMonitor.AliveUnits.Count > 1, seconds: 120);
        ITarget[] belongings = [.. Enemy.BuildingMonitor.AliveBuildings, .. Enemy.UnitMonitor.AliveUnits];
        float healthBefore = Player.Health;

        Enemy.Destroy();
        Player.TakeDamage(Player.MaxHealth, null);
        Run(GameEndHandler.POST_GAME_WAIT_TIME_IN_S - 1);

        Assert.Equal(healthBefore, Player.Health);
        Assert.All(belongings, target => Assert.True(target.IsDestroyed));
        Assert.Equal(35, _god.CameraComponents.MainCamera.Position.X, 0.1f);
        Assert.NotNull(FindLabel("VICTORY"));
        Assert.False(_god.CompletionHandler.IsCompleted);

        Run(20);
        Assert.Equal(2 * (long)Enemy.MaxHealth, DataProvider.GameModel.LifetimeDestructionScore);
    }

    [Fact]
    public void ABattleThatIsPausedAtItsEndCompletesAllTheSameAndAnotherCanFollow()
    {
        Start();
        Run(60);
        Enemy.Destroy();
        TimeIW.Instance.TimeScale = 0;
        RunUntil(() => _god.CompletionHandler.IsCompleted, seconds: 16);

        TapButton("FIGHT AGAIN");
        WaitForBattle();

        Assert.Equal(0, GameEndMonitor.GetTotalDestructionScore());
        RunUntil(() => Player.Health < Player.MaxHealth, seconds: 180);
    }

    [Fact]
    public void WhatMissesFallsIntoTheSeaAndLeavesTheBattle()
    {
        Start();
        IBuildableWrapper<IBuilding> artillery = PrefabFactory.GetBuildingWrapperPrefab(Keys.Buildings.Artillery);
        Player.ConstructBuilding(artillery, Player.SlotAccessor.GetFreeSlot(artillery.Buildable.SlotSpecification), ignoreBuildTime: true);
        RunUntil(() => _host.Scenes.Active.Find<ProjectileControllerBase>() is not null, seconds: 30);
        ProjectileControllerBase shell = _host.Scenes.Active.Find<ProjectileControllerBase>()!;

        shell.GetComponent<Body>()!.Velocity = new Vector2(15, 2);

        RunUntil(() => _host.Scenes.Active.Find<SeaSurface>()!.Spray.ParticleCount > 0, seconds: 5);
        RunUntil(() => !shell.IsActiveAndAlive, seconds: 3);
    }

    private void OnLogWritten(LogLine line)
    {
        if (line.Level == LogLevel.Error)
            _errors.Add(line.Text);
        else if (line.Level == LogLevel.Warning)
            _warnings.Add(line.Text);
    }

    private void Start()
    {
        _host.TakeMainThread();
        _host.Scenes.LoadAsync(GameScenes.First).Forget("The battle");
        WaitForBattle();
    }

    private void WaitForBattle()
    {
        RunUntil(() => _host.Scenes.Active.Find<BattleSceneGod>() is { IsReady: true } god && god != _god, seconds: 10);
        _god = BattleSceneGod.Instance!;
    }

    private Label? FindLabel(string text) => _host.Scenes.Active.FindAll<Label>().Find(label => label.Text == text);

    private void TapButton(string text)
    {
        Label label = FindLabel(text) ?? throw new InvalidOperationException($"Nothing says \"{text}\".");
        Tap(label.RectTransform.WorldBounds.Centre);
    }

    private void TapWorld(Vector2 place) => Tap(_host.Drawing.MainCamera!.WorldToScreen(place));

    private void Tap(Vector2 screen)
    {
        _host.Input.ReportPointer(screen);
        foreach (bool isDown in (ReadOnlySpan<bool>)[false, true, false])
        {
            _host.Input.ReportButton(PointerButton.Primary, isDown);
            _host.Advance();
        }

        // The camera comes to rest, and the next tap isn't the second half of a double click.
        Run(1);
    }

    private void Run(float seconds)
    {
        for (int frame = 0; frame < seconds * FramesInASecond; frame++)
            _host.Advance();
    }

    private void RunUntil(Func<bool> isTrue, float seconds, [CallerArgumentExpression(nameof(isTrue))] string what = "")
    {
        for (int frame = 0; !isTrue(); frame++)
        {
            Assert.True(frame < seconds * FramesInASecond && _errors.Count == 0, $"Never {what}. {_errors.FirstOrDefault()}");
            _host.Advance();
        }
    }
}

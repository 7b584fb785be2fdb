using System.Runtime.CompilerServices;
using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.Content.Layouts;
using Ironwake.Cruisers;
using Ironwake.Data;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Effects.Drones;
using Ironwake.Engine;
using Ironwake.Projectiles;
using Ironwake.Scenes.BattleScene;
using Ironwake.Utils;
using Ironwake.Utils.Factories;
using Ironwake.Utils.Fetchers;

namespace Ironwake.Content.Tests.Battles;

/// <summary>The real battle scene, played without a window. No test may log an error.</summary>
public abstract class BattleFixture : IDisposable
{
    private const int FramesInASecond = 60;

    private readonly List<string> _errors = [];

    protected BattleFixture()
    {
        Log.Written += OnLogWritten;
        PhysicsLayers.SetUp(Host.Physics);
        Host.Pointer.WorldLayers = PhysicsLayers.UnderPointer;
        GameContent.Load(Host);
        DataProvider.Initialise();
        ApplicationModel.Mode = GameMode.Campaign;
        RandomGenerator.Seed(1);
    }

    protected GameHost Host { get; } = new();

    protected List<string> Warnings { get; } = [];

    protected BattleSceneGod God { get; private set; } = null!;

    protected Cruiser Player => God.PlayerCruiser;

    protected Cruiser Enemy => God.AICruiser;

    public void Dispose()
    {
        Host.Dispose();
        FactoryProvider.Clear();
        Log.Written -= OnLogWritten;
        Assert.Empty(_errors);
        GC.SuppressFinalize(this);
    }

    /// <summary>Puts a finished building on the slot that suits it best.</summary>
    protected static IBuilding Build(Cruiser cruiser, BuildingKey key)
    {
        IBuildableWrapper<IBuilding> template = PrefabFactory.GetBuildingWrapperPrefab(key);
        return cruiser.ConstructBuilding(template, cruiser.SlotAccessor.GetFreeSlot(template.Buildable.SlotSpecification), ignoreBuildTime: true);
    }

    protected void Start(int level = 1)
    {
        DataProvider.GameModel.SelectedLevel = level;
        Host.TakeMainThread();
        Host.Scenes.LoadAsync(GameScenes.First).Forget("The battle");
        WaitForBattle();
    }

    protected void StartWithoutOpponent(int level = 1)
    {
        Start(level);
        God.AI.DisposeManagedState();
    }

    protected void WaitForBattle()
    {
        RunUntil(() => Host.Scenes.Active.Find<BattleSceneGod>() is { IsReady: true } god && god != God, seconds: 10);
        God = BattleSceneGod.Instance!;
    }

    protected void Run(float seconds)
    {
        for (int frame = 0; frame < seconds * FramesInASecond; frame++)
            Host.Advance();
    }

    protected void RunUntil(Func<bool> isTrue, float seconds, [CallerArgumentExpression(nameof(isTrue))] string what = "")
    {
        for (int frame = 0; !isTrue(); frame++)
        {
            Assert.True(frame < seconds * FramesInASecond && _errors.Count == 0, $"Never {what}. {_errors.FirstOrDefault()}");
            Host.Advance();
        }
    }

    /// <summary>Whether both cruisers are as they began, and nothing is left at sea or in the air.</summary>
    protected bool IsCleared() =>
        IsBare(Player) && IsBare(Enemy)
        && Host.Scenes.Active.Find<Unit>() is null
        && Host.Scenes.Active.Find<ProjectileControllerBase>() is null
        && Host.Scenes.Active.Find<DroneController>() is null;

    private static bool IsBare(Cruiser cruiser) =>
        cruiser.SlotAccessor.GetEverySlot().All(slot => slot is { IsFree: true, BoostProviders: [] })
        && cruiser.DroneManager.NumOfDrones == cruiser.NumOfDrones
        && cruiser is { DroneManager.DroneConsumers: [], BuildingMonitor.AliveBuildings.Count: 0, UnitMonitor.AliveUnits: [] }
        && cruiser.Fog.IsVisible == cruiser.StartsWithFogOfWar;

    private void OnLogWritten(LogLine line)
    {
        if (line.Level == LogLevel.Error)
            _errors.Add($"{line.Text} {line.Exception}");
        else if (line.Level == LogLevel.Warning)
            Warnings.Add(line.Text);
    }
}

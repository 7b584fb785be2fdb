using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers;
using Ironwake.Data;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Effects;
using Ironwake.Engine;
using Ironwake.Projectiles;
using Ironwake.Scenes.BattleScene;
using Ironwake.Utils;
using Ironwake.Utils.BattleScene;
using Ironwake.Utils.Fetchers;

namespace Ironwake.Content.Tests.Battles;

/// <summary>The real battle scene, played without a window.</summary>
public abstract class BattleFixture : ContentFixture
{
    protected BattleFixture(bool isDrawn = true) : base(isDrawn)
    {
        DataProvider.Initialise();
        RandomGenerator.Seed(1);
    }

    protected BattleRole Role { get; set; } = BattleRole.Lone;

    protected bool HasOpponent { get; set; } = true;

    protected BattleSceneGod God { get; private set; } = null!;

    protected Cruiser Player => God.PlayerCruiser;

    protected Cruiser Enemy => God.AICruiser;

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
        Host.Scenes.LoadAsync(SceneNames.BATTLE_SCENE).Forget("The battle");
        WaitForBattle();
    }

    /// <param name="num">The level or side quest.</param>
    protected void Start(GameMode mode, int num)
    {
        ApplicationModel.Mode = mode;
        ApplicationModel.SelectedSideQuestID = num;
        Start(num);
    }

    protected void StartWithoutOpponent(int level = 1)
    {
        HasOpponent = false;
        Start(level);
    }

    protected void WaitForBattle()
    {
        RunUntil(() => Host.Scenes.Active.Find<BattleSceneGod>() is { } god && god != God, seconds: 10);
        (BattleSceneGod.Instance!.Role, BattleSceneGod.Instance.HasOpponent) = (Role, HasOpponent);
        RunUntil(() => Host.Scenes.Active.Find<BattleSceneGod>() is { IsReady: true } god && god != God, seconds: 10);
        God = BattleSceneGod.Instance!;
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
}

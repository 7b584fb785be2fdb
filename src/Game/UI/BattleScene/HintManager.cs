using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Construction;
using Ironwake.Cruisers.Drones;
using Ironwake.Data;
using Ironwake.Data.Static;
using Ironwake.Utils.BattleScene;
using Ironwake.Utils.Localisation;

namespace Ironwake.UI.BattleScene;

/// <summary>Coaches a new player: a hint comes with a threat, and goes when the player answers it.</summary>
public sealed class HintManager
{
    private readonly BuildingMonitor _friendlyBuildings;
    private readonly IHintDisplayer _hintDisplayer;
    private IBuilding? _stalledOrder;

    public HintManager(
        BuildingMonitor enemyBuildings,
        BuildingMonitor friendlyBuildings,
        FactoryMonitor friendlyFactories,
        ICruiserDamageMonitor playerDamageMonitor,
        IDroneFocuser playerDroneFocuser,
        GameEndMonitor gameEndMonitor,
        IHintDisplayer hintDisplayer)
    {
        _friendlyBuildings = friendlyBuildings;
        _hintDisplayer = hintDisplayer;

        enemyBuildings.AirFactoryStarted += Show(Hints.AIR_FACTORY_RESPONSE_HINT);
        friendlyBuildings.AirDefensiveStarted += Hide(Hints.AIR_FACTORY_RESPONSE_HINT);

        enemyBuildings.NavalFactoryStarted += Show(Hints.NAVAL_FACTORY_RESPONSE_HINT);
        friendlyBuildings.ShipDefensiveStarted += Hide(Hints.NAVAL_FACTORY_RESPONSE_HINT);

        // Shields are won in the first level.
        enemyBuildings.OffensiveStarted += Show(
            DataProvider.GameModel.IsBuildingUnlocked(StaticPrefabKeys.Buildings.ShieldGenerator)
                ? Hints.OFFENSIVE_RESPONSE_HINT
                : Hints.OFFENSIVE_RESPONSE_WITHOUT_SHIELD_HINT);
        friendlyBuildings.ShieldStarted += Hide(Hints.OFFENSIVE_RESPONSE_HINT);

        friendlyBuildings.OrderHasToWait += Show(Hints.ORDER_HAS_TO_WAIT_HINT);
        friendlyBuildings.WaitingOrderSettled += Hide(Hints.ORDER_HAS_TO_WAIT_HINT);

        friendlyFactories.FactoryCompleted += Show(Hints.FACTORY_COMPLETED_HINT);
        friendlyFactories.UnitChosen += Show(Hints.UNIT_CHOSEN_HINT);

        playerDamageMonitor.CruiserOrBuildingDamaged += Show(Hints.PLAYER_DAMAGED_HINT);
        playerDamageMonitor.CruiserOrBuildingDamaged += OnPlayerDamaged;
        playerDroneFocuser.PlayerTriggeredRepair += Hide(Hints.PLAYER_DAMAGED_HINT);

        gameEndMonitor.GameEnded += (_, _) => hintDisplayer.HideAllHints();
    }

    private EventHandler Show(string key) => (_, _) => _hintDisplayer.ShowHint(LocTableCache.CommonTable.GetString(key));

    private EventHandler Hide(string key) => (_, _) => _hintDisplayer.HideHint(LocTableCache.CommonTable.GetString(key));

    /// <summary>Repairs can keep every drone for as long as the enemy fires, so the player is told what they keep it from.</summary>
    private void OnPlayerDamaged(object? sender, EventArgs e)
    {
        if (_friendlyBuildings.FindStalledOrder() is not { } order || order == _stalledOrder)
            return;

        _stalledOrder = order;
        string hint = string.Format(LocTableCache.CommonTable.GetString(Hints.ORDER_IS_STALLED_HINT), order.Name);
        _hintDisplayer.ShowHint(hint);
        BuildingMonitor.CallWhenSettled(order, () =>
        {
            _stalledOrder = null;
            _hintDisplayer.HideHint(hint);
        });
    }
}

/// <summary>The keys of the battle's hints in the common table.</summary>
public static class Hints
{
    public const string AIR_FACTORY_RESPONSE_HINT = "Hints/AirFactoryResponse";
    public const string NAVAL_FACTORY_RESPONSE_HINT = "Hints/NavalFactoryResponse";
    public const string OFFENSIVE_RESPONSE_HINT = "Hints/OffensiveResponse";
    public const string OFFENSIVE_RESPONSE_WITHOUT_SHIELD_HINT = "Hints/OffensiveResponseWithoutShield";
    public const string ORDER_HAS_TO_WAIT_HINT = "Hints/OrderHasToWait";
    public const string ORDER_IS_STALLED_HINT = "Hints/OrderIsStalled";
    public const string FACTORY_COMPLETED_HINT = "Hints/FactoryCompleted";
    public const string UNIT_CHOSEN_HINT = "Hints/UnitChosen";
    public const string PLAYER_DAMAGED_HINT = "Hints/PlayerDamaged";
}

/// <summary>Tells when a cruiser begins a threat, or an answer to one, and when it has no drones to begin with.</summary>
public sealed class BuildingMonitor
{
    private readonly ICruiserBuildingMonitor _buildings;

    public BuildingMonitor(ICruiserController cruiser)
    {
        _buildings = cruiser.BuildingMonitor;
        cruiser.BuildingStarted += OnBuildingStarted;
    }

    public event EventHandler? AirFactoryStarted;

    public event EventHandler? NavalFactoryStarted;

    public event EventHandler? OffensiveStarted;

    public event EventHandler? AirDefensiveStarted;

    public event EventHandler? ShipDefensiveStarted;

    public event EventHandler? ShieldStarted;

    public event EventHandler? OrderHasToWait;

    public event EventHandler? WaitingOrderSettled;

    /// <summary>Calls once, when a waiting order gets drones or is shot down.</summary>
    public static void CallWhenSettled(IBuilding order, Action action)
    {
        order.DroneNumChanged += OnDronesCame;
        order.Destroyed += OnDestroyed;

        void OnDronesCame(object? _, DroneNumChangedEventArgs drones) => Settle();

        void OnDestroyed(object? _, DestroyedEventArgs destruction) => Settle();

        void Settle()
        {
            order.DroneNumChanged -= OnDronesCame;
            order.Destroyed -= OnDestroyed;
            action();
        }
    }

    /// <summary>The latest order that waits for drones, if no other building gets any.</summary>
    public IBuilding? FindStalledOrder()
    {
        IBuilding? stalled = null;
        foreach (IBuilding building in _buildings.AliveBuildings)
        {
            if (building.BuildableState == BuildableState.Completed)
                continue;

            if (building.DroneConsumer is not { NumOfDrones: 0 })
                return null;

            stalled = building;
        }

        return stalled;
    }

    private void OnBuildingStarted(object? sender, BuildingStartedEventArgs e)
    {
        IBuilding building = e.StartedBuilding;
        Classify(building)?.Invoke(this, EventArgs.Empty);
        if (building.DroneConsumer is not { NumOfDrones: 0 })
            return;

        OrderHasToWait?.Invoke(this, EventArgs.Empty);
        CallWhenSettled(building, () => WaitingOrderSettled?.Invoke(this, EventArgs.Empty));
    }

    private EventHandler? Classify(IBuilding building) => (building, building.Category, building.SlotSpecification.BuildingFunction) switch
    {
        (IFactory { UnitCategory: UnitCategory.Aircraft }, _, _) => AirFactoryStarted,
        (IFactory { UnitCategory: UnitCategory.Naval }, _, _) => NavalFactoryStarted,
        (_, BuildingCategory.Offence, _) => OffensiveStarted,
        (_, not BuildingCategory.Defence, BuildingFunction.Shield) => ShieldStarted,
        (_, BuildingCategory.Defence, BuildingFunction.AntiAir) => AirDefensiveStarted,
        (_, BuildingCategory.Defence, BuildingFunction.AntiShip) => ShipDefensiveStarted,
        _ => null,
    };
}

/// <summary>
/// Tells when one of a cruiser's factories is ready, and when it is given work. It serves the hints; the opponent has
/// one of its own.
/// </summary>
public sealed class FactoryMonitor
{
    public FactoryMonitor(ICruiserBuildingMonitor buildingMonitor) => buildingMonitor.BuildingCompleted += OnBuildingCompleted;

    public event EventHandler? FactoryCompleted;

    public event EventHandler? UnitChosen;

    private void OnBuildingCompleted(object? sender, BuildingCompletedEventArgs e)
    {
        if (e.CompletedBuilding is not IFactory factory)
            return;

        FactoryCompleted?.Invoke(this, EventArgs.Empty);
        factory.NewUnitChosen += OnNewUnitChosen;
        factory.Destroyed += OnFactoryDestroyed;
    }

    private void OnNewUnitChosen(object? sender, EventArgs e) => UnitChosen?.Invoke(this, EventArgs.Empty);

    private void OnFactoryDestroyed(object? sender, DestroyedEventArgs e)
    {
        IFactory factory = (IFactory)e.DestroyedTarget;
        factory.NewUnitChosen -= OnNewUnitChosen;
        factory.Destroyed -= OnFactoryDestroyed;
    }
}

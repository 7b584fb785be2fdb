using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Construction;
using Ironwake.Cruisers.Drones;
using Ironwake.Data;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Utils.BattleScene;
using Ironwake.Utils.Localisation;

namespace Ironwake.UI.BattleScene;

/// <summary>Coaches a new player: a hint comes with a threat, and goes when the player answers it.</summary>
public sealed class HintManager
{
    private readonly BuildingMonitor _enemyBuildings;
    private readonly BuildingMonitor _friendlyBuildings;
    private readonly IHintDisplayer _hintDisplayer;
    private IBuilding? _stalledOrder;
    private bool _hasGameEnded;

    public HintManager(
        BuildingMonitor enemyBuildings,
        BuildingMonitor friendlyBuildings,
        FactoryMonitor friendlyFactories,
        ICruiserDamageMonitor playerDamageMonitor,
        IDroneFocuser playerDroneFocuser,
        GameEndMonitor gameEndMonitor,
        IHintDisplayer hintDisplayer)
    {
        _enemyBuildings = enemyBuildings;
        _friendlyBuildings = friendlyBuildings;
        _hintDisplayer = hintDisplayer;

        enemyBuildings.AirFactoryStarted += AdviseOnAircraft;
        friendlyBuildings.AirDefensiveStarted += AdviseOnAircraft;

        enemyBuildings.NavalFactoryStarted += AdviseOnShips;
        friendlyBuildings.ShipDefensiveStarted += AdviseOnShips;

        enemyBuildings.OffensiveStarted += AdviseOnOffence;
        friendlyBuildings.OffensiveStarted += AdviseOnOffence;
        friendlyBuildings.ShieldStarted += AdviseOnOffence;

        enemyBuildings.BuildingLost += AdviseOnAll;
        friendlyBuildings.BuildingLost += AdviseOnAll;

        friendlyBuildings.OrderHasToWait += Show(Hints.ORDER_HAS_TO_WAIT_HINT);
        friendlyBuildings.WaitingOrderSettled += Hide(Hints.ORDER_HAS_TO_WAIT_HINT);

        friendlyFactories.FactoryCompleted += Show(Hints.FACTORY_COMPLETED_HINT);
        friendlyFactories.UnitChosen += Hide(Hints.FACTORY_COMPLETED_HINT);
        friendlyFactories.UnitChosen += Show(Hints.UNIT_CHOSEN_HINT);
        friendlyFactories.FactoryLost += Hide(Hints.FACTORY_COMPLETED_HINT);
        friendlyFactories.FactoryLost += Hide(Hints.UNIT_CHOSEN_HINT);

        playerDamageMonitor.CruiserOrBuildingDamaged += Show(Hints.PLAYER_DAMAGED_HINT);
        playerDamageMonitor.CruiserOrBuildingDamaged += OnPlayerDamaged;
        playerDroneFocuser.PlayerTriggeredRepair += Hide(Hints.PLAYER_DAMAGED_HINT);

        gameEndMonitor.GameEnded += OnGameEnded;
    }

    private static string GetText(string key) => LocTableCache.CommonTable.GetString(key);

    private static bool IsUnlocked(BuildingKey building) => DataProvider.GameModel.IsBuildingUnlocked(building);

    private EventHandler Show(string key) => (_, _) => ShowHint(GetText(key));

    private EventHandler Hide(string key) => (_, _) => _hintDisplayer.HideHint(GetText(key));

    private void ShowHint(string hint)
    {
        if (!_hasGameEnded)
            _hintDisplayer.ShowHint(hint);
    }

    private void AdviseOnAll(object? sender, EventArgs e)
    {
        AdviseOnAircraft(sender, e);
        AdviseOnShips(sender, e);
        AdviseOnOffence(sender, e);
    }

    /// <summary>The first raiders shoot down a turret that stands alone.</summary>
    private void AdviseOnAircraft(object? sender, EventArgs e) =>
        Advise(Hints.AIR_FACTORY_RESPONSE_HINT, BuildingRole.AirFactory, BuildingRole.AirDefence, BuildingRole.AirDefence);

    /// <summary>Frigates outrange turrets, but come no sooner than the player has won the mortar.</summary>
    private void AdviseOnShips(object? sender, EventArgs e)
    {
        if (IsUnlocked(StaticPrefabKeys.Buildings.Mortar))
            Advise(Hints.NAVAL_FACTORY_RESPONSE_WITH_MORTAR_HINT, BuildingRole.NavalFactory, BuildingRole.ShipDefence, BuildingRole.Mortar);
        else
            Advise(Hints.NAVAL_FACTORY_RESPONSE_HINT, BuildingRole.NavalFactory, BuildingRole.ShipDefence, BuildingRole.ShipDefence);
    }

    /// <summary>Shields are won in the first level.</summary>
    private void AdviseOnOffence(object? sender, EventArgs e)
    {
        if (IsUnlocked(StaticPrefabKeys.Buildings.ShieldGenerator))
            Advise(Hints.OFFENSIVE_RESPONSE_HINT, BuildingRole.Offence, BuildingRole.Shield);
        else
            Advise(Hints.OFFENSIVE_RESPONSE_WITHOUT_SHIELD_HINT, BuildingRole.Offence, BuildingRole.Offence);
    }

    /// <summary>The hint stands while there is such a threat and an answer is missing, also when it was there before.</summary>
    /// <param name="answers">One building for each.</param>
    private void Advise(string key, BuildingRole threat, params BuildingRole[] answers)
    {
        bool isAnswered = answers.All(answer => _friendlyBuildings.Count(answer) >= answers.Count(other => other == answer));
        if (_enemyBuildings.Count(threat) > 0 && !isAnswered)
            ShowHint(GetText(key));
        else
            _hintDisplayer.HideHint(GetText(key));
    }

    /// <summary>Repairs can keep every drone for as long as the enemy fires, so the player is told what they keep it from.</summary>
    private void OnPlayerDamaged(object? sender, EventArgs e)
    {
        if (_friendlyBuildings.FindStalledOrder() is not { } order || order == _stalledOrder)
            return;

        _stalledOrder = order;
        string hint = string.Format(GetText(Hints.ORDER_IS_STALLED_HINT), order.Name);

        // The new hint says the same, and names what waits.
        _hintDisplayer.HideHint(GetText(Hints.ORDER_HAS_TO_WAIT_HINT));
        ShowHint(hint);
        BuildingMonitor.CallWhenSettled(order, () =>
        {
            _stalledOrder = null;
            _hintDisplayer.HideHint(hint);
        });
    }

    private void OnGameEnded(object? sender, EventArgs e)
    {
        _hasGameEnded = true;
        _hintDisplayer.HideAllHints();
    }
}

/// <summary>The keys of the battle's hints in the common table.</summary>
public static class Hints
{
    public const string AIR_FACTORY_RESPONSE_HINT = "Hints/AirFactoryResponse";
    public const string NAVAL_FACTORY_RESPONSE_HINT = "Hints/NavalFactoryResponse";
    public const string NAVAL_FACTORY_RESPONSE_WITH_MORTAR_HINT = "Hints/NavalFactoryResponseWithMortar";
    public const string OFFENSIVE_RESPONSE_HINT = "Hints/OffensiveResponse";
    public const string OFFENSIVE_RESPONSE_WITHOUT_SHIELD_HINT = "Hints/OffensiveResponseWithoutShield";
    public const string ORDER_HAS_TO_WAIT_HINT = "Hints/OrderHasToWait";
    public const string ORDER_IS_STALLED_HINT = "Hints/OrderIsStalled";
    public const string FACTORY_COMPLETED_HINT = "Hints/FactoryCompleted";
    public const string UNIT_CHOSEN_HINT = "Hints/UnitChosen";
    public const string PLAYER_DAMAGED_HINT = "Hints/PlayerDamaged";
}

/// <summary>What a building means to the other side, as far as a hint speaks of it.</summary>
public enum BuildingRole
{
    None,
    AirFactory,
    NavalFactory,
    Offence,
    AirDefence,
    ShipDefence,
    Mortar,
    Shield,
}

/// <summary>
/// Tells when a cruiser begins a threat, or an answer to one, and counts both. It also tells when there are no drones to
/// begin a building with.
/// </summary>
public sealed class BuildingMonitor
{
    private readonly ICruiserBuildingMonitor _buildings;

    public BuildingMonitor(ICruiserController cruiser)
    {
        _buildings = cruiser.BuildingMonitor;
        _buildings.BuildingStarted += OnBuildingStarted;
        _buildings.BuildingDestroyed += (_, _) => BuildingLost?.Invoke(this, EventArgs.Empty);
    }

    public event EventHandler? AirFactoryStarted;

    public event EventHandler? NavalFactoryStarted;

    public event EventHandler? OffensiveStarted;

    public event EventHandler? AirDefensiveStarted;

    /// <summary>For a mortar too.</summary>
    public event EventHandler? ShipDefensiveStarted;

    public event EventHandler? ShieldStarted;

    public event EventHandler? BuildingLost;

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

    /// <summary>Those under construction count too.</summary>
    public int Count(BuildingRole role) => _buildings.AliveBuildings.Count(building => GetRole(building) == role);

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

    private static BuildingRole GetRole(IBuilding building) => (building, building.Category, building.SlotSpecification.BuildingFunction) switch
    {
        (IFactory { UnitCategory: UnitCategory.Aircraft }, _, _) => BuildingRole.AirFactory,
        (IFactory { UnitCategory: UnitCategory.Naval }, _, _) => BuildingRole.NavalFactory,
        (_, BuildingCategory.Offence, _) => BuildingRole.Offence,
        (_, not BuildingCategory.Defence, BuildingFunction.Shield) => BuildingRole.Shield,
        (_, BuildingCategory.Defence, BuildingFunction.AntiAir) => BuildingRole.AirDefence,
        (_, BuildingCategory.Defence, BuildingFunction.AntiShip) =>
            building.PrefabName == StaticPrefabKeys.Buildings.Mortar.PrefabName ? BuildingRole.Mortar : BuildingRole.ShipDefence,
        _ => BuildingRole.None,
    };

    private EventHandler? GetStarted(BuildingRole role) => role switch
    {
        BuildingRole.None => null,
        BuildingRole.AirFactory => AirFactoryStarted,
        BuildingRole.NavalFactory => NavalFactoryStarted,
        BuildingRole.Offence => OffensiveStarted,
        BuildingRole.AirDefence => AirDefensiveStarted,
        BuildingRole.ShipDefence or BuildingRole.Mortar => ShipDefensiveStarted,
        BuildingRole.Shield => ShieldStarted,
        _ => throw new ArgumentOutOfRangeException(nameof(role), role, null),
    };

    private void OnBuildingStarted(object? sender, BuildingStartedEventArgs e)
    {
        IBuilding building = e.StartedBuilding;
        GetStarted(GetRole(building))?.Invoke(this, EventArgs.Empty);
        if (building.DroneConsumer is not { NumOfDrones: 0 })
            return;

        OrderHasToWait?.Invoke(this, EventArgs.Empty);
        CallWhenSettled(building, () => WaitingOrderSettled?.Invoke(this, EventArgs.Empty));
    }
}

/// <summary>
/// Tells when one of a cruiser's factories is ready, when it is given work and when it is lost. It serves the hints; the
/// opponent has one of its own.
/// </summary>
public sealed class FactoryMonitor
{
    public FactoryMonitor(ICruiserBuildingMonitor buildingMonitor) => buildingMonitor.BuildingCompleted += OnBuildingCompleted;

    public event EventHandler? FactoryCompleted;

    public event EventHandler? UnitChosen;

    public event EventHandler? FactoryLost;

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
        FactoryLost?.Invoke(this, EventArgs.Empty);
    }
}

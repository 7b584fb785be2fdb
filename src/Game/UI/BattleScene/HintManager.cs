using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Construction;
using Ironwake.Cruisers.Drones;
using Ironwake.Utils.BattleScene;
using Ironwake.Utils.Localisation;

namespace Ironwake.UI.BattleScene;

/// <summary>Coaches a new player: a hint comes with a threat, and goes when the player answers it.</summary>
public sealed class HintManager
{
    private readonly IHintDisplayer _hintDisplayer;

    public HintManager(
        BuildingMonitor enemyBuildings,
        BuildingMonitor friendlyBuildings,
        FactoryMonitor friendlyFactories,
        ICruiserDamageMonitor playerDamageMonitor,
        IDroneFocuser playerDroneFocuser,
        GameEndMonitor gameEndMonitor,
        IHintDisplayer hintDisplayer)
    {
        _hintDisplayer = hintDisplayer;

        enemyBuildings.AirFactoryStarted += Show(Hints.AIR_FACTORY_RESPONSE_HINT);
        friendlyBuildings.AirDefensiveStarted += Hide(Hints.AIR_FACTORY_RESPONSE_HINT);

        enemyBuildings.NavalFactoryStarted += Show(Hints.NAVAL_FACTORY_RESPONSE_HINT);
        friendlyBuildings.ShipDefensiveStarted += Hide(Hints.NAVAL_FACTORY_RESPONSE_HINT);

        enemyBuildings.OffensiveStarted += Show(Hints.OFFENSIVE_RESPONSE_HINT);
        friendlyBuildings.ShieldStarted += Hide(Hints.OFFENSIVE_RESPONSE_HINT);

        friendlyFactories.FactoryCompleted += Show(Hints.FACTORY_COMPLETED_HINT);
        friendlyFactories.UnitChosen += Show(Hints.UNIT_CHOSEN_HINT);

        playerDamageMonitor.CruiserOrBuildingDamaged += Show(Hints.PLAYER_DAMAGED_HINT);
        playerDroneFocuser.PlayerTriggeredRepair += Hide(Hints.PLAYER_DAMAGED_HINT);

        gameEndMonitor.GameEnded += (_, _) => hintDisplayer.HideAllHints();
    }

    private EventHandler Show(string key) => (_, _) => _hintDisplayer.ShowHint(LocTableCache.CommonTable.GetString(key));

    private EventHandler Hide(string key) => (_, _) => _hintDisplayer.HideHint(LocTableCache.CommonTable.GetString(key));
}

/// <summary>The keys of the battle's hints in the common table.</summary>
public static class Hints
{
    public const string AIR_FACTORY_RESPONSE_HINT = "Hints/AirFactoryResponse";
    public const string NAVAL_FACTORY_RESPONSE_HINT = "Hints/NavalFactoryResponse";
    public const string OFFENSIVE_RESPONSE_HINT = "Hints/OffensiveResponse";
    public const string FACTORY_COMPLETED_HINT = "Hints/FactoryCompleted";
    public const string UNIT_CHOSEN_HINT = "Hints/UnitChosen";
    public const string PLAYER_DAMAGED_HINT = "Hints/PlayerDamaged";
}

/// <summary>Tells when a cruiser begins a threat, or an answer to one.</summary>
public sealed class BuildingMonitor
{
    public BuildingMonitor(ICruiserController cruiser) =>
        cruiser.BuildingStarted += (_, e) => Classify(e.StartedBuilding)?.Invoke(this, EventArgs.Empty);

    public event EventHandler? AirFactoryStarted;

    public event EventHandler? NavalFactoryStarted;

    public event EventHandler? OffensiveStarted;

    public event EventHandler? AirDefensiveStarted;

    public event EventHandler? ShipDefensiveStarted;

    public event EventHandler? ShieldStarted;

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

/// <summary>Tells when one of a cruiser's factories is ready, and when it is given work.</summary>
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

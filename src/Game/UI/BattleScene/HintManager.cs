using Ironwake.Cruisers;
using Ironwake.Cruisers.Drones;
using Ironwake.Utils.BattleScene;
using Ironwake.Utils.Localisation;

namespace Ironwake.UI.BattleScene;

/// <summary>Coaches a new player: a hint comes with a threat or a new thing to do, and goes when the player acts on it.</summary>
public sealed class HintManager
{
    private readonly IHintDisplayer _hintDisplayer;

    public HintManager(
        BuildingMonitor enemyBuildings,
        BuildingMonitor friendlyBuildings,
        FactoryMonitor friendlyFactories,
        CruiserDamageMonitor playerDamageMonitor,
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

    private static string GetText(string key) => LocTableCache.CommonTable.GetString(key);

    private EventHandler Show(string key) => (_, _) => _hintDisplayer.ShowHint(GetText(key));

    private EventHandler Hide(string key) => (_, _) => _hintDisplayer.HideHint(GetText(key));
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

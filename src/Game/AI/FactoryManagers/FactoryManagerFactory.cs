using Ironwake.AI.ThreatMonitors;
using Ironwake.Buildables;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Drones;
using Ironwake.Data.Models;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Utils;
using Ironwake.Utils.Fetchers;
using Keys = Ironwake.Data.Static.StaticPrefabKeys;

namespace Ironwake.AI.FactoryManagers;

/// <summary>Decides which units the opponent may make, and how it chooses among them.</summary>
public sealed class FactoryManagerFactory(GameModel gameModel, ThreatMonitorFactory threatMonitorFactory)
{
    private const int LevelsBeforeLateGame = 25;

    private static readonly UnitKey DEFAULT_PLANE_KEY = Keys.Units.Bomber;
    private static readonly UnitKey LATEGAME_PLANE_KEY = Keys.Units.SteamCopter;
    private static readonly UnitKey ANTI_AIR_PLANE_KEY = Keys.Units.Fighter;
    private static readonly UnitKey ANTI_NAVAL_PLANE_KEY = Keys.Units.Gunship;
    private static readonly UnitKey BROADSWORD_GUNSHIP_KEY = Keys.Units.Broadsword;
    private static readonly UnitKey STRATBOMBER_KEY = Keys.Units.StratBomber;

    public enum NavalUnitChooserMode
    {
        MostExpensiveAffordable = 0,
        CycleEscalating = 1,
        RandomAffordable = 2,
        ThreatAwareRandom = 3,
    }

    public IManagedDisposable CreateNavalFactoryManager(
        ICruiserController aiCruiser,
        bool bypassUnlocks,
        NavalUnitChooserMode chooserMode,
        IReadOnlyList<UnitKey>? overrideShipKeysInCycleOrder = null)
    {
        IEnumerable<UnitKey> keys = overrideShipKeysInCycleOrder
            ?? (bypassUnlocks ? GetAllUnits(UnitCategory.Naval) : gameModel.GetUnlockedUnits(UnitCategory.Naval));
        List<IBuildableWrapper<IUnit>> ships = [.. keys.Select(Template)];
        DroneManager drones = aiCruiser.DroneManager;
        UnitChooser chooser = chooserMode switch
        {
            NavalUnitChooserMode.ThreatAwareRandom => new ThreatAwareRandomNavalChooser(ships, drones, WatchTheSky(), WatchTheSea()),
            NavalUnitChooserMode.RandomAffordable => new RandomAffordableUnitChooser(ships, drones),
            NavalUnitChooserMode.CycleEscalating => new CyclingAffordableUnitChooser(ships, drones),
            _ => new MostExpensiveUnitChooser(ships, drones),
        };
        return new FactoryManager(UnitCategory.Naval, aiCruiser, chooser);
    }

    public IManagedDisposable CreateAirfactoryManager(ICruiserController aiCruiser, bool bypassUnlocks = false, bool useRandomAffordable = false)
    {
        UnitChooser chooser = bypassUnlocks || useRandomAffordable
            ? new RandomAffordableUnitChooser([.. GetAllUnits(UnitCategory.Aircraft).Select(Template)], aiCruiser.DroneManager)
            : new AircraftUnitChooser(CastRoles(), aiCruiser.DroneManager, WatchTheSky(), WatchTheSea(), ThreatLevel.High);
        return new FactoryManager(UnitCategory.Aircraft, aiCruiser, chooser);
    }

    private static IEnumerable<UnitKey> GetAllUnits(UnitCategory category) => StaticData.UnitKeys.Where(key => key.UnitCategory == category);

    private static IBuildableWrapper<IUnit> Template(UnitKey key) => PrefabFactory.GetUnitWrapperPrefab(key);

    private AircraftRoles CastRoles()
    {
        UnitKey lategamePlane = gameModel.NumOfLevelsCompleted < LevelsBeforeLateGame ? DEFAULT_PLANE_KEY : LATEGAME_PLANE_KEY;
        UnitKey antiAirPlane = IfUnlocked(ANTI_AIR_PLANE_KEY, otherwise: DEFAULT_PLANE_KEY);
        return new AircraftRoles(
            DefaultPlane: Template(DEFAULT_PLANE_KEY),
            LategamePlane: Template(lategamePlane),
            AntiAirPlane: Template(antiAirPlane),
            AntiNavalPlane: Template(IfUnlocked(ANTI_NAVAL_PLANE_KEY, otherwise: DEFAULT_PLANE_KEY)),
            BroadswordGunship: Template(IfUnlocked(BROADSWORD_GUNSHIP_KEY, otherwise: lategamePlane)),
            StratBomber: Template(IfUnlocked(STRATBOMBER_KEY, otherwise: lategamePlane)),
            AntiAirPlaneLate: Template(IfUnlocked(Keys.Units.MissileFighter, otherwise: antiAirPlane)));
    }

    private UnitKey IfUnlocked(UnitKey key, UnitKey otherwise) => gameModel.IsUnitUnlocked(key) ? key : otherwise;

    private BaseThreatMonitor WatchTheSky() => threatMonitorFactory.CreateDelayedThreatMonitor(threatMonitorFactory.CreateAirThreatMonitor());

    private BaseThreatMonitor WatchTheSea() => threatMonitorFactory.CreateDelayedThreatMonitor(threatMonitorFactory.CreateNavalThreatMonitor());
}

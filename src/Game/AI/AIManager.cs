using Ironwake.AI.BuildOrders;
using Ironwake.AI.Drones;
using Ironwake.AI.Drones.BuildingMonitors;
using Ironwake.AI.FactoryManagers;
using Ironwake.AI.TaskProducers;
using Ironwake.AI.Tasks;
using Ironwake.AI.ThreatMonitors;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Slots;
using Ironwake.Data;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Data.Static.Strategies;
using Ironwake.Utils;
using Ironwake.Utils.PlatformAbstractions.Time;
using Ironwake.Utils.Threading;
using static Ironwake.AI.FactoryManagers.FactoryManagerFactory;
using Keys = Ironwake.Data.Static.StaticPrefabKeys;

namespace Ironwake.AI;

/// <summary>Puts the computer's opponent together for one battle.</summary>
public sealed class AIManager
{
    /// <summary>What the answers to aircraft and ships leave to the rest of the build order.</summary>
    private const int NUM_OF_DECK_SLOTS_TO_RESERVE = 2;

    private const int TurretsAgainstLowThreat = 2;
    private const int TurretsAgainstHighThreat = 4;

    private readonly IDeferrer _deferrer;
    private readonly ThreatMonitorFactory _threatMonitorFactory;
    private readonly FactoryManagerFactory _factoryManagerFactory;
    private readonly BuildOrderFactory _buildOrderFactory;

    /// <param name="deferrer">Waits in game time.</param>
    public AIManager(IDeferrer deferrer, ICruiserController playerCruiser, IStrategyFactory strategyFactory)
    {
        _deferrer = deferrer;
        _threatMonitorFactory = new ThreatMonitorFactory(playerCruiser, TimeIW.Instance, _deferrer);
        _factoryManagerFactory = new FactoryManagerFactory(DataProvider.GameModel, _threatMonitorFactory);
        _buildOrderFactory = new BuildOrderFactory(new SlotAssigner(), strategyFactory);
    }

    /// <summary>The ships of a scripted battle: every one that there is, whether the player has met it or not.</summary>
    public static List<UnitKey> GetSequencerShipCycle()
    {
        UnitKey[] fixedOrder =
        [
            Keys.Units.Frigate, Keys.Units.GunBoat, Keys.Units.Destroyer, Keys.Units.FlakTurtle, Keys.Units.RocketTurtle,
            Keys.Units.GlassCannoneer, Keys.Units.SiegeDestroyer, Keys.Units.TeslaTurtle, Keys.Units.Mannowar,
            Keys.Units.AttackRIB, Keys.Units.AttackBoat,
        ];
        List<UnitKey> ships = [.. StaticData.UnitKeys.Where(key => key.UnitCategory == UnitCategory.Naval)];
        return [.. fixedOrder.Intersect(ships).Union(ships)];
    }

    /// <summary>Both cruisers must be initialised. The opponent sets to work at once, and sees only what is begun from now on.</summary>
    public IManagedDisposable CreateAI(LevelInfo levelInfo)
    {
        Cruiser cruiser = levelInfo.AICruiser;
        bool isScripted = levelInfo.IsSequencerBattle;
        _ = isScripted
            ? _factoryManagerFactory.CreateNavalFactoryManager(
                cruiser, bypassUnlocks: true, NavalUnitChooserMode.ThreatAwareRandom, GetSequencerShipCycle())
            : _factoryManagerFactory.CreateNavalFactoryManager(cruiser, bypassUnlocks: false, NavalUnitChooserMode.MostExpensiveAffordable);
        _ = _factoryManagerFactory.CreateAirfactoryManager(cruiser, bypassUnlocks: isScripted, useRandomAffordable: isScripted);

        TaskList tasks = new();
        List<IManagedDisposable> producers = CreateTaskProducers(tasks, levelInfo);
        return new ArtificialIntelligence(new TaskConsumer(tasks), producers, CreateDroneFocusManager(cruiser));
    }

    public DroneConsumerFocusManager CreateDroneFocusManager(ICruiserController aiCruiser)
    {
        FactoryAnalyzer analyzer = new(new FactoriesMonitor(aiCruiser.BuildingMonitor), new FactoryWastingDronesFilter());
        AffordableInProgressNonFocusedProvider provider = new(aiCruiser.DroneManager, new InProgressBuildingMonitor(aiCruiser));
        DroneConsumerFocusHelper helper = new(aiCruiser.DroneManager, analyzer, provider);
        return new DroneConsumerFocusManager(new ResponsiveStrategy(), aiCruiser, helper);
    }

    private List<IManagedDisposable> CreateTaskProducers(TaskList tasks, LevelInfo levelInfo)
    {
        Cruiser cruiser = levelInfo.AICruiser;
        Tasks.TaskFactory taskFactory = new(cruiser, _deferrer);
        List<IManagedDisposable> producers =
            [new BasicTaskProducer(tasks, cruiser, taskFactory, _buildOrderFactory.CreateAdaptiveBuildOrder(levelInfo))];

        int numOfDeckSlots = cruiser.SlotAccessor.GetSlotCount(SlotType.Deck) - NUM_OF_DECK_SLOTS_TO_RESERVE;
        SlotNumCalculator antiAirSlots = ShareOfDeck(roundUp: true);
        Answer(
            _threatMonitorFactory.CreateDelayedThreatMonitor(_threatMonitorFactory.CreateAirThreatMonitor()),
            _buildOrderFactory.CreateAntiAirBuildOrder(levelInfo),
            antiAirSlots);
        Answer(
            _threatMonitorFactory.CreateDelayedThreatMonitor(_threatMonitorFactory.CreateNavalThreatMonitor()),
            _buildOrderFactory.CreateAntiNavalBuildOrder(levelInfo),
            ShareOfDeck(roundUp: false));

        SlotNumCalculator? antiRocketSlots = null;
        if (DataProvider.GameModel.IsBuildingUnlocked(Keys.Buildings.TeslaCoil))
        {
            antiRocketSlots = new SlotNumCalculator(roofSlotNum: 1, slotsForNoThreat: 0, slotsForLowThreat: 1, slotsForHighThreat: 1);
            Answer(_threatMonitorFactory.CreateRocketThreatMonitor(), [Keys.Buildings.TeslaCoil], antiRocketSlots);
        }

        if (DataProvider.GameModel.IsBuildingUnlocked(Keys.Buildings.StealthGenerator))
            Answer(_threatMonitorFactory.CreateStealthThreatMonitor(), [Keys.Buildings.SpySatelliteLauncher], antiRocketSlots ?? antiAirSlots);

        producers.Add(new ReplaceDestroyedBuildingsTaskProducer(tasks, cruiser, taskFactory, StaticData.BuildingKeys));
        return producers;

        SlotNumCalculator ShareOfDeck(bool roundUp) =>
            new(Helper.Half(numOfDeckSlots, roundUp), slotsForNoThreat: 0, TurretsAgainstLowThreat, TurretsAgainstHighThreat);

        void Answer(BaseThreatMonitor threat, BuildingKey[] buildOrder, SlotNumCalculator slots) =>
            producers.Add(new AntiThreatTaskProducer(tasks, cruiser, taskFactory, buildOrder, threat, slots, levelInfo));
    }
}

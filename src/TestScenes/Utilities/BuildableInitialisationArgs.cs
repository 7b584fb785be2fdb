using Ironwake.Buildables.Boost;
using Ironwake.Buildables.Units.Aircraft;
using Ironwake.Cruisers.Drones;
using Ironwake.Cruisers.Drones.Feedback;
using Ironwake.Targets;
using Ironwake.Targets.TargetDetectors;
using Ironwake.Targets.TargetProcessors;
using Ironwake.Targets.TargetTrackers;
using Ironwake.UI.BattleScene;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils.BattleScene;
using Ironwake.Utils.Factories;

namespace Ironwake.Scenes.Test.Utilities;

/// <summary>Everything that the buildables of one side need around them. What is left out is made, or stood in for.</summary>
internal sealed class BuildableInitialisationArgs
{
    public BuildableInitialisationArgs(
        Helper helper,
        Faction faction = Faction.Blues,
        UIManager? uiManager = null,
        ICruiser? parentCruiser = null,
        ICruiser? enemyCruiser = null,
        AircraftProvider? aircraftProvider = null,
        ITargetFactories? targetFactories = null,
        GlobalBoostProviders? globalBoostProviders = null,
        Direction parentCruiserDirection = Direction.Right,
        IUserChosenTargetManager? userChosenTargetManager = null,
        IUpdaterProvider? updaterProvider = null,
        bool showDroneFeedback = false,
        IPrioritisedSoundPlayer? announcer = null)
    {
        ParentCruiserFacingDirection = parentCruiserDirection;
        // Must be set, like EnemyCruiser below, before the factories are made: CreateTargets reads
        // both properties, and the aircraft provider takes its two positions from them.
        ParentCruiser = parentCruiser ?? helper.CreateCruiser(parentCruiserDirection, faction);
        EnemyCruiser = enemyCruiser ?? helper.CreateCruiser(Direction.Left, Utils.Helper.GetOppositeFaction(faction));
        UiManager = uiManager ?? new UIManager();
        CruiserSpecificFactories = new CruiserSpecificFactories
        {
            EnemyCruiser = EnemyCruiser,
            AircraftProvider = aircraftProvider ?? new AircraftProvider(ParentCruiser.Position, EnemyCruiser.Position),
            GlobalBoostProviders = globalBoostProviders ?? new GlobalBoostProviders(),
            Targets = CreateTargets(
                targetFactories,
                userChosenTargetManager ?? new UserChosenTargetManager(),
                updaterProvider ?? helper.UpdaterProvider ?? StandIn.For<IUpdaterProvider>()),
            DroneFeedbackFactory = showDroneFeedback
                ? new DroneFeedbackFactory(new SpawnPositionFinder(Constants.WATER_LINE), FactoryProvider.DroneFactory, faction)
                : new UnseenDrones(faction),
            BuildableEffectsSoundPlayer = announcer ?? new DummySoundPlayer(),
        };
        if (StandIn.Is(ParentCruiser))
            ParentCruiser.Answer(cruiser => cruiser.CruiserSpecificFactories, CruiserSpecificFactories);
    }

    public UIManager UiManager { get; }

    public ICruiser ParentCruiser { get; }

    public ICruiser EnemyCruiser { get; }

    public CruiserSpecificFactories CruiserSpecificFactories { get; }

    /// <summary>
    /// Taken from the argument and not from the cruiser, so a caller that passes a cruiser should
    /// pass its direction too, as CreateSide does. Buildings are mirrored by
    /// ParentCruiser.Direction instead.
    /// </summary>
    public Direction ParentCruiserFacingDirection { get; }

    /// <summary>
    /// Chooses each factory by itself, so a scene can give one and leave the others null. Unless a
    /// detector factory is given, the UnitTargets of both cruisers are read here, which is why
    /// SetupCruiser and SetupCruisers call StaticInitialise on real cruisers beforehand.
    /// </summary>
    private CruiserTargetFactoriesProvider CreateTargets(
        ITargetFactories? given, IUserChosenTargetManager userChosenTargetManager, IUpdaterProvider updaterProvider) => new(
        given?.TargetProcessorFactory ?? new TargetProcessorFactory(EnemyCruiser, userChosenTargetManager),
        given?.TargetTrackerFactory ?? new TargetTrackerFactory(userChosenTargetManager),
        given?.TargetDetectorFactory ?? new TargetDetectorFactory(EnemyCruiser.UnitTargets, ParentCruiser.UnitTargets, updaterProvider),
        given?.TargetProviderFactory ?? new TargetProviderFactory(given?.TargetFactoriesProvider ?? new TargetFactoriesProvider()));

    /// <summary>
    /// Fills the base constructor with placeholders, which CreateFeedback does not need, as it
    /// returns the dummy feedback whatever the consumer and place.
    /// </summary>
    private sealed class UnseenDrones(Faction faction)
        : DroneFeedbackFactory(new SpawnPositionFinder(waterLine: 0), StandIn.For<IDroneFactory>(), faction)
    {
        public override IDroneFeedback CreateFeedback(
            IDroneConsumer droneConsumer, Vector2 position, Vector2 size, Transform? sourceTransform = null) => CreateDummyFeedback();
    }
}

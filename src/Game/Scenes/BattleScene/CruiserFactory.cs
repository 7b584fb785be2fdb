using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Buildables.Units;
using Ironwake.Buildables.Units.Aircraft;
using Ironwake.Buildables.Variants;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Drones;
using Ironwake.Cruisers.Drones.Feedback;
using Ironwake.Cruisers.Slots;
using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Engine;
using Ironwake.Targets;
using Ironwake.Targets.TargetTrackers;
using Ironwake.UI;
using Ironwake.UI.Cameras;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils;
using Ironwake.Utils.BattleScene;
using Ironwake.Utils.Factories;
using Ironwake.Utils.Fetchers;
using Ironwake.Utils.Properties;

namespace Ironwake.Scenes.BattleScene;

/// <summary>
/// Makes the two cruisers of a battle, places them face to face, and gives each the services that its commander needs.
/// The battle's role says which side is the player's and who the opponent is. Create both before either is initialised,
/// because they look at each other.
/// </summary>
public sealed class CruiserFactory(IBattleSceneHelper helper, IBattleSelection uiManager, GameModel gameModel)
{
    private const float CRUISER_OFFSET_IN_M = 35;

    private readonly IFilter<Slot> _highlightableSlotFilter = helper.CreateHighlightableSlotFilter();

    /// <summary>In place of those of the loadout.</summary>
    public IVariantChooser? PlayerVariants { get; init; }

    public IPerks? PlayerPerks { get; init; }

    private static bool IsTutorial => ApplicationModel.Mode == GameMode.Tutorial;

    private static BattleRole Role => FactoryProvider.Role;

    /// <summary>Some hulls are kinder in the level in which the player first meets them.</summary>
    private int LevelNum => gameModel.SelectedLevel;

    public Cruiser CreatePlayerCruiser() => CreateCruiser(helper.PlayerCruiser, Role.OwnFaction, Commander.Player);

    /// <summary>The opponent's cruiser, whoever commands it.</summary>
    public Cruiser CreateAICruiser(IPrefabKey aiCruiserKey) => CreateCruiser(aiCruiserKey, Role.EnemyFaction, Role.Opponent);

    public void InitialisePlayerCruiser(
        Cruiser playerCruiser, Cruiser aiCruiser, ICameraFocuser cameraFocuser, IRankedTargetTracker userChosenTargetTracker)
    {
        IPrioritisedSoundPlayer announcer = FactoryProvider.Sound.PrioritisedSoundPlayer;
        CruiserSpecificFactories factories = CreateFactories(
            playerCruiser,
            aiCruiser,
            userChosenTargetTracker,
            Role.OwnFaction,
            PlayerVariants ?? new PlayerVariantChooser(helper.GetPlayerLoadout()),
            announcer,
            PlayerPerks);
        DroneManager droneManager = new();
        DroneConsumerProvider droneConsumerProvider = new(droneManager);

        playerCruiser.Initialise(new CruiserArgs
        {
            Faction = Role.OwnFaction,
            FacingDirection = FindDirection(playerCruiser),
            EnemyCruiser = aiCruiser,
            UiManager = uiManager,
            DroneManager = droneManager,
            DroneFocuser = new PlayerCruiserDroneFocuser(droneManager, announcer),
            DroneConsumerProvider = droneConsumerProvider,
            CruiserSpecificFactories = factories,
            RepairManager = new RepairManager(factories.DroneFeedbackFactory, droneConsumerProvider, playerCruiser)
            {
                Perks = PlayerPerks,
            },
            FogStrength = FogStrength.Weak,
            FogOfWarManager = CreateFogOfWarManager(playerCruiser, aiCruiser),
            Helper = IsTutorial
                ? new TutorialPlayerCruiserHelper(uiManager)
                : new PlayerCruiserHelper(playerCruiser, uiManager, cameraFocuser),
            HighlightableFilter = _highlightableSlotFilter,
            BuildProgressCalculator = helper.CreatePlayerCruiserBuildProgressCalculator(),
            BuildingDoubleClickHandler = new PlayerBuildingDoubleClickHandler(),
            CruiserDoubleClickHandler = new PlayerCruiserDoubleClickHandler(),
            HasActiveDrones = FindActiveDrones(playerCruiser),
            LevelNum = LevelNum,
            BodykitId = BodykitChooser.FindPlayerBodykit(gameModel, ApplicationModel.Mode),
        });
    }

    /// <param name="remoteLoadout">The variants and the skin of an opponent at another device.</param>
    /// <param name="remoteAnnouncer">Tells that opponent what has come of focusing drones.</param>
    public void InitialiseAICruiser(
        Cruiser playerCruiser,
        Cruiser aiCruiser,
        ICameraFocuser cameraFocuser,
        IRankedTargetTracker userChosenTargetTracker,
        Loadout? remoteLoadout = null,
        IPrioritisedSoundPlayer? remoteAnnouncer = null)
    {
        CruiserSpecificFactories factories = CreateFactories(
            aiCruiser,
            playerCruiser,
            userChosenTargetTracker,
            Role.EnemyFaction,
            remoteLoadout is null ? new EnemyVariantChooser() : new PlayerVariantChooser(remoteLoadout),
            FactoryProvider.Sound.DummySoundPlayer);
        DroneManager droneManager = new();
        DroneConsumerProvider droneConsumerProvider = new(droneManager);
        RepairManager repairManager = new(factories.DroneFeedbackFactory, droneConsumerProvider, aiCruiser);
        if (aiCruiser.Commander == Commander.Computer)
            repairManager.RemoveCruiser();
        TargetDoubleClickHandler doubleClickHandler = new();

        aiCruiser.Initialise(new CruiserArgs
        {
            Faction = Role.EnemyFaction,
            FacingDirection = FindDirection(aiCruiser),
            EnemyCruiser = playerCruiser,
            UiManager = uiManager,
            DroneManager = droneManager,
            DroneFocuser = remoteAnnouncer is null
                ? new AICruiserDroneFocuser(droneManager)
                : new PlayerCruiserDroneFocuser(droneManager, remoteAnnouncer),
            DroneConsumerProvider = droneConsumerProvider,
            CruiserSpecificFactories = factories,
            RepairManager = repairManager,
            FogStrength = FogStrength.Strong,
            FogOfWarManager = CreateFogOfWarManager(aiCruiser, playerCruiser),
            Helper = IsTutorial ? new TutorialAICruiserHelper() : new AICruiserHelper(aiCruiser, cameraFocuser),
            HighlightableFilter = _highlightableSlotFilter,
            BuildProgressCalculator = helper.CreateAICruiserBuildProgressCalculator(),
            BuildingDoubleClickHandler = doubleClickHandler,
            CruiserDoubleClickHandler = doubleClickHandler,
            HasActiveDrones = FindActiveDrones(aiCruiser),
            LevelNum = LevelNum,
            BodykitId = remoteLoadout?.SelectedBodykit ?? BodykitChooser.FindAIBodykit(gameModel, ApplicationModel.Mode),
        });
    }

    private static Cruiser CreateCruiser(IPrefabKey key, Faction side, Commander commander)
    {
        bool isOnTheLeft = side == Faction.Blues;
        Cruiser cruiser = PrefabFactory.CreateCruiser(PrefabFactory.GetCruiserPrefab(key));
        cruiser.Position = new Vector2(isOnTheLeft ? -CRUISER_OFFSET_IN_M : CRUISER_OFFSET_IN_M, cruiser.YAdjustmentInM);
        cruiser.Rotation = new Rotation(0, IsMirrored: !isOnTheLeft);
        cruiser.Commander = commander;
        return cruiser;
    }

    private static Direction FindDirection(Cruiser cruiser) => cruiser.IsOnTheLeft() ? Direction.Right : Direction.Left;

    private static IBroadcastingProperty<bool> FindActiveDrones(Cruiser cruiser) => cruiser.IsOnTheLeft()
        ? FactoryProvider.DroneMonitor.LeftCruiserHasActiveDrones
        : FactoryProvider.DroneMonitor.RightCruiserHasActiveDrones;

    private static CruiserSpecificFactories CreateFactories(
        Cruiser cruiser,
        Cruiser enemyCruiser,
        IRankedTargetTracker userChosenTargetTracker,
        Faction faction,
        IVariantChooser variantChooser,
        IPrioritisedSoundPlayer buildableEffectsSoundPlayer,
        IPerks? perks = null) => new()
    {
        EnemyCruiser = enemyCruiser,
        AircraftProvider = new AircraftProvider(cruiser.Position, enemyCruiser.Position, IsTutorial),
        BuildableEffectsSoundPlayer = buildableEffectsSoundPlayer,
        VariantChooser = variantChooser,
        Perks = perks,
        Targets = new CruiserTargetFactoriesProvider(
            cruiser, enemyCruiser, userChosenTargetTracker, FactoryProvider.Targets, FactoryProvider.UpdaterProvider),
        DroneFeedbackFactory = new DroneFeedbackFactory(
            new SpawnPositionFinder(Constants.WATER_LINE), FactoryProvider.DroneFactory, faction),
    };

    private static FogOfWarManager CreateFogOfWarManager(Cruiser cruiser, Cruiser enemyCruiser) => new(
        cruiser.Fog, cruiser.BuildingMonitor, enemyCruiser.BuildingMonitor, enemyCruiser.UnitMonitor, cruiser.StartsWithFogOfWar);
}

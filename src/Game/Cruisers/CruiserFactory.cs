using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Buildables.Repairables;
using Ironwake.Buildables.Units;
using Ironwake.Buildables.Units.Aircraft;
using Ironwake.Buildables.Variants;
using Ironwake.Cruisers.Drones;
using Ironwake.Cruisers.Drones.Feedback;
using Ironwake.Cruisers.Fog;
using Ironwake.Cruisers.Helpers;
using Ironwake.Cruisers.Slots;
using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Engine;
using Ironwake.Scenes.BattleScene;
using Ironwake.Targets.Factories;
using Ironwake.Targets.TargetTrackers;
using Ironwake.Targets.TargetTrackers.UserChosen;
using Ironwake.UI.BattleScene.Manager;
using Ironwake.UI.Cameras;
using Ironwake.UI.Common.Click;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils;
using Ironwake.Utils.Factories;
using Ironwake.Utils.Fetchers;

namespace Ironwake.Cruisers;

/// <summary>
/// Makes the two cruisers of a battle, places them face to face, and gives each the services of its side. Create both
/// before either is initialised, because they look at each other.
/// </summary>
public sealed class CruiserFactory(IBattleSceneHelper helper, UIManager uiManager, GameModel gameModel)
{
    private const float CRUISER_OFFSET_IN_M = 35;

    private readonly IFilter<Slot> _highlightableSlotFilter = helper.CreateHighlightableSlotFilter();

    private static bool IsTutorial => ApplicationModel.Mode == GameMode.Tutorial;

    public Cruiser CreatePlayerCruiser() => CreateCruiser(helper.PlayerCruiser, -CRUISER_OFFSET_IN_M, Rotation.Identity);

    public Cruiser CreateAICruiser(IPrefabKey aiCruiserKey) =>
        CreateCruiser(aiCruiserKey, CRUISER_OFFSET_IN_M, new Rotation(0, IsMirrored: true));

    public void InitialisePlayerCruiser(
        Cruiser playerCruiser, Cruiser aiCruiser, ICameraFocuser cameraFocuser, IRankedTargetTracker userChosenTargetTracker)
    {
        CruiserSpecificFactories factories = CreateFactories(
            playerCruiser,
            aiCruiser,
            userChosenTargetTracker,
            Faction.Blues,
            new PlayerVariantChooser(helper.GetPlayerLoadout()),
            FactoryProvider.Sound.PrioritisedSoundPlayer);
        DroneManager droneManager = new();
        DroneConsumerProvider droneConsumerProvider = new(droneManager);

        playerCruiser.Initialise(new CruiserArgs
        {
            Faction = Faction.Blues,
            FacingDirection = Direction.Right,
            EnemyCruiser = aiCruiser,
            UiManager = uiManager,
            DroneManager = droneManager,
            DroneFocuser = new PlayerCruiserDroneFocuser(droneManager, FactoryProvider.Sound.PrioritisedSoundPlayer),
            DroneConsumerProvider = droneConsumerProvider,
            CruiserSpecificFactories = factories,
            RepairManager = new RepairManager(factories.DroneFeedbackFactory, droneConsumerProvider, playerCruiser),
            FogStrength = FogStrength.Weak,
            FogOfWarManager = CreateFogOfWarManager(playerCruiser, aiCruiser),
            Helper = IsTutorial
                ? new TutorialPlayerCruiserHelper(uiManager)
                : new PlayerCruiserHelper(uiManager, cameraFocuser),
            HighlightableFilter = _highlightableSlotFilter,
            BuildProgressCalculator = helper.CreatePlayerCruiserBuildProgressCalculator(),
            BuildingDoubleClickHandler = new PlayerBuildingDoubleClickHandler(),
            CruiserDoubleClickHandler = new PlayerCruiserDoubleClickHandler(),
            HasActiveDrones = FactoryProvider.DroneMonitor.LeftCruiserHasActiveDrones,
            LevelNum = gameModel.SelectedLevel,
            BodykitId = BodykitChooser.FindPlayerBodykit(gameModel, ApplicationModel.Mode),
        });
    }

    public void InitialiseAICruiser(
        Cruiser playerCruiser,
        Cruiser aiCruiser,
        ICameraFocuser cameraFocuser,
        IRankedTargetTracker userChosenTargetTracker,
        IUserChosenTargetHelper userChosenTargetHelper)
    {
        CruiserSpecificFactories factories = CreateFactories(
            aiCruiser,
            playerCruiser,
            userChosenTargetTracker,
            Faction.Reds,
            new EnemyVariantChooser(),
            FactoryProvider.Sound.DummySoundPlayer);
        DroneManager droneManager = new();
        DroneConsumerProvider droneConsumerProvider = new(droneManager);
        RepairManager repairManager = new(factories.DroneFeedbackFactory, droneConsumerProvider, aiCruiser);
        repairManager.RemoveCruiser();
        TargetDoubleClickHandler doubleClickHandler = new(userChosenTargetHelper);

        aiCruiser.Initialise(new CruiserArgs
        {
            Faction = Faction.Reds,
            FacingDirection = Direction.Left,
            EnemyCruiser = playerCruiser,
            UiManager = uiManager,
            DroneManager = droneManager,
            DroneFocuser = new AICruiserDroneFocuser(droneManager),
            DroneConsumerProvider = droneConsumerProvider,
            CruiserSpecificFactories = factories,
            RepairManager = repairManager,
            FogStrength = FogStrength.Strong,
            FogOfWarManager = CreateFogOfWarManager(aiCruiser, playerCruiser),
            Helper = IsTutorial ? new TutorialAICruiserHelper() : new AICruiserHelper(cameraFocuser),
            HighlightableFilter = _highlightableSlotFilter,
            BuildProgressCalculator = helper.CreateAICruiserBuildProgressCalculator(),
            BuildingDoubleClickHandler = doubleClickHandler,
            CruiserDoubleClickHandler = doubleClickHandler,
            HasActiveDrones = FactoryProvider.DroneMonitor.RightCruiserHasActiveDrones,
            LevelNum = gameModel.SelectedLevel,
            BodykitId = BodykitChooser.FindAIBodykit(gameModel, ApplicationModel.Mode),
        });
    }

    private static Cruiser CreateCruiser(IPrefabKey key, float x, Rotation rotation)
    {
        Cruiser cruiser = PrefabFactory.CreateCruiser(PrefabFactory.GetCruiserPrefab(key));
        cruiser.Position = new Vector2(x, cruiser.YAdjustmentInM);
        cruiser.Rotation = rotation;
        return cruiser;
    }

    private static CruiserSpecificFactories CreateFactories(
        Cruiser cruiser,
        Cruiser enemyCruiser,
        IRankedTargetTracker userChosenTargetTracker,
        Faction faction,
        IVariantChooser variantChooser,
        IPrioritisedSoundPlayer buildableEffectsSoundPlayer) => new()
    {
        EnemyCruiser = enemyCruiser,
        AircraftProvider = new AircraftProvider(cruiser.Position, enemyCruiser.Position, IsTutorial),
        BuildableEffectsSoundPlayer = buildableEffectsSoundPlayer,
        VariantChooser = variantChooser,
        Targets = new CruiserTargetFactoriesProvider(
            cruiser, enemyCruiser, userChosenTargetTracker, FactoryProvider.Targets, FactoryProvider.UpdaterProvider),
        DroneFeedbackFactory = new DroneFeedbackFactory(
            new SpawnPositionFinder(Constants.WATER_LINE), FactoryProvider.DroneFactory, faction),
    };

    private static FogOfWarManager CreateFogOfWarManager(Cruiser cruiser, Cruiser enemyCruiser) => new(
        cruiser.Fog, cruiser.BuildingMonitor, enemyCruiser.BuildingMonitor, enemyCruiser.UnitMonitor, cruiser.StartsWithFogOfWar);
}

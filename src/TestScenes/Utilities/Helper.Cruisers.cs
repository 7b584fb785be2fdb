using Ironwake.Buildables.BuildProgress;
using Ironwake.Cruisers.Construction;
using Ironwake.Cruisers.Drones;
using Ironwake.Cruisers.Slots;
using Ironwake.Data;
using Ironwake.Targets.TargetDetectors;
using Ironwake.Targets.TargetFinders;
using Ironwake.Targets.TargetTrackers;
using Ironwake.UI;
using Ironwake.Utils.Fetchers;
using Ironwake.Utils.Properties;

namespace Ironwake.Scenes.Test.Utilities;

// Cruisers: stand-ins without a body, and real ones without a battle.
internal sealed partial class Helper
{
    /// <summary>How far from the middle the cruisers of a battle lie.</summary>
    public const float CruiserOffsetInM = 35;
    private static readonly Vector2 CruiserSize = new(5, 2);

    /// <summary>Lets a real cruiser start a building on the slot that suits it best.</summary>
    public static IBuilding Construct(ICruiser cruiser, BuildingKey key)
    {
        IBuildableWrapper<IBuilding> prefab = PrefabFactory.GetBuildingWrapperPrefab(key);
        return cruiser.ConstructBuilding(prefab, cruiser.SlotAccessor.GetFreeSlot(prefab.Buildable.SlotSpecification));
    }

    /// <summary>A complete building on the slot that suits it best.</summary>
    public static IBuilding Erect(ICruiser cruiser, BuildingKey key)
    {
        IBuilding building = Construct(cruiser, key);
        building.FinishConstruction();
        return building;
    }

    /// <summary>Where a player would build it: a slot that is kept for another role will do, if there is no better one.</summary>
    public static Slot? FindSlot(ICruiser cruiser, BuildableKey key)
    {
        SlotSpecification wanted = PrefabFactory.GetBuildingWrapperPrefab(key).Buildable.SlotSpecification;
        return cruiser.SlotAccessor.IsSlotAvailable(wanted)
            ? cruiser.SlotAccessor.GetFreeSlot(wanted)
            : cruiser.SlotAccessor.GetFreeSlots(wanted.SlotType).FirstOrDefault();
    }

    /// <summary>A stand-in that is wherever the object is.</summary>
    public ICruiser CreateCruiser(SceneObject target) => StandIn.For<ICruiser>()
        .Answer(cruiser => cruiser.StageObject, target)
        .Compute(cruiser => cruiser.Position, _ => target.Transform.Position2D)
        .Answer(cruiser => cruiser.AttackCapabilities, []);

    /// <summary>A stand-in at a cruiser's usual place. Setting its position moves it. Its monitors are real.</summary>
    public ICruiser CreateCruiser(Direction facingDirection, Faction faction)
    {
        ICruiser standIn = StandIn.For<ICruiser>();
        standIn.Position = new Vector2(facingDirection == Direction.Right ? -CruiserOffsetInM : CruiserOffsetInM, 0);
        CruiserBuildingMonitor buildingMonitor = new(standIn);
        CruiserUnitMonitor unitMonitor = new(buildingMonitor);
        return standIn
            .Answer(cruiser => cruiser.DroneConsumerProvider, CreateDroneConsumerProvider())
            .Answer(cruiser => cruiser.DroneManager, new DroneManager { NumOfDrones = _numOfDrones })
            .Answer(cruiser => cruiser.Direction, facingDirection)
            .Answer(cruiser => cruiser.IsPlayerCruiser, facingDirection == Direction.Right)
            .Answer(cruiser => cruiser.AttackCapabilities, [])
            .Answer(cruiser => cruiser.Faction, faction)
            .Answer(cruiser => cruiser.TargetType, TargetType.Cruiser)
            .Answer(cruiser => cruiser.IsAlive, true)
            .Answer(cruiser => cruiser.BuildProgressCalculator, CreateBuildProgressCalculator())
            .Answer(cruiser => cruiser.Size, CruiserSize)
            .Answer(cruiser => cruiser.BuildingMonitor, buildingMonitor)
            .Answer(cruiser => cruiser.UnitMonitor, unitMonitor)
            .Answer(cruiser => cruiser.UnitTargets, new UnitTargets(unitMonitor))
            .Answer(cruiser => cruiser.PopulationLimitMonitor, new PopulationLimitMonitor(unitMonitor))
            .Answer(cruiser => cruiser.BlockedShipsTracker, new TargetTracker(new RangedTargetFinder(StandIn.For<ITargetDetector>(), new DummyTargetFilter(isMatchResult: false))));
    }

    /// <summary>Initialises a real cruiser of the scene, and turns it to face as it is told.</summary>
    /// <returns>The arguments for what fights on its side.</returns>
    public BuildableInitialisationArgs SetupCruiser(
        Cruiser cruiser, Faction faction = Faction.Reds, Direction facingDirection = Direction.Right, ICruiser? enemyCruiser = null)
    {
        cruiser.Rotation = new Rotation(0, IsMirrored: facingDirection == Direction.Left);
        cruiser.Commander = cruiser.IsOnTheLeft() ? Commander.Player : Commander.Computer;
        if (cruiser.UnitTargets is null)
            cruiser.StaticInitialise();
        BuildableInitialisationArgs args = new(
            this, faction, parentCruiser: cruiser, enemyCruiser: enemyCruiser, parentCruiserDirection: facingDirection);
        ICruiser enemy = args.EnemyCruiser;
        cruiser.Initialise(new CruiserArgs
        {
            Faction = faction,
            FacingDirection = facingDirection,
            EnemyCruiser = enemy,
            UiManager = args.UiManager,
            DroneManager = new DroneManager(),
            DroneFocuser = StandIn.For<IDroneFocuser>(),
            DroneConsumerProvider = CreateDroneConsumerProvider(),
            CruiserSpecificFactories = args.CruiserSpecificFactories,
            RepairManager = StandIn.For<IRepairManager>(),
            FogStrength = FogStrength.Weak,
            FogOfWarManager = new FogOfWarManager(
                cruiser.Fog, cruiser.BuildingMonitor, enemy.BuildingMonitor, enemy.UnitMonitor, startsWithFogActive: false),
            Helper = StandIn.For<ICruiserHelper>(),
            HighlightableFilter = StandIn.For<IFilter<Slot>>(),
            BuildProgressCalculator = CreateBuildProgressCalculator(),
            BuildingDoubleClickHandler = StandIn.For<IDoubleClickHandler<IBuilding>>(),
            CruiserDoubleClickHandler = StandIn.For<IDoubleClickHandler<ICruiser>>(),
            HasActiveDrones = StandIn.For<IBroadcastingProperty<bool>>(),
        });
        return args;
    }

    /// <summary>Two real cruisers as each other's enemies: blues on the left, reds on the right.</summary>
    public (BuildableInitialisationArgs Left, BuildableInitialisationArgs Right) SetupCruisers(Cruiser left, Cruiser right)
    {
        right.StaticInitialise();
        return (SetupCruiser(left, Faction.Blues, Direction.Right, right), SetupCruiser(right, Faction.Reds, Direction.Left, left));
    }

    private LinearCalculator CreateBuildProgressCalculator() => new(_buildSpeedMultiplier, DataProvider.SettingsManager);

    /// <summary>Everything shares one consumer, which always has all the drones.</summary>
    private IDroneConsumerProvider CreateDroneConsumerProvider()
    {
        IDroneConsumer consumer = StandIn.For<IDroneConsumer>().Answer(c => c.State, DroneConsumerState.Active);
        consumer.NumOfDrones = _numOfDrones;
        return StandIn.For<IDroneConsumerProvider>().Compute(
            provider => provider.RequestDroneConsumer(default),
            arguments => consumer.Answer(c => c.NumOfDronesRequired, (int)arguments[0]!));
    }
}

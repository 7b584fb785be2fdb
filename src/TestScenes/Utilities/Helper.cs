using Ironwake.Buildables.Boost;
using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Buildables.Units.Aircraft;
using Ironwake.Cruisers.Slots;
using Ironwake.UI;
using Ironwake.Utils.BattleScene;
using Ironwake.Utils.Threading;

namespace Ironwake.Scenes.Test.Utilities;

/// <summary>
/// Brings real buildings, units, cruisers and barrels to life outside a battle, with stand-ins for what a scene does not
/// care about. The battle's own <c>Helper</c> answers small questions.
/// </summary>
internal sealed partial class Helper(
    int numOfDrones, float buildSpeedMultiplier, IDeferrer? deferrer, IDeferrer? realTimeDeferrer, IUpdaterProvider? updaterProvider)
{
    private readonly int _numOfDrones = numOfDrones;
    private readonly float _buildSpeedMultiplier = buildSpeedMultiplier;

    /// <summary>A copy that differs in what is given.</summary>
    public Helper(
        Helper helper,
        int? numOfDrones = null,
        float? buildSpeedMultiplier = null,
        IDeferrer? deferrer = null,
        IUpdaterProvider? updaterProvider = null)
        : this(
            numOfDrones ?? helper._numOfDrones,
            buildSpeedMultiplier ?? helper._buildSpeedMultiplier,
            deferrer ?? helper.Deferrer,
            helper.RealTimeDeferrer,
            updaterProvider ?? helper.UpdaterProvider)
    {
    }

    public IDeferrer? Deferrer { get; } = deferrer;

    public IDeferrer? RealTimeDeferrer { get; } = realTimeDeferrer;

    public IUpdaterProvider? UpdaterProvider { get; } = updaterProvider;

    public static GlobalBoostProviders CreateGlobalBoostProviders() => new();

    /// <summary>Lets the cruiser, and so its enemy's weapons, know of every unit that the factory starts.</summary>
    public static void SetupFactoryForUnitMonitor(IFactory factory, ICruiser parentCruiser) =>
        factory.UnitStarted += (_, e) => SetupUnitForUnitMonitor(e.StartedUnit, parentCruiser);

    /// <summary>Lets the cruiser, and so its enemy's weapons, know of the unit until it is destroyed.</summary>
    public static void SetupUnitForUnitMonitor(IUnit unit, ICruiser parentCruiser)
    {
        if (unit.BuildableState != BuildableState.NotStarted)
            parentCruiser.UnitMonitor.RegisterExternalUnit(unit);
        else
            unit.StartedConstruction += Register;

        void Register(object? sender, EventArgs e)
        {
            unit.StartedConstruction -= Register;
            parentCruiser.UnitMonitor.RegisterExternalUnit(unit);
        }
    }

    /// <summary>
    /// Lets the building's stand-in cruiser tell of its start. Bombers and long guns learn of a building only so, and only
    /// if their side's arguments were made before.
    /// </summary>
    public static void AnnounceBuilding(IBuilding building) =>
        building.ParentCruiser!.Raise(nameof(ICruiser.BuildingStarted), new BuildingStartedEventArgs(building));

    public BuildableInitialisationArgs CreateBuildableInitialisationArgs(ICruiser? enemyCruiser = null) =>
        new(this, enemyCruiser: enemyCruiser);

    /// <summary>Blues on the left and reds on the right, whose stand-in cruisers are each other's enemies.</summary>
    public (BuildableInitialisationArgs Left, BuildableInitialisationArgs Right) CreateSides()
    {
        ICruiser left = CreateCruiser(Direction.Right, Faction.Blues);
        ICruiser right = CreateCruiser(Direction.Left, Faction.Reds);
        return (CreateSide(left, right), CreateSide(right, left));
    }

    /// <summary>The arguments for what fights for one cruiser against another.</summary>
    public BuildableInitialisationArgs CreateSide(
        ICruiser parentCruiser, ICruiser enemyCruiser, AircraftProvider? aircraftProvider = null) => new(
        this,
        parentCruiser.Faction,
        parentCruiser: parentCruiser,
        enemyCruiser: enemyCruiser,
        aircraftProvider: aircraftProvider,
        parentCruiserDirection: parentCruiser.Direction);

    public void InitialiseBuilding(
        IBuilding building,
        Faction faction = Faction.Blues,
        ICruiser? parentCruiser = null,
        ICruiser? enemyCruiser = null,
        ITargetFactories? targetFactories = null,
        Slot? parentSlot = null) => InitialiseBuilding(
        building,
        new BuildableInitialisationArgs(
            this, faction, parentCruiser: parentCruiser, enemyCruiser: enemyCruiser, targetFactories: targetFactories),
        parentSlot);

    /// <summary>The building is turned to face as its cruiser does, as a slot would turn it.</summary>
    public void InitialiseBuilding(IBuilding building, BuildableInitialisationArgs initialisationArgs, Slot? parentSlot = null)
    {
        Prepare(building, initialisationArgs);
        building.Rotation = building.Rotation with { IsMirrored = initialisationArgs.ParentCruiser.Direction == Direction.Left };
        building.Activate(new BuildingActivationArgs(
            initialisationArgs.ParentCruiser,
            initialisationArgs.EnemyCruiser,
            initialisationArgs.CruiserSpecificFactories,
            parentSlot ?? CreateParentSlot(),
            StandIn.For<IDoubleClickHandler<IBuilding>>()));
    }

    public void InitialiseUnit(IUnit unit, AircraftProvider aircraftProvider, ITargetFactories? targetFactories = null) =>
        InitialiseUnit(unit, new BuildableInitialisationArgs(this, aircraftProvider: aircraftProvider, targetFactories: targetFactories));

    public void InitialiseUnit(IUnit unit, BuildableInitialisationArgs initialisationArgs)
    {
        Prepare(unit, initialisationArgs);
        ((IPoolable<BuildableActivationArgs>)unit).Activate(new BuildableActivationArgs(
            initialisationArgs.ParentCruiser, initialisationArgs.EnemyCruiser, initialisationArgs.CruiserSpecificFactories));
    }

    /// <summary>Initialises a building or a unit, starts its construction and lets its cruiser know of it.</summary>
    public void Begin(IBuildable buildable, BuildableInitialisationArgs side)
    {
        if (buildable is IUnit unit)
        {
            InitialiseUnit(unit, side);
            SetupUnitForUnitMonitor(unit, side.ParentCruiser);
            unit.StartConstruction();
            return;
        }

        IBuilding building = (IBuilding)buildable;
        InitialiseBuilding(building, side);
        building.StartConstruction();
        if (StandIn.Is(side.ParentCruiser))
            AnnounceBuilding(building);
        else if (building is IFactory factory)
            SetupFactoryForUnitMonitor(factory, side.ParentCruiser);
    }

    /// <summary>What is done once, however many lives follow.</summary>
    private static void Prepare(IBuildable buildable, BuildableInitialisationArgs args)
    {
        if (buildable.IsInitialised)
            return;

        IBuildableWrapper<IBuildable> wrapper = buildable.StageObject
            .GetComponentInParents<IBuildableWrapper<IBuildable>>(includeInactive: true)
            ?? throw new InvalidOperationException($"{buildable.StageObject.Path} has no wrapper.");
        wrapper.WrapperObject.IsActive = true;
        wrapper.StaticInitialise();
        buildable.Initialise(args.UiManager);
    }

    private static Slot CreateParentSlot() =>
        GameHost.Current.Scenes.Active.Create("TestParentSlot").AddComponent(new Slot(new SlotSettings()));
}

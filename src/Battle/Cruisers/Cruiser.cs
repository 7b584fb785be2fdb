using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Buildables.BuildProgress;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers.Construction;
using Ironwake.Cruisers.Drones;
using Ironwake.Cruisers.Drones.Feedback;
using Ironwake.Cruisers.Slots;
using Ironwake.Data.Settings;
using Ironwake.Effects;
using Ironwake.Engine;
using Ironwake.Targets.TargetTrackers;
using Ironwake.Utils;
using Ironwake.Utils.Factories;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.Cruisers;

/// <summary>
/// One side's ship: it carries the buildings, holds the drones that build and repair, and the battle is lost with it.
/// </summary>
public partial class Cruiser : Target, ICruiser
{
    private const int RichModeDroneFactor = 4;

    private readonly HullSettings _settings;

    private ICruiser _enemyCruiser = null!;
    private ICruiserHelper _helper = null!;
    private SlotWrapperController _slotWrapperController = null!;
    private FogOfWar _fog = null!;
    private FogOfWarManager? _fogOfWarManager;

    public Cruiser(HullSettings settings) : base(settings.MaxHealth)
    {
        _settings = settings;
        _boosts = [.. settings.Boosts];
    }

    /// <summary>How the hull goes down.</summary>
    public CruiserDeathExplosion? DeathPrefab { get; init; }

    /// <summary>What stays where it is when the cruiser goes.</summary>
    public IReadOnlyList<SceneObject> PersistentObjects { get; set; } = [];

    public override TargetType TargetType => TargetType.Cruiser;

    public bool IsAlive => !IsDestroyed;

    /// <summary>Set when the cruiser is placed, for the other side asks before this one is initialised.</summary>
    public Commander Commander { get; set; }

    public bool IsPlayerCruiser => Commander == Commander.Player;

    public CruiserStatus Status { get; private set; } = null!;

    ICruiserStatus ICruiser.Status => Status;

    public virtual bool IsCruiser => true;

    public HullType HullType => _settings.HullType;

    public int NumOfDrones => _settings.NumOfDrones;

    public float YAdjustmentInM => _settings.YAdjustmentInM;

    public bool StartsWithFogOfWar => _settings.StartsWithFogOfWar;

    public Vector2 TrashTalkScreenPosition => new(_settings.TrashTalkScreenX, _settings.TrashTalkScreenY);

    public float FocusOrthographicSizeOverride => _settings.FocusOrthographicSizeOverride;

    public float DeathOrthographicSizeOverride => _settings.DeathOrthographicSizeOverride;

    public Direction Direction { get; private set; }

    public IStageObject Fog => _fog;

    public ISlotNumProvider SlotNumProvider => _slotWrapperController;

    public SlotAccessor SlotAccessor { get; private set; } = null!;

    public SlotHighlighter SlotHighlighter { get; private set; } = null!;

    public DroneManager DroneManager { get; private set; } = null!;

    public IDroneFocuser DroneFocuser { get; private set; } = null!;

    public IDroneConsumerProvider DroneConsumerProvider { get; private set; } = null!;

    public IRepairManager RepairManager { get; private set; } = null!;

    public IBuildProgressCalculator BuildProgressCalculator { get; private set; } = null!;

    public CruiserSpecificFactories CruiserSpecificFactories { get; private set; } = null!;

    public ICruiserBuildingMonitor BuildingMonitor { get; private set; } = null!;

    public ICruiserUnitMonitor UnitMonitor { get; private set; } = null!;

    public PopulationLimitMonitor PopulationLimitMonitor { get; private set; } = null!;

    public UnitTargets UnitTargets { get; private set; } = null!;

    public TargetTracker BlockedShipsTracker { get; private set; } = null!;

    public override void StaticInitialise()
    {
        base.StaticInitialise();
        InitialiseLook();

        _slotWrapperController = SceneObject.GetRequiredComponentInChildren<SlotWrapperController>();
        _slotWrapperController.StaticInitialise();
        _fog = SceneObject.GetRequiredComponentInChildren<FogOfWar>();
        foreach (TargetProxy proxy in SceneObject.GetComponentsInChildren<TargetProxy>(includeInactive: true))
            proxy.Initialise(this);

        BuildingMonitor = new CruiserBuildingMonitor(this);
        UnitMonitor = new CruiserUnitMonitor(BuildingMonitor);
        PopulationLimitMonitor = new PopulationLimitMonitor(UnitMonitor);
        UnitTargets = new UnitTargets(UnitMonitor);
    }

    /// <summary>Makes the cruiser ready for battle. Only its sound and its skin may come later.</summary>
    public virtual void Initialise(CruiserArgs args)
    {
        Faction = args.Faction;
        Direction = args.FacingDirection;
        _enemyCruiser = args.EnemyCruiser;
        _helper = args.Helper;
        CruiserSpecificFactories = args.CruiserSpecificFactories;
        RepairManager = args.RepairManager;
        BuildProgressCalculator = args.BuildProgressCalculator;

        DroneManager = args.DroneManager;
        DroneFocuser = args.DroneFocuser;
        DroneConsumerProvider = args.DroneConsumerProvider;
        DroneManager.NumOfDrones = FactoryProvider.Rules.AllowsCheatSettings && FactoryProvider.SettingsManager is { RichMode: true }
            ? RichModeDroneFactor * NumOfDrones
            : NumOfDrones;
        Status = new CruiserStatus(DroneManager.NumOfDrones, RepairManager);
        if (FactoryProvider.Role.IsSimulating)
            Status.Follow(DroneManager, PopulationLimitMonitor, FactoryProvider.DeferrerProvider.Deferrer);

        _fog.Initialise(args.FogStrength);
        _fogOfWarManager = args.FogOfWarManager;
        _fogOfWarManager.ActivateStartingFog();

        SlotAccessor = _slotWrapperController.Initialise(this);
        SlotHighlighter = new SlotHighlighter(SlotAccessor, args.HighlightableFilter);
        BlockedShipsTracker = SceneObject.GetRequiredComponentInChildren<EnemyShipBlockerInitialiser>().Initialise(
            CruiserSpecificFactories.Targets.TrackerFactory, Helper.GetOppositeFaction(Faction));

        // These two live as long as the cruiser and listen only to what goes with the battle.
        SceneObject.GetRequiredComponentInChildren<UnitReadySignalInitialiser>().CreateSignal(this);
        SceneObject.GetRequiredComponentInChildren<DroneSoundFeedbackInitialiser>().Initialise(args.HasActiveDrones);

        InitialiseTaps(args);
        ProvideBoosts();
        WearBodykitAsync(args.BodykitId).Forget("Dressing a cruiser in its body kit");
    }

    /// <summary>Bosses fight differently at each difficulty; ordinary cruisers don't.</summary>
    public virtual void AdjustStatsByDifficulty(Difficulty difficulty) { }

    public void MakeInvincible() => SetHealthState(HealthTrackerState.Immutable);

    public void MakeDamagable() => SetHealthState(HealthTrackerState.Mutable);

    /// <summary>Leaves the fog as it is for the rest of the battle.</summary>
    public void DisposeFogOfWarManager()
    {
        _fogOfWarManager?.DisposeManagedState();
        _fogOfWarManager = null;
    }

    protected override void OnStep()
    {
        if (RepairManager is null || !FactoryProvider.Role.IsSimulating)
            return;

        RepairManager.Repair(Time.DeltaTime);
        if (IsPlayerCruiser && _enemyCruiser.Exists() && _enemyCruiser.IsAlive)
            FactoryProvider.Statistics?.AddPlayedTime(Time.DeltaTime);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        ForgetTaps();
        ForgetBuildings();
        DroneManager.CleanupDestroyedConsumers();

        foreach (SceneObject persistentObject in PersistentObjects)
            persistentObject.Transform.DetachPreservingWorldTransform();

        if (Faction != FactoryProvider.Role.OwnFaction)
            FactoryProvider.Statistics?.AddDeadBuildable(TargetType.Cruiser, (int)MaxHealth);
    }
}

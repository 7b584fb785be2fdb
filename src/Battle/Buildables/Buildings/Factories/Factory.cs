using Ironwake.Buildables.Units;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Drones;
using Ironwake.Engine;
using Ironwake.Utils;
using Ironwake.Utils.BattleScene;
using Ironwake.Utils.Factories;
using Ironwake.Utils.PlatformAbstractions.Audio;
using Ironwake.Utils.Properties;

namespace Ironwake.Buildables.Buildings.Factories;

/// <summary>A building that makes units.</summary>
public interface IFactory : IBuilding
{
    event EventHandler<UnitStartedEventArgs>? UnitStarted;

    event EventHandler<UnitCompletedEventArgs>? UnitCompleted;

    event EventHandler? NewUnitChosen;

    event EventHandler? UnitUnderConstructionDestroyed;

    UnitCategory UnitCategory { get; }

    /// <summary>The drones that work on units now.</summary>
    int NumOfDrones { get; }

    /// <summary>The template of the chosen unit.</summary>
    IBuildableWrapper<IUnit>? UnitWrapper { get; }

    IUnit? UnitUnderConstruction { get; }

    IBroadcastingProperty<bool> IsUnitPaused { get; }

    /// <summary>The layers on which finished units live.</summary>
    LayerMask UnitLayerMask { get; }

    AudioClipWrapper? SelectedSound { get; }

    AudioClipWrapper? UnitSelectedSound { get; }

    /// <summary>Without a unit it stops. An unfinished factory takes no order.</summary>
    void StartBuildingUnit(IBuildableWrapper<IUnit>? unit);

    void StopBuildingUnit();

    void PauseBuildingUnit();

    void ResumeBuildingUnit();
}

/// <summary>
/// Makes units of the chosen kind, one after the other. It keeps its drones between two units and lends them to each.
/// </summary>
public abstract class Factory(BuildingSettings settings) : Building(settings), IFactory, IDroneConsumerProvider
{
    private readonly ObservableValue<bool> _isUnitPaused = new(false);

    private IUnitSpawnPositionFinder _unitSpawnPositionFinder = null!;
    private IUnitSpawnDecider _unitSpawnDecider = null!;
    private Pool<Unit, BuildableActivationArgs>? _unitPool;

    public event EventHandler<UnitStartedEventArgs>? UnitStarted;

    public event EventHandler<UnitCompletedEventArgs>? UnitCompleted;

    public event EventHandler? NewUnitChosen;

    public event EventHandler? UnitUnderConstructionDestroyed;

    public AudioClipWrapper? SelectedSound { get; set; }

    public AudioClipWrapper? UnitSelectedSound { get; set; }

    public abstract UnitCategory UnitCategory { get; }

    public LayerMask UnitLayerMask => PhysicsLayers.Targets;

    public override bool IsBoostable => true;

    public int NumOfDrones => DroneConsumer?.NumOfDrones ?? 0;

    public IBuildableWrapper<IUnit>? UnitWrapper { get; private set; }

    public IUnit? UnitUnderConstruction { get; private set; }

    public IBroadcastingProperty<bool> IsUnitPaused => _isUnitPaused;

    public override void Activate(BuildingActivationArgs activationArgs)
    {
        base.Activate(activationArgs);
        _unitSpawnPositionFinder = CreateSpawnPositionFinder();
        _unitSpawnDecider = new CompositeSpawnDecider(
            new CooldownSpawnDecider(new UnitSpawnTimer(this, Time)),
            new SpaceSpawnDecider(this, _unitSpawnPositionFinder),
            new PopulationLimitSpawnDecider(activationArgs.ParentCruiser.UnitMonitor, Constants.POPULATION_LIMIT));
    }

    public void StartBuildingUnit(IBuildableWrapper<IUnit>? unit)
    {
        if (unit is null)
        {
            StopBuildingUnit();
            return;
        }

        // Until it is complete, the factory's drones are at work on the factory itself.
        if (unit == UnitWrapper || IsDestroyed || BuildableState != BuildableState.Completed)
            return;

        Pool<Unit, BuildableActivationArgs> unitPool = FactoryProvider.UnitPools.GetPool(unit.Buildable);
        EndProduction();

        UnitWrapper = unit;
        _unitPool = unitPool;
        SetupDroneConsumer(
            FactoryProvider.Rules.VariantsChangeFactoryCrew ? ParentCruiser!.FindDronesRequired(unit.Buildable) : unit.Buildable.NumOfDronesRequired,
            showDroneFeedback: false);
        EnsureDroneConsumerHasPriority();
        NewUnitChosen?.Invoke(this, EventArgs.Empty);
    }

    public void StopBuildingUnit() => EndProduction();

    public void PauseBuildingUnit()
    {
        if (UnitWrapper is null || _isUnitPaused.Value)
            return;

        DroneConsumerProvider.ReleaseDroneConsumer(DroneConsumer!);
        _isUnitPaused.Value = true;
    }

    public void ResumeBuildingUnit()
    {
        if (!_isUnitPaused.Value)
            return;

        DroneConsumerProvider.ActivateDroneConsumer(DroneConsumer!);
        EnsureDroneConsumerHasPriority();
        _isUnitPaused.Value = false;
    }

    /// <summary>Begins a life of a unit of the chosen kind, which has been taken from its pool.</summary>
    public void StartUnit(Unit unit)
    {
        // Aircraft plan their route from where they are activated.
        unit.Rotation = Rotation;
        unit.Transform.Position = _unitSpawnPositionFinder.FindSpawnPosition(unit);
        unit.Activate(new BuildableActivationArgs(ParentCruiser!, EnemyCruiser!, CruiserSpecificFactories)
        {
            FactoryVariantType = FactoryProvider.Rules.FactoriesPassOnVariant ? VariantType : null,
        });

        UnitUnderConstruction = unit;
        UnitUnderConstruction.DroneConsumerProvider = this;
        unit.StartedConstruction += OnUnitStarted;
        unit.CompletedBuildable += OnUnitCompleted;
        unit.Destroyed += OnUnitDestroyed;
        if (ParentSlot.Exists())
            unit.AddBuildRateBoostProviders(ParentSlot.BoostProviders);
        unit.StartConstruction();
    }

    IDroneConsumer IDroneConsumerProvider.RequestDroneConsumer(int numOfDronesRequired) => DroneConsumer!;

    void IDroneConsumerProvider.ActivateDroneConsumer(IDroneConsumer droneConsumer) { }

    void IDroneConsumerProvider.ReleaseDroneConsumer(IDroneConsumer droneConsumer) { }

    protected abstract IUnitSpawnPositionFinder CreateSpawnPositionFinder();

    protected override void OnUpdate()
    {
        if (UnitWrapper is null || _isUnitPaused.Value || UnitUnderConstruction is not null || !FactoryProvider.Role.IsSimulating)
            return;

        if (_unitSpawnDecider.CanSpawnUnit(UnitWrapper.Buildable))
            StartUnit(_unitPool!.TakeItem());
    }

    protected override void ToggleDroneConsumerFocusCommandExecute()
    {
        if (_isUnitPaused.Value)
        {
            DroneConsumerProvider.ActivateDroneConsumer(DroneConsumer!);
            _isUnitPaused.Value = false;
        }

        base.ToggleDroneConsumerFocusCommandExecute();
    }

    protected override void OnSingleClick()
    {
        base.OnSingleClick();
        if (Faction == FactoryProvider.Role.OwnFaction)
            UIManager?.ShowFactoryUnits(this);
    }

    protected override void EndLife()
    {
        EndProduction();
        base.EndLife();
    }

    private void EnsureDroneConsumerHasPriority()
    {
        if (DroneConsumer!.State == DroneConsumerState.Idle)
            ParentCruiser!.DroneFocuser.ToggleDroneConsumerFocus(DroneConsumer, isTriggeredByPlayer: false);
    }

    private void EndProduction()
    {
        if (UnitWrapper is null)
            return;

        CleanUpDroneConsumer();
        UnitUnderConstruction?.Destroy();
        ForgetUnit();
        _isUnitPaused.Value = false;
        _unitPool = null;
        UnitWrapper = null;
    }

    private void OnUnitStarted(object? sender, EventArgs e) => UnitStarted?.Invoke(this, new UnitStartedEventArgs((IUnit)sender!));

    private void OnUnitCompleted(object? sender, EventArgs e)
    {
        // A listener may stop the factory or choose another unit, which destroys what is still under construction.
        ForgetUnit();
        UnitCompleted?.Invoke(this, new UnitCompletedEventArgs((IUnit)sender!));
    }

    private void OnUnitDestroyed(object? sender, DestroyedEventArgs e)
    {
        ForgetUnit();
        UnitUnderConstructionDestroyed?.Invoke(this, EventArgs.Empty);
    }

    private void ForgetUnit()
    {
        if (UnitUnderConstruction is not { } unit)
            return;

        unit.StartedConstruction -= OnUnitStarted;
        unit.CompletedBuildable -= OnUnitCompleted;
        unit.Destroyed -= OnUnitDestroyed;
        UnitUnderConstruction = null;
    }
}

/// <summary>Makes ships in the water before it.</summary>
public sealed class NavalFactory(BuildingSettings settings) : Factory(settings)
{
    public override UnitCategory UnitCategory => UnitCategory.Naval;

    protected override IUnitSpawnPositionFinder CreateSpawnPositionFinder() => new NavalFactorySpawnPositionFinder(this);
}

/// <summary>Makes aircraft above itself.</summary>
public sealed class AirFactory(BuildingSettings settings) : Factory(settings)
{
    public override UnitCategory UnitCategory => UnitCategory.Aircraft;

    protected override IUnitSpawnPositionFinder CreateSpawnPositionFinder() => new AirFactorySpawnPositionFinder(this);
}

using Ironwake.Cruisers;
using Ironwake.Cruisers.Drones;
using Ironwake.Cruisers.Drones.Feedback;
using Ironwake.Effects;
using Ironwake.Engine;
using Ironwake.UI;
using Ironwake.Utils;
using Ironwake.Utils.BattleScene;
using Ironwake.Utils.Factories;

namespace Ironwake.Buildables;

/// <summary>
/// Everything that a cruiser's drones build. It is prepared once and then lives one or more lives: activated, built,
/// completed, destroyed and hidden. Every life begins with the template's own numbers.
/// </summary>
public abstract partial class Buildable<TActivationArgs> : Target, IBuildable, IPoolable<TActivationArgs>
    where TActivationArgs : BuildableActivationArgs
{
    public const float MAX_BUILD_PROGRESS = 1;

    private readonly BuildProgressEventArgs _buildProgressEventArgs;

    private SceneObject _parent = null!;
    private BuildableProgressController _buildableProgress = null!;
    private SmokeInitialiser? _smokeInitialiser;
    private IDroneFeedback? _droneFeedback;
    private float _cumulativeBuildProgressInDroneS;

    // Health can't tell: what comes from a pool has none until its construction starts.
    private bool _hasLifeEnded;

    protected Buildable(BuildableSettings settings) : base(settings.MaxHealth)
    {
        Settings = settings;
        KeyName = settings.KeyName;
        ToggleDroneConsumerFocusCommand = new Command(ToggleDroneConsumerFocusCommandExecute, () => IsDroneConsumerFocusable);
        DamageCapabilities = _damageCapabilities.AsReadOnly();
        _buildProgressEventArgs = new BuildProgressEventArgs(this);
        TakeTemplateNumbers();
    }

    public event EventHandler? StartedConstruction;

    public event EventHandler? CompletedBuildable;

    public event EventHandler<BuildProgressEventArgs>? BuildableProgress;

    public event EventHandler<DroneNumChangedEventArgs>? DroneNumChanged;

    public event EventHandler? Clicked;

    public event EventHandler? Deactivated;

    public string KeyName { get; set; }

    public string PrefabName => _parent.Name;

    public HealthBarController HealthBar { get; private set; } = null!;

    public ICruiser? ParentCruiser { get; private set; }

    public ICruiser? EnemyCruiser { get; private set; }

    public BuildableState BuildableState { get; protected set; }

    public float BuildProgress { get; private set; }

    public Command ToggleDroneConsumerFocusCommand { get; }

    public bool IsInitialised => UIManager is not null;

    public IDroneConsumer? DroneConsumer
    {
        get;
        private set
        {
            if (field is not null)
            {
                field.DroneNumChanged -= OnDroneNumChanged;
                field.DroneStateChanged -= OnDroneStateChanged;
            }

            field = value;
            ToggleDroneConsumerFocusCommand.EmitCanExecuteChanged();

            if (field is not null)
            {
                field.DroneNumChanged += OnDroneNumChanged;
                field.DroneStateChanged += OnDroneStateChanged;
            }
        }
    }

    protected bool IsDroneConsumerFocusable => DroneConsumer is not null;

    /// <summary>What the template says. A life may change its own copies of the numbers.</summary>
    protected BuildableSettings Settings { get; }

    protected IBattleSelection? UIManager { get; private set; }

    protected CruiserSpecificFactories CruiserSpecificFactories { get; private set; } = null!;

    /// <summary>Where the construction gets its drones: from the cruiser, or from the factory that makes a unit.</summary>
    protected IDroneConsumerProvider DroneConsumerProvider { get; set; } = null!;

    /// <summary>Whether smoke goes on rising from it after its end.</summary>
    protected virtual bool ShowSmokeWhenDestroyed => false;

    public virtual void StaticInitialise(SceneObject parent, HealthBarController healthBar)
    {
        StaticInitialise();
        ReadTexts();

        _parent = parent;
        HealthBar = healthBar;
        _buildableProgress = SceneObject.GetRequiredComponentInChildren<BuildableProgressController>();
        _buildableProgress.Initialise(this);
        _smokeInitialiser = SceneObject.GetComponentInChildren<SmokeInitialiser>(includeInactive: true);

        ClickHandlerWrapper clicks = GetComponent<ClickHandlerWrapper>() ?? SceneObject.AddComponent<ClickHandlerWrapper>();
        ClickHandler clickHandler = clicks.GetClickHandler(Constants.DEFAULT_DOUBLE_CLICK_THRESHOLD_IN_S);
        clickHandler.SingleClick += OnSingleClick;
        clickHandler.DoubleClick += (_, _) => OnDoubleClick();
    }

    public virtual void Initialise(IBattleSelection uiManager)
    {
        UIManager = uiManager;
        HealthBar.Initialise(this, followDamagable: true);
        _parent.IsActive = false;
    }

    public virtual void Activate(TActivationArgs activationArgs) =>
        Activate(activationArgs.ParentCruiser, activationArgs.EnemyCruiser, activationArgs.CruiserSpecificFactories);

    /// <summary>Begins a life of something that no pool and no slot has asked for.</summary>
    public virtual void Activate(ICruiser parentCruiser, ICruiser enemyCruiser, CruiserSpecificFactories cruiserSpecificFactories)
    {
        BeginNextLife();
        _hasLifeEnded = false;
        _parent.IsActive = true;
        ParentCruiser = parentCruiser;
        EnemyCruiser = enemyCruiser;
        CruiserSpecificFactories = cruiserSpecificFactories;
        DroneConsumerProvider = parentCruiser.DroneConsumerProvider;
        Faction = parentCruiser.Faction;

        BuildableState = BuildableState.NotStarted;
        _cumulativeBuildProgressInDroneS = 0;
        BuildProgress = 0;
        ResetToTemplate();
        ApplySpecializedModifiers(cruiserSpecificFactories.GlobalBoostProviders);
        _unboostedMaxHealth *= cruiserSpecificFactories.Perks?.GetHealthMultiplier(this) ?? 1;
        FollowBoosts(cruiserSpecificFactories.GlobalBoostProviders);
    }

    public virtual void StartConstruction()
    {
        HealthTracker.SetMinHealth();
        SetupDroneConsumer(NumOfDronesRequired, showDroneFeedback: true);
        EnableRenderers(false);
        ShowProgressBar(true);

        if (DroneConsumer!.State != DroneConsumerState.Idle)
            BuildableState = BuildableState.InProgress;

        StartedConstruction?.Invoke(this, EventArgs.Empty);
    }

    /// <summary>Completes it at once and unharmed, unless it has been destroyed.</summary>
    public void FinishConstruction()
    {
        // A second completion would arm its weapons and hand out its drones once more.
        if (BuildableState == BuildableState.Completed || _hasLifeEnded)
            return;

        HealthTracker.SetHealth(MaxHealth);
        ShowBuildProgress(MAX_BUILD_PROGRESS);
        OnBuildableCompleted();
    }

    public void ShowBuildProgress(float buildProgress)
    {
        _cumulativeBuildProgressInDroneS = buildProgress * CostInDroneS;
        BuildProgress = buildProgress;
        BuildableProgress?.Invoke(this, _buildProgressEventArgs);
    }

    protected override void OnFrame()
    {
        if (BuildableState == BuildableState.InProgress && FactoryProvider.Role.IsSimulating)
            Build();

        OnUpdate();
    }

    /// <summary>Runs in every frame while it is in the battle, whatever its state.</summary>
    protected virtual void OnUpdate() { }

    protected virtual void OnBuildableCompleted()
    {
        CleanUpDroneConsumer();
        EnableRenderers(true);
        ShowProgressBar(false);
        BuildableState = BuildableState.Completed;
        _smokeInitialiser?.Initialise(this, ShowSmokeWhenDestroyed);
        PlayCompletedSound();

        CompletedBuildable?.Invoke(this, EventArgs.Empty);
        RepairCommand.EmitCanExecuteChanged();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();

        EndLife();
        PlayDeathSound();

        // An aircraft that a signal has turned round is still the loss of whoever built it.
        if (ParentCruiser!.Faction != FactoryProvider.Role.OwnFaction)
            ReportLoss((int)_cumulativeBuildProgressInDroneS);
    }

    /// <summary>It is hidden and can be used again.</summary>
    protected override void InternalDestroy() => Deactivate();

    protected virtual void Deactivate()
    {
        EndLife();
        _smokeInitialiser?.Release();
        _parent.IsActive = false;
        Deactivated?.Invoke(this, EventArgs.Empty);
    }

    /// <summary>
    /// Lets go of all that one life needs, whether the thing was destroyed or only taken away. It must do no harm to
    /// call it twice.
    /// </summary>
    protected virtual void EndLife()
    {
        _hasLifeEnded = true;
        CleanUpDroneConsumer();
        ReleaseBoosts();
        ShowProgressBar(false);
    }

    /// <summary>Lets the whole thing, with its health bar, move with what carries it.</summary>
    protected void SetWrapperParent(SceneObject parent) => _parent.SetParent(parent);

    protected void SetupDroneConsumer(int numOfDrones, bool showDroneFeedback)
    {
        DroneConsumer = DroneConsumerProvider.RequestDroneConsumer(numOfDrones);
        DroneFeedbackFactory feedbackFactory = CruiserSpecificFactories.DroneFeedbackFactory;
        _droneFeedback = showDroneFeedback
            ? feedbackFactory.CreateFeedback(DroneConsumer, DroneAreaPosition, DroneAreaSize, Transform)
            : feedbackFactory.CreateDummyFeedback();
        DroneConsumerProvider.ActivateDroneConsumer(DroneConsumer);
    }

    protected void CleanUpDroneConsumer()
    {
        if (DroneConsumer is null)
            return;

        _droneFeedback?.DisposeManagedState();
        _droneFeedback = null;
        DroneConsumerProvider.ReleaseDroneConsumer(DroneConsumer);
        DroneConsumer = null;
    }

    protected virtual void ToggleDroneConsumerFocusCommandExecute()
    {
        if (DroneConsumer is not null)
            ParentCruiser!.DroneFocuser.ToggleDroneConsumerFocus(DroneConsumer, isTriggeredByPlayer: true);
    }

    protected override bool CanRepairCommandExecute() =>
        base.CanRepairCommandExecute() && BuildableState == BuildableState.Completed;

    protected abstract void OnSingleClick();

    protected virtual void OnDoubleClick() { }

    private void OnSingleClick(object? sender, EventArgs e)
    {
        OnSingleClick();
        Clicked?.Invoke(this, EventArgs.Empty);
    }

    private void Build()
    {
        float work = ParentCruiser!.BuildProgressCalculator.CalculateBuildProgressInDroneS(this, Time.DeltaTime);
        float allWork = CostInDroneS;
        _cumulativeBuildProgressInDroneS += work;
        BuildProgress = Math.Min(_cumulativeBuildProgressInDroneS / allWork, MAX_BUILD_PROGRESS);

        // Damage that is done meanwhile isn't made good.
        HealthTracker.AddHealth(work / allWork * MaxHealth);
        BuildableProgress?.Invoke(this, _buildProgressEventArgs);

        if (_cumulativeBuildProgressInDroneS >= allWork)
            OnBuildableCompleted();
    }

    private void OnDroneNumChanged(object? sender, DroneNumChangedEventArgs e) => DroneNumChanged?.Invoke(this, e);

    private void OnDroneStateChanged(object? sender, DroneStateChangedEventArgs e)
    {
        if (BuildableState == BuildableState.Completed)
            return;

        if (e.OldState == DroneConsumerState.Idle)
            BuildableState = BuildableState.InProgress;
        else if (e.NewState == DroneConsumerState.Idle)
            BuildableState = BuildableState.Paused;
    }
}

using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Physics;
using Ironwake.Tutorial.Highlighting;
using Ironwake.Utils;
using Ironwake.Utils.Factories;
using Ironwake.Utils.PlatformAbstractions;
using Ironwake.Utils.PlatformAbstractions.Time;

namespace Ironwake.Buildables;

/// <summary>Everything in a battle that can be aimed at, damaged and destroyed.</summary>
public abstract class Target : Prefab, ITarget, ITargetProxy
{
    /// <summary>What a drone repairs in a second where nothing else is said.</summary>
    public const float DEFAULT_HEALTH_GAIN_PER_DRONE_S = 0.667f;

    private readonly List<TargetType> _attackCapabilities = [];

    // Every weapon that has the target in range is one.
    private readonly Subscribers<EventHandler<DestroyedEventArgs>> _destroyedSubscribers = new();

    /// <param name="maxHealth">The template's own maximum, before boosts and variants.</param>
    protected Target(float maxHealth)
    {
        MaxHealth = maxHealth;
        HealthTracker = new HealthTracker(maxHealth);
        HealthTracker.HealthGone += (_, _) => OnHealthGone();
        AttackCapabilities = _attackCapabilities.AsReadOnly();
        RepairCommand = new RepairCommand(RepairCommandExecute, CanRepairCommandExecute, this);
    }

    public event EventHandler<DamagedEventArgs>? Damaged;

    public event EventHandler<DestroyedEventArgs>? Destroyed
    {
        add => _destroyedSubscribers.Add(value);
        remove => _destroyedSubscribers.Remove(value);
    }

    public event EventHandler? HealthChanged
    {
        add => HealthTracker.HealthChanged += value;
        remove => HealthTracker.HealthChanged -= value;
    }

    public Faction Faction
    {
        get;
        protected set
        {
            field = value;
            JoinTargetGroups();
        }
    }

    public abstract TargetType TargetType { get; }

    public virtual TargetValue TargetValue => TargetValue.Low;

    public virtual Vector2 Velocity => Vector2.Zero;

    public abstract Vector2 Size { get; }

    public virtual Vector2 DroneAreaSize => Size;

    public virtual Vector2 DroneAreaPosition => Position;

    public IReadOnlyList<TargetType> AttackCapabilities { get; }

    public float Health => HealthTracker.Health;

    public float MaxHealth { get; protected set; }

    public bool IsDestroyed => Health == 0;

    public bool IsFullHealth => Health >= HealthTracker.MaxHealth;

    public int Life { get; private set; }

    public ITarget? LastDamagedSource { get; private set; }

    /// <summary>Whether it was a hit that took its last health.</summary>
    public bool WasShotDown { get; private set; }

    public RepairCommand RepairCommand { get; }

    public virtual float HealthGainPerDroneS => DEFAULT_HEALTH_GAIN_PER_DRONE_S;

    public virtual Colour Color
    {
        set { }
    }

    public virtual bool IsShield => false;

    public virtual bool IsBuildingImmune => false;

    public bool IsInScene => SceneObject.IsInScene;

    public SceneObject StageObject => SceneObject;

    ITransform ITarget.Transform => field ??= new TransformIW(Transform);

    public Vector2 Position
    {
        get => this.Exists() ? Transform.Position2D : Vector2.Zero;
        set => Transform.Position = new Vector3(value, 0);
    }

    public Rotation Rotation
    {
        get => Transform.Rotation;
        set => Transform.Rotation = value;
    }

    ITarget ITargetProxy.Target => this;

    protected HealthTracker HealthTracker { get; }

    /// <summary>The share of all damage that takes effect.</summary>
    protected float DamageReductionMultiplier { get; set; } = 1;

    /// <summary>The share of a blast's damage that takes effect, on top of <see cref="DamageReductionMultiplier"/>.</summary>
    protected float AoeDamageReductionMultiplier { get; set; } = 1;

    /// <summary>The area that the tutorial points at.</summary>
    protected virtual Vector2 MaskHighlightableSize => Size;

    /// <summary>The middle of that area.</summary>
    protected virtual Vector2 MaskHighlightableCentre => Position;

    protected static ITime Time => TimeIW.Instance;

    public void TakeDamage(float damageAmount, ITarget? damageSource, bool ignoreImmuneStatus = false, bool isAoeDamage = false)
    {
        if (!FactoryProvider.Role.IsSimulating || IsBuildingImmune && !ignoreImmuneStatus)
            return;

        float amount = damageAmount * DamageReductionMultiplier;
        if (isAoeDamage)
            amount *= AoeDamageReductionMultiplier;

        LastDamagedSource = damageSource;
        WasShotDown = amount >= Health;
        bool wasFullHealth = IsFullHealth;

        // After a lethal hit everything that follows from the destruction has happened when this returns.
        if (!HealthTracker.RemoveHealth(amount))
            return;

        ShowHit(damageSource);

        if (wasFullHealth)
            RepairCommand.EmitCanExecuteChanged();
    }

    /// <summary>Takes all health, whatever protects the target. Only what can't lose health stays.</summary>
    public void Destroy() => Destroy(wasShotDown: false);

    protected void Destroy(bool wasShotDown)
    {
        if (!FactoryProvider.Role.IsSimulating)
            return;

        WasShotDown = wasShotDown;
        HealthTracker.RemoveHealth(Health);
    }

    /// <summary>Takes the health, above 0, that the device that simulates has found.</summary>
    public virtual void ShowHealth(float health)
    {
        if (IsDestroyed)
            return;

        bool wasFullHealth = IsFullHealth;
        HealthTracker.SetHealth(health);
        if (IsFullHealth != wasFullHealth)
            RepairCommand.EmitCanExecuteChanged();
    }

    /// <summary>All that follows from a hit but the loss of health.</summary>
    public void ShowHit(ITarget? damageSource)
    {
        OnTakeDamage();
        Damaged?.Invoke(this, new DamagedEventArgs(damageSource));
    }

    /// <summary>Ends as it has on the device that simulates.</summary>
    public void ShowDestruction(bool wasShotDown, ITarget? damageSource = null)
    {
        if (IsDestroyed)
            return;

        LastDamagedSource = damageSource;
        HealthTracker.SetHealth(0);
        if (wasShotDown)
            ShowHit(damageSource);
    }

    public virtual void SetBuildingImmunity(bool isImmune) { }

    public virtual void SetHealthState(HealthTrackerState state) => HealthTracker.State = state;

    public void SetHealthToMax() => HealthTracker.SetHealth(MaxHealth);

    /// <summary>Restores up to a share of the maximum and returns how much that was.</summary>
    public float TryRestoreHealthFraction(float maxFraction)
    {
        float missing = HealthTracker.MaxHealth - Health;
        float amount = Math.Min(missing, HealthTracker.MaxHealth * maxFraction);
        if (!(amount > 0))
            return 0;

        HealthTracker.AddHealth(amount);
        return amount;
    }

    public void OverrideMaxHealthAndFill(float newMaxHealth) => OverrideHealth(newMaxHealth, newMaxHealth);

    /// <summary>What is damaged stays so by the same share.</summary>
    public void MultiplyMaxHealth(float multiplier) => OverrideHealth(multiplier * MaxHealth, multiplier * Health);

    public virtual HighlightArgs CreateHighlightArgs(HighlightArgsFactory highlightArgsFactory) =>
        highlightArgsFactory.CreateForInStageObject(MaskHighlightableCentre, MaskHighlightableSize);

    public override string ToString() => $"{base.ToString()}: {SceneObject?.InstanceId}";

    protected virtual void OverrideHealth(float newMaxHealth, float health)
    {
        MaxHealth = newMaxHealth;
        HealthTracker.OverrideMaxHealth(newMaxHealth);
        HealthTracker.SetHealth(health);
    }

    protected void AddAttackCapability(TargetType attackCapability)
    {
        if (!_attackCapabilities.Contains(attackCapability))
            _attackCapabilities.Add(attackCapability);
    }

    protected virtual bool CanRepairCommandExecute() => Health < HealthTracker.MaxHealth;

    protected virtual IReadOnlyList<SpriteRenderer> GetInGameRenderers() => [];

    /// <summary>Runs after each hit that took health, also after the last one.</summary>
    protected virtual void OnTakeDamage() { }

    /// <summary>What happens when the last health has gone. No failure of one step keeps the others from happening.</summary>
    protected virtual void OnHealthGone()
    {
        Guard(static target => target.OnDestroyed(), this, nameof(OnDestroyed));
        InvokeDestroyedEvent();

        if (!Guard(static target => target.InternalDestroy(), this, nameof(InternalDestroy)))
            SceneObject.Destroy();
    }

    /// <summary>Lets go of everything that the target used while it lived.</summary>
    protected virtual void OnDestroyed() { }

    /// <summary>Takes the target out of the battle.</summary>
    protected virtual void InternalDestroy() => SceneObject.Destroy();

    /// <summary>Tells the physics the side and type. Shapes on other objects stay in no group, and so meet everything.</summary>
    protected void JoinTargetGroups() => SceneObject?.SetContactFilter(TargetGroups.FilterOf(this));

    /// <summary>Makes a new thing of the object, which nothing that was meant for the last one must reach.</summary>
    protected void BeginNextLife()
    {
        Life++;
        LastDamagedSource = null;
    }

    /// <summary>Ends a life that nobody has taken. Whoever aims at the target or counts it has to forget it all the same.</summary>
    protected void Withdraw()
    {
        if (IsDestroyed)
            return;

        InvokeDestroyedEvent();
        HealthTracker.OverrideHealth(0);
    }

    /// <summary>Lets everybody forget the target, whatever one of them does.</summary>
    protected void InvokeDestroyedEvent()
    {
        DestroyedEventArgs args = new(this);
        using Subscribers<EventHandler<DestroyedEventArgs>>.Snapshot subscribers = _destroyedSubscribers.TakeSnapshot();
        foreach (EventHandler<DestroyedEventArgs> subscriber in subscribers.Handlers)
            Guard(static call => call.subscriber(call.args.DestroyedTarget, call.args), (subscriber, args), "Destroyed-subscriber");
    }

    private bool Guard<TState>(Action<TState> step, TState state, string name)
    {
        try
        {
            step(state);
            return true;
        }
        catch (Exception exception)
        {
            Log.Error($"[Target] {name} threw for {this}: {exception}");
            return false;
        }
    }

    private void RepairCommandExecute(float amount)
    {
        if (HealthTracker.AddHealth(amount) && IsFullHealth)
            RepairCommand.EmitCanExecuteChanged();
    }
}

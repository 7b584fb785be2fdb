using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Physics;
using Ironwake.Engine.Sound;
using Ironwake.Movement.Velocity;
using Ironwake.Targets;
using Ironwake.Targets.TargetFinders;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils;
using Ironwake.Utils.BattleScene;
using Ironwake.Utils.Factories;
using Ironwake.Utils.Fetchers;

namespace Ironwake.Projectiles;

/// <summary>What belongs to a projectile's template, whatever weapon fires it.</summary>
public sealed record ProjectileSettings
{
    /// <summary>Shown where it hits.</summary>
    public ExplosionType ExplosionType { get; init; }

    /// <summary>Shown when it is shot down.</summary>
    public ExplosionType InterceptExplosionType { get; init; } = ExplosionType.ExplosionMissileDeath;

    /// <summary>
    /// After so long without a hit, or up to half as long again, it destroys itself. 0 lets it fly on for ever.
    /// </summary>
    public float AutoDetonationTimeInS { get; init; }
}

/// <summary>What a projectile is launched with.</summary>
/// <param name="Position">Where it starts.</param>
/// <param name="TargetFilter">What it may damage; without one it flies through everything.</param>
/// <param name="Parent">The shooter, which answers for the damage.</param>
/// <param name="ImpactSound">Played where it explodes, if the explosion's own sound isn't enough.</param>
/// <param name="Target">What homing projectiles fly at.</param>
/// <param name="TargetFactories">Only for smart missiles.</param>
/// <param name="EnemyCruiser">Only for smart missiles.</param>
public readonly record struct ProjectileActivationArgs(
    Vector3 Position,
    ProjectileStats ProjectileStats,
    Vector2 InitialVelocityInMPerS,
    ITargetFilter? TargetFilter,
    ITarget? Parent,
    SoundClip? ImpactSound = null,
    ITarget? Target = null,
    CruiserTargetFactoriesProvider? TargetFactories = null,
    ITarget? EnemyCruiser = null)
{
    /// <summary>Matches no type of target, so the physics needn't even look.</summary>
    public static readonly ITargetFilter Harmless = new FactionAndTargetTypeFilter(Faction.Blues, []);
}

/// <summary>
/// Everything that is shot, dropped or launched. It comes from a pool, flies once and goes back. A contact is only
/// noted; the damage is done in the next step.
/// </summary>
public abstract partial class ProjectileControllerBase : Prefab, IRemovable, IPoolable<ProjectileActivationArgs>
{
    private ProjectileStats _stats = null!;
    private bool _sparesOwnCruiser;
    private TargetLife _shooter;
    private SoundClip? _impactSound;
    private IMovementController? _movementController;
    private DelayedCall? _autoDetonation;
    private Action? _onTimeout;
    private float _timeoutInS;
    private EventHandler? _positionChanged;

    /// <summary>The flight has ended by a hit, by destruction or by removal. The trail may still be there.</summary>
    public event EventHandler? Destroyed;

    /// <summary>Raised at the end of each step of the flight.</summary>
    public event EventHandler? PositionChanged
    {
        add
        {
            _positionChanged += value;
            RestIfIdle();
        }
        remove => _positionChanged -= value;
    }

    public event EventHandler? Deactivated;

    /// <summary>It has exploded on a target, and flies on.</summary>
    public event EventHandler? Pierced;

    public required ProjectileSettings Settings { get; init; }

    /// <summary>The shooter. Nobody, once a lost shooter's object has been built anew.</summary>
    public ITarget? Parent => _shooter.Target;

    /// <summary>True from the launch until the projectile has hit, was destroyed or removed.</summary>
    public bool IsActiveAndAlive { get; private set; }

    /// <summary>How the last flight has ended.</summary>
    public ProjectileFate Fate { get; protected set; }

    public Vector3 Position => Transform.Position;

    public Vector2 Velocity => Body.Velocity;

    /// <summary>Steers the flight. A new one takes over the motion of the one before.</summary>
    public IMovementController? MovementController
    {
        get => _movementController;
        set
        {
            if (value == _movementController)
                return;
            if (value is not null && _movementController is not null)
                value.Velocity = _movementController.Velocity;
            _movementController = value;
            RestIfIdle();
        }
    }

    protected Body Body { get; private set; } = null!;

    /// <summary>What the projectile may damage.</summary>
    protected ITargetFilter? TargetFilter
    {
        get;
        set
        {
            field = value;
            SceneObject.SetContactFilter((value?.RuledOut ?? TargetGroups.None).ToIgnoringFilter());
        }
    }

    /// <summary>Called once on a new copy of the template.</summary>
    public virtual void Initialise()
    {
        Body = SceneObject.GetRequiredComponent<Body>();
        Body.FacesVelocity = true;
        SceneObject.IsActive = false;
    }

    public virtual void Activate(ProjectileActivationArgs activationArgs)
    {
        _stats = activationArgs.ProjectileStats;
        _impactSound = activationArgs.ImpactSound;
        TargetFilter = activationArgs.TargetFilter;
        _shooter = new TargetLife(activationArgs.Parent);
        Fate = ProjectileFate.Removed;
        ForgetHits();
        _remainingDamage = _stats.Damage;
        _sparesOwnCruiser = true;

        // Placed before it is shown, or its trail would lead here from where it last ended.
        Transform.Position = activationArgs.Position;
        Body.Velocity = activationArgs.InitialVelocityInMPerS;
        Body.GravityScale = _stats.GravityScale;
        if (Body.Velocity != Vector2.Zero)
            Transform.Right = Body.Velocity;
        SceneObject.IsActive = true;
        IsActiveAndAlive = true;
        RestIfIdle();
        if (Settings.AutoDetonationTimeInS > 0 && FactoryProvider.Role.IsSimulating)
            StartAutoDetonation();
    }

    /// <summary>Explodes. Only a contact does damage, so this hurts nothing.</summary>
    public virtual void DestroyProjectile()
    {
        if (!IsActiveAndAlive)
            return;
        Fate = ProjectileFate.Exploded;
        ShowExplosion();
        RemoveFromScene();
    }

    /// <summary>Ends the flight because the projectile was shot down.</summary>
    public void DestroyByIntercept()
    {
        if (!IsActiveAndAlive)
            return;
        Fate = ProjectileFate.Intercepted;
        ShowInterception();
        RemoveFromScene();
    }

    public void RemoveFromScene()
    {
        if (!SceneObject.IsActive)
            return;
        EndFlight();
        LeaveScene();
    }

    /// <summary>Explodes without ending.</summary>
    public void ShowPiercing()
    {
        ShowExplosion();
        Pierced?.Invoke(this, EventArgs.Empty);
    }

    protected override void OnStep()
    {
        if (!IsActiveAndAlive)
            return;
        if (_hits.Count > 0)
        {
            if (_stats.IsPiercing)
                Pierce();
            else
                Strike(_hits[0]);
            if (!IsActiveAndAlive)
                return;
        }

        _movementController?.AdjustVelocity();
        _positionChanged?.Invoke(this, EventArgs.Empty);
        RestIfIdle();
    }

    /// <summary>What only a flying projectile needs is let go here, however the flight has ended.</summary>
    protected virtual void OnFlightEnded() { }

    protected void ShowExplosion()
    {
        Show(Settings.ExplosionType);
        if (_impactSound is not null)
            SoundPlayer.PlaySound(_impactSound, Transform.Position2D);
    }

    private void ShowInterception() => Show(Settings.InterceptExplosionType);

    /// <summary>From now on contact and blast hurt what the filter matches, though it is the shooter's own side.</summary>
    protected void TurnAgainst(ITargetFilter targetFilter)
    {
        TargetFilter = targetFilter;
        _sparesOwnCruiser = false;
    }

    /// <summary>Ends the flight, if there still is one.</summary>
    protected void EndFlight()
    {
        if (!IsActiveAndAlive)
            return;

        IsActiveAndAlive = false;
        _autoDetonation?.Cancel();
        ForgetHits();
        OnFlightEnded();
        MovementController = null;
        TargetFilter = null;
        _shooter = default;
        RestIfIdle();
        Destroyed?.Invoke(this, EventArgs.Empty);
    }

    /// <summary>Hides the projectile and gives it back to its pool.</summary>
    protected virtual void LeaveScene()
    {
        SceneObject.IsActive = false;
        Deactivated?.Invoke(this, EventArgs.Empty);
    }

    private void Show(ExplosionType explosion)
    {
        if (GameHost.Current.IsDrawn)
            PrefabFactory.ShowExplosion(explosion, Position, _stats.VfxScaleMultiplier);
    }

    /// <summary>A shell needs no steps until it has hit something: its body does the flying.</summary>
    private void RestIfIdle() =>
        IsResting = !IsActiveAndAlive || _movementController is null && _positionChanged is null && _hits.Count == 0;

    private void StartAutoDetonation()
    {
        _timeoutInS = RandomGenerator.Range(Settings.AutoDetonationTimeInS, Settings.AutoDetonationTimeInS * 1.5f);
        _autoDetonation = CallAfter(_timeoutInS, _onTimeout ??= OnTimeout);
    }

    private void OnTimeout()
    {
        Logging.Log(Tags.MISSILE, $"[MISSILE_DESPAWN] {SceneObject.Name} destroyed by TIMEOUT after {_timeoutInS:F2}s (no impact)");
        DestroyProjectile();
    }
}

/// <summary>How a flight has ended.</summary>
public enum ProjectileFate
{
    /// <summary>Without a trace.</summary>
    Removed,
    Exploded,
    Intercepted,
}

using System.Collections.ObjectModel;
using System.Numerics;
using Ironwake.Buildables.Boost;
using Ironwake.Buildables.Buildings.Turrets.Aiming;
using Ironwake.Buildables.Buildings.Turrets.Stats;
using Ironwake.Buildables.Units;
using Ironwake.Buildables.Variants;
using Ironwake.Cruisers;
using Ironwake.Data;
using Ironwake.Data.Static;
using Ironwake.Effects;
using Ironwake.Effects.ParticleSystems;
using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Engine.Drawing;
using Ironwake.Movement;
using Ironwake.Projectiles;
using Ironwake.Targets.TargetFinders;
using Ironwake.Targets.TargetProcessors;
using Ironwake.Utils.BattleScene;
using Ironwake.Utils.Factories;
using Ironwake.Utils.Threading;

namespace Ironwake.Buildables.Buildings.Turrets.BarrelControllers;

/// <summary>What a designer sets for one barrel.</summary>
public sealed record BarrelSettings
{
    public required TurretSettings Turret { get; init; }

    /// <summary>Beams need them too: without a speed nothing counts as in reach.</summary>
    public required ProjectileStats Projectile { get; init; }

    public SoundKeys.FiringSound FiringSound { get; init; }

    /// <summary>The boosts of the whole cruiser that make the barrel fire faster. Others have no effect on it.</summary>
    public IReadOnlyList<BoostType> BoostTypes { get; init; } = [];

    /// <summary>The game time from the decision to fire until the shot leaves.</summary>
    public float DelayInS { get; init; }
}

/// <summary>One barrel of a weapon, as those see it who aim and fire it.</summary>
public interface IBarrelController
{
    ITurretStats TurretStats { get; }

    ProjectileStats ProjectileStats { get; }

    /// <summary>Where its shots begin. Aiming starts from there.</summary>
    Vector2 ProjectileSpawnerPosition { get; }

    /// <summary>True when straight ahead is to the left.</summary>
    bool IsSourceMirrored { get; }

    ITarget? Target { get; }

    float BarrelAngleInDegrees { get; }

    /// <summary>True for a weapon that fires whenever it is ready, whatever lies ahead.</summary>
    bool CanFireWithoutTarget { get; }

    /// <summary>Fires one shot, or keeps up a beam.</summary>
    void Fire(float angleInDegrees);

    /// <summary>Lets the player see the shot.</summary>
    void ShowShot();
}

/// <summary>
/// One barrel of a weapon: it turns towards its target and fires when it is ready and on target. Kinds of weapon differ
/// in what a shot is. The template has a muzzle flash in a child called "MuzzleFlash".
/// </summary>
public abstract class BarrelController : SceneComponent, IBarrelController, ITargetConsumer
{
    // A barrel that has no target, or reloads and hardly has to turn, leaves out ticks: as many as no eye would notice.
    private const float LongestRestInS = 0.1f;
    private const float UnnoticedTurnInDegrees = 0.3f;

    // A rest is at most so many times as long as the last: one small turn may be chance.
    private const float MostRestGrowth = 2;

    private IParticleSystemGroup _muzzleFlash = null!;
    private Rotation _restRotation;
    private ITarget? _parent;
    private bool _isOnAircraft;
    private bool _isLookingLeft;
    private BarrelAnimation? _recoil;
    private IBoostProvider? _fireRatePerk;
    private BoostedTurretStats? _boostedStats;
    private FireIntervalManager _fireIntervalManager = null!;
    private BarrelAdjustmentHelper _adjustmentHelper = null!;
    private BarrelFiringHelper _firingHelper = null!;
    private IUpdater? _updater;
    private float _restInS;
    private float _sinceLastAimInS;

    // Tells a set-up or a shot that is still under way that it comes too late.
    private int _life;

    protected BarrelController(BarrelSettings settings)
    {
        Settings = settings;
        BaseStats = settings.Turret.CreateStats();
        ProjectileStats = settings.Projectile;
    }

    public ITurretStats TurretStats => _boostedStats ?? (ITurretStats)BaseStats;

    public virtual ShotKind ShotKind => ShotKind.Other;

    public ProjectileStats ProjectileStats { get; private set; }

    public abstract Vector2 ProjectileSpawnerPosition { get; }

    public virtual bool CanFireWithoutTarget => false;

    /// <summary>
    /// An aircraft looks where it flies. Everything else looks to the enemy cruiser, however it is turned itself.
    /// </summary>
    public bool IsSourceMirrored => _isOnAircraft ? Transform.IsMirrored : _isLookingLeft;

    public ITarget? Target
    {
        get;
        set
        {
            if (field != value)
                (field, _restInS) = (value, 0);
        }
    }

    /// <summary>From its arming to the end of that life.</summary>
    public bool IsArmed => _boostedStats is not null;

    /// <summary>How often it has flashed, in all its lives.</summary>
    public int NumOfFlashes { get; private set; }

    public float BarrelAngleInDegrees => Transform.EulerAngles.Z;

    public IReadOnlyList<SpriteRenderer> Renderers { get; private set; } = [];

    public virtual IDamageCapability DamageCapability => new DamageCapability(
        ProjectileStats.Damage * NumOfBarrels * TurretStats.MeanFireRatePerS, TurretStats.AttackCapabilities);

    protected virtual int NumOfBarrels => 1;

    protected BarrelSettings Settings { get; }

    /// <summary>The numbers without boosts.</summary>
    protected TurretStats BaseStats { get; }

    /// <summary>What the barrel's projectiles may hit.</summary>
    protected ITargetFilter TargetFilter { get; private set; } = null!;

    /// <summary>Waits for the barrel's delay, and drops what is left over from an earlier life.</summary>
    protected ConstantDeferrer ShotDeferrer => field ??= new ConstantDeferrer(new SameLifeDeferrer(this), Settings.DelayInS);

    /// <summary>Prepares the barrel once, on the template and on every copy.</summary>
    public virtual void StaticInitialise()
    {
        _restRotation = Transform.LocalRotation;
        Renderers = SceneObject.GetComponentsInChildren<SpriteRenderer>(includeInactive: true);
        _muzzleFlash = SceneObject.GetChild("MuzzleFlash")
            .GetRequiredComponent<IParticleSystemGroupInitialiser>()
            .CreateParticleSystemGroup();
        _recoil = GetComponent<Animator>() is { } animator ? new BarrelAnimation(animator) : null;
    }

    /// <summary>Begins with what the designer set and puts the variant on top, if there is one.</summary>
    public void ApplyVariantStats(int variantIndex)
    {
        BaseStats.Initialise();
        ProjectileStats = Settings.Projectile;
        if (VariantCatalog.TryGetStats(variantIndex, out StatVariant? variant))
            ApplyVariantStats(variant);
    }

    /// <summary>Puts changes on top of what the designer set, in place of earlier ones. Call it before the arming.</summary>
    public void ApplyVariantStats(StatVariant variant)
    {
        BaseStats.ApplyVariantStats(variant);
        ProjectileStats = Settings.Projectile.WithVariant(variant);
    }

    /// <summary>Follows the variant, on top of which it comes, before each arming.</summary>
    public void ApplyPerks(IPerks? perks, IBuildable owner)
    {
        _fireRatePerk = null;
        if (perks?.GetWeaponChanges(owner, ShotKind, ProjectileStats) is not { } changes)
            return;

        // Unlike a variant's rate, a boost also quickens the shots within a burst.
        _fireRatePerk = new BoostProvider(changes.FireRateMultiplier);
        BaseStats.Improve(changes with { FireRateMultiplier = 1 });
        ProjectileStats = ProjectileStats.WithVariant(changes);
    }

    /// <summary>Arms the barrel. It begins to work when its sounds have been loaded.</summary>
    public async Task InitialiseAsync(BarrelControllerArgs args)
    {
        Disarm();
        int life = _life;
        Transform.LocalRotation = _restRotation;

        _parent = args.Parent;
        _isOnAircraft = _parent is IUnit { Category: UnitCategory.Aircraft };
        _isLookingLeft = _parent is IBuildable { ParentCruiser.Direction: Direction.Left };
        TargetFilter = args.TargetFilter;
        _boostedStats = new BoostedTurretStats(
            BaseStats,
            FindFireRateBoosts(args),
            args.CruiserSpecificFactories.GlobalBoostProviders.TurretAccuracyBoostProviders);
        _fireIntervalManager = CreateFireIntervalManager();
        _adjustmentHelper = new BarrelAdjustmentHelper(
            this,
            args.TargetPositionPredictor,
            args.TargetPositionValidator,
            args.AngleCalculator,
            args.RotationMovementController,
            args.AngleLimiter);
        _firingHelper = new BarrelFiringHelper(this, args.AccuracyAdjuster, _fireIntervalManager, CreateFirer());

        await InternalInitialiseAsync(args);
        if (life != _life || !FactoryProvider.Role.IsSimulating)
            return;

        BaseStats.Begin();
        _restInS = _sinceLastAimInS = 0;
        _updater = args.Updater;
        _updater.Updated += OnUpdated;
    }

    /// <summary>Lets an armed barrel wait one whole interval before its next shot.</summary>
    public void StartFirstShotOnCooldown() => _fireIntervalManager.StartWaiting();

    /// <summary>Whether an armed barrel could hit the target where it is now.</summary>
    public bool CanHit(ITarget target) => _adjustmentHelper.CanHit(target);

    public abstract void Fire(float angleInDegrees);

    public virtual void ShowShot() => Flash();

    /// <summary>Lets the muzzle flash and the barrel recoil.</summary>
    public void Flash()
    {
        NumOfFlashes++;
        if (!GameHost.Current.IsDrawn)
            return;
        _recoil?.Play();
        _muzzleFlash.Play();
    }

    /// <summary>Ends this life of the barrel. It can be armed again.</summary>
    public void CleanUp()
    {
        Disarm();
        Target = null;
        BaseStats.Initialise();
    }

    public override string ToString() => $"{base.ToString()} Parent: {_parent}";

    protected virtual FireIntervalManager CreateFireIntervalManager() => FireIntervalManager.ForShots(TurretStats);

    protected virtual IBarrelFirer CreateFirer()
    {
        BarrelFirer firer = new(this);
        return Settings.DelayInS > 0 ? new DeferredBarrelFirer(firer, ShotDeferrer, this) : firer;
    }

    /// <summary>Prepares what the shots come from.</summary>
    protected virtual Task InternalInitialiseAsync(BarrelControllerArgs args) => Task.CompletedTask;

    /// <summary>Lets go of what <see cref="InternalInitialiseAsync"/> has taken.</summary>
    protected virtual void Release() { }

    /// <summary>Ends a beam. Shots that have left are gone.</summary>
    protected virtual void CeaseFire() { }

    protected T GetRequiredComponentInChildren<T>() where T : SceneComponent =>
        SceneObject.GetRequiredComponentInChildren<T>();

    private static bool IsFireRateBoost(BoostType boostType) => (int)boostType is >= 200 and < 300;

    private List<ObservableCollection<IBoostProvider>> FindFireRateBoosts(BarrelControllerArgs args)
    {
        List<ObservableCollection<IBoostProvider>> boosts = [.. args.GlobalFireRateBoostProviders, args.LocalBoostProviders];
        if (_fireRatePerk is { } perk)
            boosts.Add([perk]);
        foreach (BoostType boostType in Settings.BoostTypes)
        {
            if (IsFireRateBoost(boostType))
                boosts.Add(args.CruiserSpecificFactories.GlobalBoostProviders.BoostTypeToBoostProvider(boostType));
        }

        return boosts;
    }

    private void OnUpdated(object? sender, EventArgs e)
    {
        // A beam that was fired earlier in this tick may have destroyed the owner, and the tick still comes.
        if (_updater is null)
            return;

        _sinceLastAimInS += _updater.DeltaTime;
        if (_sinceLastAimInS >= _restInS)
            AimAndFire();
    }

    private void AimAndFire()
    {
        (float elapsedInS, _sinceLastAimInS, _restInS) = (_sinceLastAimInS, 0, 0);
        _fireIntervalManager.ProcessTimeInterval(elapsedInS);

        float angleBefore = Transform.LocalRotation.Angle;
        BarrelAdjustmentResult? aim = _adjustmentHelper.AdjustTurretBarrel();
        float turn = MathF.Abs(Transform.LocalRotation.Angle - angleBefore);
        if (_firingHelper.TryFire(aim))
            return;

        CeaseFire();
        if (Target is null && !CanFireWithoutTarget)
        {
            _restInS = LongestRestInS;
        }
        else if (turn == 0 || aim is { IsOnTarget: true })
        {
            float unnoticedInS = elapsedInS * MathF.Min(UnnoticedTurnInDegrees / turn, MostRestGrowth);
            _restInS = MathF.Min(MathF.Min(unnoticedInS, LongestRestInS), _fireIntervalManager.WaitLeftInS);
        }
    }

    private void Disarm()
    {
        _life++;
        if (_boostedStats is null)
            return;

        if (_updater is not null)
            _updater.Updated -= OnUpdated;
        _updater = null;
        CeaseFire();
        Release();
        _boostedStats.DisposeManagedState();
        _boostedStats = null;
    }

    private sealed class SameLifeDeferrer(BarrelController barrel) : IDeferrer
    {
        public void Defer(Action action, float delayInS)
        {
            int life = barrel._life;
            FactoryProvider.DeferrerProvider.Deferrer.Defer(RunInSameLife, delayInS);

            void RunInSameLife()
            {
                if (life == barrel._life)
                    action();
            }
        }
    }
}

/// <summary>All that a barrel needs to aim and fire in a battle.</summary>
/// <param name="Updater">The tick on which the barrel works.</param>
/// <param name="TargetFilter">What its projectiles can hit.</param>
/// <param name="LocalBoostProviders">The boosts at the place where the weapon stands.</param>
public sealed record BarrelControllerArgs(
    IUpdater Updater,
    ITargetFilter TargetFilter,
    ITargetPositionPredictor TargetPositionPredictor,
    IAngleCalculator AngleCalculator,
    IAccuracyAdjuster AccuracyAdjuster,
    IRotationMovementController RotationMovementController,
    FacingMinRangePositionValidator TargetPositionValidator,
    AngleLimiter AngleLimiter,
    CruiserSpecificFactories CruiserSpecificFactories,
    ITarget Parent,
    ObservableCollection<IBoostProvider> LocalBoostProviders,
    IReadOnlyList<ObservableCollection<IBoostProvider>> GlobalFireRateBoostProviders,
    ICruiser EnemyCruiser);

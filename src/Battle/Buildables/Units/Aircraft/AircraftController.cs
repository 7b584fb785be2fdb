using System.Numerics;
using Ironwake.Buildables.Boost;
using Ironwake.Buildables.Buildings.Turrets;
using Ironwake.Cruisers;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Physics;
using Ironwake.Movement.Velocity;
using Ironwake.Targets;
using Ironwake.Utils;
using Ironwake.Utils.BattleScene;
using Ironwake.Utils.Factories;

namespace Ironwake.Buildables.Units.Aircraft;

/// <summary>What a designer sets for every aircraft and satellite.</summary>
public sealed record AircraftSettings : UnitSettings
{
    /// <summary>The height in the world at which it patrols, in metres.</summary>
    public required float CruisingAltitudeInM { get; init; }

    /// <summary>How long its wreck lies on the seabed before it can be built again.</summary>
    public float SeabedParkTimeInS { get; init; } = 10;

    /// <summary>The frames of its sheet by their places, from full speed to standing; none to keep their order.</summary>
    public IReadOnlyList<int> SpriteOrderOverride { get; init; } = [];
}

/// <summary>
/// Every aircraft and satellite. It stands still while it is built and patrols when it is complete; kinds say where,
/// and hand the steering to other movement controllers to attack. Weapons below it aim and fire by themselves.
/// </summary>
public abstract partial class AircraftController(AircraftSettings settings)
    : Unit(settings), IVelocityProvider, IPatrollingVelocityProvider, ISeabedImpactable
{
    private const float MAX_VELOCITY_FUZZING_PROPORTION = 0.1f;

    private readonly IBoostable _velocityBoostable = new Boostable(1);
    private List<BarrelWrapper> _barrelWrappers = [];
    private KamikazeController _kamikazeController = null!;
    private Shape _collider = null!;
    private ITarget? _kamikazeTarget;
    private IMovementController? _activeMovementController;

    // No two aircraft are quite as fast, so that they don't fly in one heap. Variants change nothing about it.
    private float _fuzzedMaxVelocityInMPerS;

    public override UnitCategory Category => UnitCategory.Aircraft;

    public override TargetType TargetType => TargetType.Aircraft;

    public override Vector2 Velocity => ActiveMovementController.Velocity;

    public float EffectiveMaxVelocityInMPerS => _velocityBoostable.BoostMultiplier * _fuzzedMaxVelocityInMPerS;

    public float VelocityInMPerS => EffectiveMaxVelocityInMPerS;

    public float PatrollingVelocityInMPerS => MaxPatrollingVelocity;

    public bool IsInKamikazeMode => _kamikazeTarget is not null;

    protected AircraftProvider AircraftProvider => CruiserSpecificFactories.AircraftProvider;

    protected float CruisingAltitudeInM => settings.CruisingAltitudeInM;

    protected virtual float MaxPatrollingVelocity => EffectiveMaxVelocityInMPerS;

    /// <summary>How near to a patrol point is near enough.</summary>
    protected virtual float PositionEqualityMarginInM => 0.5f;

    /// <summary>Whether its weapons stay armed in kamikaze mode.</summary>
    protected virtual bool FiresWhileDiving => false;

    protected IMovementController DummyMovementController { get; } = new DummyMovementController();

    /// <summary>There is one from the completion on.</summary>
    protected IMovementController PatrollingMovementController { get; private set; } = null!;

    /// <summary>What steers now. The next one takes over its velocity. Nothing replaces the steering of a kamikaze dive.</summary>
    protected IMovementController ActiveMovementController
    {
        get => _activeMovementController ?? DummyMovementController;
        set
        {
            if (value == _activeMovementController || IsInKamikazeMode)
                return;

            value.Velocity = Velocity;
            ActiveMovementController.DirectionChanged -= OnDirectionChanged;
            _activeMovementController = value;
            value.DirectionChanged += OnDirectionChanged;
            value.Activate();
        }
    }

    private AircraftSettings AircraftSettings => settings;

    public override void StaticInitialise(SceneObject parent, HealthBarController healthBar)
    {
        base.StaticInitialise(parent, healthBar);
        _kamikazeController = SceneObject.GetRequiredComponentInChildren<KamikazeController>();
        _collider = SceneObject.GetRequiredComponent<Shape>();
        FindLooks();

        _barrelWrappers = SceneObject.GetComponentsInChildren<BarrelWrapper>(includeInactive: true);
        foreach (BarrelWrapper barrelWrapper in _barrelWrappers)
        {
            barrelWrapper.StaticInitialise();
            AddDamageStats(barrelWrapper.DamageCapability);
        }
    }

    public override void Initialise(IBattleSelection uiManager)
    {
        base.Initialise(uiManager);
        _fuzzedMaxVelocityInMPerS = RandomGenerator.Randomise(
            settings.MaxVelocityInMPerS, MAX_VELOCITY_FUZZING_PROPORTION, ChangeDirection.Both);
    }

    public override void Activate(ICruiser parentCruiser, ICruiser enemyCruiser, CruiserSpecificFactories cruiserSpecificFactories)
    {
        _kamikazeTarget = null;
        _kamikazeController.SceneObject.IsActive = false;
        IsOnSeabed = false;
        Rotation = Rotation with { Angle = 0 };
        ResetLooks();
        base.Activate(parentCruiser, enemyCruiser, cruiserSpecificFactories);

        LocalBoosterBoostableGroup.AddBoostable(_velocityBoostable);
        LocalBoosterBoostableGroup.AddBoostProvidersList(cruiserSpecificFactories.GlobalBoostProviders.AircraftBoostProviders);
        LocalBoosterBoostableGroup.BoostChanged += OnBoostChanged;
        StandStill();
    }

    /// <summary>Makes a guided missile of the aircraft for the rest of its life, on the side of the target's enemies.</summary>
    public void Kamikaze(ITarget kamikazeTarget)
    {
        if (IsInKamikazeMode || IsDestroyed)
            return;

        ActiveMovementController = new HomingMovementController(Body, this, new StaticTargetProvider(kamikazeTarget));
        _kamikazeTarget = kamikazeTarget;
        bool changesSides = Faction == kamikazeTarget.Faction;
        UpdateFaction(Helper.GetOppositeFaction(kamikazeTarget.Faction));
        _kamikazeController.Initialise(this, kamikazeTarget);
        _kamikazeController.SceneObject.IsActive = true;

        CleanUp();

        // They would go on shooting at the side that it is on now.
        if (changesSides || !FiresWhileDiving)
            DisarmWeapons();
    }

    /// <summary>A route that is flown again and again, with something to do whenever its first point is passed.</summary>
    protected static IList<PatrolPoint> ProcessPatrolPoints(
        IReadOnlyList<Vector2> patrolPositions, Action onFirstPatrolPointReached) =>
        [.. patrolPositions.Select((position, i) => new PatrolPoint(position, actionOnReached: i == 0 ? onFirstPatrolPointReached : null))];

    /// <summary>A route whose first position is only the way up to the others.</summary>
    protected static IList<PatrolPoint> ClimbAndPatrol(IEnumerable<Vector2> positions) =>
        [.. positions.Select((position, i) => new PatrolPoint(position, removeOnceReached: i == 0))];

    /// <summary>Asked once a life, where the aircraft takes off.</summary>
    protected abstract IList<PatrolPoint> GetPatrolPoints();

    protected sealed override void OnBuildableCompleted()
    {
        base.OnBuildableCompleted();

        // Whoever has heard of the completion may have put an end to it.
        if (!IsDestroyed && !IsInKamikazeMode)
            TakeOff();
    }

    /// <summary>Begins to patrol and to fight. Kinds set up their targeting here, and release it in <see cref="CleanUp"/>.</summary>
    protected virtual void TakeOff()
    {
        PatrollingMovementController = new PatrollingMovementController(
            Body, new PatrollingVelocityProvider(this), GetPatrolPoints(), PositionEqualityMarginInM)
        {
            AltitudeOffsetInM = UsesCruiseWobble ? FindPatrolWobble : null,
        };
        ActiveMovementController = PatrollingMovementController;
        ShowFrames();
        foreach (BarrelWrapper barrelWrapper in _barrelWrappers)
        {
            barrelWrapper.ApplyVariantStats(this);
            barrelWrapper.Initialise(this, CruiserSpecificFactories);
        }
    }

    protected sealed override void OnFixedUpdate()
    {
        if (!FactoryProvider.Role.IsSimulating)
        {
            Picture.Sprite = _spriteChooser.SpriteAt(_shownFrame);
            return;
        }

        Fly();

        Picture.Sprite = ChooseDisplayedSprite();
    }

    /// <summary>One physics step on the device that simulates.</summary>
    protected virtual void Fly()
    {
        ActiveMovementController.AdjustVelocity();
        ApplyCruiseAltitudeNudge();
    }

    protected virtual void OnBoostChanged() { }

    /// <summary>Releases the kind's targeting, for a kamikaze dive or at the end. It must do no harm to call it twice.</summary>
    protected virtual void CleanUp() { }

    protected override void EndLife()
    {
        LocalBoosterBoostableGroup.BoostChanged -= OnBoostChanged;
        base.EndLife();
        CleanUp();
        DisarmWeapons();
    }

    protected void StandStill()
    {
        ActiveMovementController = DummyMovementController;
        DummyMovementController.Velocity = Vector2.Zero;
    }

    protected void DiveAtEnemyCruiser()
    {
        if (EnemyCruiser.IsAlive())
            Kamikaze(EnemyCruiser);
    }

    private void UpdateFaction(Faction faction)
    {
        // Detectors only ask for the side of what enters them.
        _collider.IsEnabled = false;
        Faction = faction;
        _collider.IsEnabled = true;
    }

    private void DisarmWeapons()
    {
        foreach (BarrelWrapper barrelWrapper in _barrelWrappers)
            barrelWrapper.DisposeManagedState();
    }

    private void OnBoostChanged(object? sender, EventArgs e) => OnBoostChanged();

    private void OnDirectionChanged(object? sender, XDirectionChangeEventArgs e) => FacingDirection = e.NewDirection;
}

/// <summary>Circles above its own cruiser and sees through the enemy's fog from there.</summary>
public sealed class SpyPlaneController(AircraftSettings settings) : AircraftController(settings), IFogPiercer
{
    protected override PrefabKeyName Sheet => PrefabKeyName.Unit_SpyPlane;

    protected override bool UsesCruiseWobble => true;

    protected override IList<PatrolPoint> GetPatrolPoints() =>
        Helper.ConvertVectorsToPatrolPoints(AircraftProvider.SpyPlanePatrolPoints(CruisingAltitudeInM));
}

/// <summary>Chooses an aircraft's frame by its speed: the first at full speed, the last where it stands to turn.</summary>
public sealed class SpriteChooser(IReadOnlyList<Sprite> sprites, IVelocityProvider maxVelocityProvider)
{
    private readonly LinearProportionAssigner _assigner = new(sprites.Count);

    public int SpriteCount => sprites.Count;

    public Sprite SpriteAt(int index) => sprites[Math.Clamp(index, 0, sprites.Count - 1)];

    /// <summary>0 for a picture that is none of the frames.</summary>
    public int IndexOf(Sprite? sprite)
    {
        int index = sprites.Count - 1;
        while (index > 0 && sprites[index] != sprite)
            index--;
        return index;
    }

    public Sprite ChooseSprite(Vector2 velocity) => sprites.Count == 1
        ? sprites[0]
        : SpriteAt(_assigner.Assign(MathF.Min(velocity.Length() / maxVelocityProvider.VelocityInMPerS, 1)));

    public void Reset() => _assigner.Reset();
}

/// <summary>Shares the proportions from 1 down to 0 evenly among options, and is slow to leave the one it has chosen.</summary>
public sealed class LinearProportionAssigner(int numOfOptions, float hysteresis = LinearProportionAssigner.DEFAULT_HYSTERESIS)
{
    public const float DEFAULT_HYSTERESIS = 0.08f;

    private int? _currentIndex;

    public int Assign(float proportion)
    {
        float rest = 1 - proportion;
        if (_currentIndex is { } current
            && rest >= (float)current / numOfOptions - hysteresis
            && rest <= (float)(current + 1) / numOfOptions + hysteresis)
        {
            return current;
        }

        _currentIndex = Math.Min((int)(rest * numOfOptions), numOfOptions - 1);
        return _currentIndex.Value;
    }

    public void Reset() => _currentIndex = null;
}

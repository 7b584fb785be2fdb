using System.Numerics;
using Ironwake.Buildables.Buildings.Turrets.Aiming;
using Ironwake.Buildables.Buildings.Turrets.Stats;
using Ironwake.Buildables.Variants;
using Ironwake.Engine;
using Ironwake.Engine.Physics;
using Ironwake.Movement.Velocity;
using Ironwake.Projectiles;
using Ironwake.Targets.TargetFinders;
using Ironwake.Targets.TargetProcessors;
using Ironwake.Utils;
using Ironwake.Utils.Factories;

namespace Ironwake.Buildables.Units.Aircraft;

/// <summary>
/// Climbs in front of its cruiser and then flies level runs over the target of all that cruiser's bombers: one bomb a
/// run, let go where it will fall on the target.
/// </summary>
public class BomberController(AircraftSettings settings) : AircraftController(settings), ITargetConsumer
{
    /// <summary>How far it flies beyond its target, in ways that a bomb travels while it falls.</summary>
    private const float TURN_AROUND_DISTANCE_MULTIPLIER = 1.5f;

    private const float AVERAGE_FIRE_RATE_PER_S = 0.2f;

    private static readonly Vector2 HighlightScale = new(2, 8);

    private BombSpawner _bombSpawner = null!;
    private ProjectileStats _bombStats = null!;
    private BomberMovementController _bomberMovementController = null!;
    private ITargetProcessor? _targetProcessor;
    private bool _haveDroppedBombOnRun;
    private bool _isAtCruisingHeight;

    /// <summary>Its bombs, before any variant. They need some gravity.</summary>
    public required ProjectileStats Bomb { get; init; }

    public ITarget? Target
    {
        get;
        set
        {
            field = value;
            if (!_isAtCruisingHeight)
                return;

            if (value.IsAlive())
                SwitchToBomberMovement();
            else
                ActiveMovementController = PatrollingMovementController;
        }
    }

    protected override PrefabKeyName Sheet => PrefabKeyName.Unit_Bomber;

    protected override bool UsesCruiseWobble => true;

    protected override Vector2 MaskHighlightableSize => Size * HighlightScale;

    public override void StaticInitialise(SceneObject parent, HealthBarController healthBar)
    {
        base.StaticInitialise(parent, healthBar);
        _bombSpawner = SceneObject.GetRequiredComponentInChildren<BombSpawner>();
        _bombStats = Bomb;
        AddDamageStats(new DamageCapability(Bomb.Damage * AVERAGE_FIRE_RATE_PER_S, [TargetType.Cruiser, TargetType.Buildings]));
    }

    public override void ApplyVariantStats(StatVariant statVariant)
    {
        base.ApplyVariantStats(statVariant);
        _bombStats = Bomb.WithVariant(statVariant);
    }

    protected override void ResetToTemplate()
    {
        base.ResetToTemplate();
        _bombStats = Bomb;
    }

    protected override IList<PatrolPoint> GetPatrolPoints() =>
        ProcessPatrolPoints(AircraftProvider.BomberPatrolPoints(CruisingAltitudeInM), OnFirstPatrolPointReached);

    protected override void TakeOff()
    {
        base.TakeOff();
        if (CruiserSpecificFactories.Perks is { } perks)
            _bombStats = _bombStats.WithVariant(perks.GetWeaponChanges(this, ShotKind.Other, _bombStats));
        _bombSpawner
            .InitialiseAsync(
                new ProjectileSpawnerArgs(this, _bombStats, CruiserSpecificFactories, EnemyCruiser!),
                new FactionAndTargetTypeFilter(Helper.GetOppositeFaction(Faction), AttackCapabilities))
            .Forget($"Arming {this}");
        _bomberMovementController = new BomberMovementController(Body, this);
        _targetProcessor = CruiserSpecificFactories.Targets.ProcessorFactory.BomberTargetProcessor;
        _targetProcessor.AddTargetConsumer(this);
    }

    protected override void Fly()
    {
        base.Fly();
        if (_isAtCruisingHeight && Target.IsAlive())
            TryBombTarget(OffensiveAimPosition(Target));
    }

    protected override void OnBoostChanged()
    {
        if (_isAtCruisingHeight)
            SwitchToBomberMovement();
    }

    protected override void CleanUp()
    {
        _targetProcessor?.RemoveTargetConsumer(this);
        _targetProcessor = null;
        _isAtCruisingHeight = false;
        _haveDroppedBombOnRun = false;
        Target = null;
    }

    private static bool IsDirectionCorrect(float xVelocity, float targetXVelocity) => xVelocity * targetXVelocity > 0;

    private void OnFirstPatrolPointReached()
    {
        _isAtCruisingHeight = true;
        SwitchToBomberMovement();
    }

    private void SwitchToBomberMovement()
    {
        if (!Target.IsAlive())
            return;

        ActiveMovementController = _bomberMovementController;
        FlyTowards(OffensiveAimPosition(Target).X - Position.X);
    }

    /// <param name="side">Below 0 for the left.</param>
    private void FlyTowards(float side) =>
        _bomberMovementController.TargetVelocity = new Vector2(side < 0 ? -VelocityInMPerS : VelocityInMPerS, 0);

    private Vector2 OffensiveAimPosition(ITarget target) =>
        FactoryProvider.Rules.BombersAimAtMarks ? ClosestPositionFinder.FindPreferredAimOr(target, Position, target.Position) : target.Position;

    private void TryBombTarget(Vector2 aim)
    {
        float course = _bomberMovementController.TargetVelocity.X;
        float beyondAimInM = (Position.X - aim.X) * MathF.Sign(course);
        float xVelocity = Body.Velocity.X;

        if (_haveDroppedBombOnRun)
        {
            if (beyondAimInM >= FindLeadDistance(aim, VelocityInMPerS) * TURN_AROUND_DISTANCE_MULTIPLIER)
                TurnAround(course);
        }
        else if (IsDirectionCorrect(xVelocity, course) && -beyondAimInM <= FindLeadDistance(aim, MathF.Abs(xVelocity)))
        {
            _bombSpawner.SpawnShell(xVelocity);
            _haveDroppedBombOnRun = true;
        }
    }

    private void TurnAround(float course)
    {
        FlyTowards(-course);
        _haveDroppedBombOnRun = false;
    }

    /// <summary>How far a bomb travels on its way down to the aim.</summary>
    private float FindLeadDistance(Vector2 aim, float speed) => FindTimeBombWillTravel(Position.Y - aim.Y) * speed;

    private float FindTimeBombWillTravel(float heightInM) =>
        MathF.Sqrt(2 * MathF.Max(heightInM, 0) / (_bombStats.GravityScale * Constants.GRAVITY));
}

/// <summary>A heavier bomber, which flies its runs like the light one.</summary>
public sealed class StratBomberController(AircraftSettings settings) : BomberController(settings)
{
    protected override PrefabKeyName Sheet => PrefabKeyName.Unit_StratBomber;
}

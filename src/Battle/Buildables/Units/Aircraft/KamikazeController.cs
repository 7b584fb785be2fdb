using System.Numerics;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Physics;
using Ironwake.Movement.Velocity;
using Ironwake.Projectiles;
using Ironwake.Targets.TargetDetectors;
using Ironwake.Targets.TargetFinders;
using Ironwake.Utils.Factories;
using Ironwake.Utils.Fetchers;

namespace Ironwake.Buildables.Units.Aircraft;

/// <summary>
/// The warhead of a diving aircraft, on a child object that is only active in the dive. It has as much damage to spend
/// as the aircraft had health when new, and the aircraft suffers all that it deals.
/// </summary>
public sealed class KamikazeController : SceneComponent
{
    private const float KAMIKAZE_DAMAGE_MULTIPLIER = 1;

    private static readonly TargetType[] Victims = [TargetType.Buildings, TargetType.Cruiser, TargetType.Ships];

    // A contact is reported only once, so what is touched while something else is being hit has to wait its turn.
    private readonly Queue<ITarget> _targetsToDamage = [];

    private IUnit _parentAircraft = null!;
    private ITargetFilter? _targetFilter;
    private ITarget? _initialTarget;
    private ITarget? _explodedTarget;
    private float _remainingPotentialDamage;

    public event Action<Vector3>? Exploded;

    public ExplosionType ImpactExplosion { get; init; } = ExplosionType.Explosion150;

    public void Initialise(IUnit parentAircraft, ITarget target)
    {
        Forget();
        _parentAircraft = parentAircraft;
        _initialTarget = target;
        _remainingPotentialDamage = parentAircraft.MaxHealth * KAMIKAZE_DAMAGE_MULTIPLIER;
        _targetFilter = new FactionAndTargetTypeFilter(target.Faction, Victims);
        target.Destroyed += OnInitialTargetDestroyed;
    }

    /// <summary>Ends the dive, and the aircraft with it.</summary>
    public void CleanUp()
    {
        Forget();
        if (_parentAircraft.IsAlive())
            _parentAircraft.Destroy();
    }

    public void ShowExplosion(Vector3 position)
    {
        PrefabFactory.ShowExplosion(ImpactExplosion, position);
        Exploded?.Invoke(position);
    }

    protected override void OnContactEnter(Shape other)
    {
        if (!FactoryProvider.Role.IsSimulating || other.GetComponent<ITargetDetector>() is not null)
            return;

        ITarget? touched = other.SceneObject.GetComponentInParents<ITargetProxy>()?.Target;
        if (touched is not null && TargetHitRules.CanDamage(_targetFilter, touched) && !_targetsToDamage.Contains(touched))
            _targetsToDamage.Enqueue(touched);
    }

    protected override void OnStep()
    {
        while (_targetsToDamage.TryPeek(out ITarget? target))
        {
            if (target.IsAlive())
            {
                Hit(target);
                return;
            }

            _targetsToDamage.Dequeue();
        }
    }

    protected override void OnDisabled() => Forget();

    private void Hit(ITarget target)
    {
        float dealt = Damage(target);
        if (_parentAircraft.IsDestroyed)
            return;

        ShowImpact(target);
        _remainingPotentialDamage -= dealt;
        if (target.IsAlive() || _remainingPotentialDamage <= 0 || target == _initialTarget)
            CleanUp();
        else
            _parentAircraft.TakeDamage(dealt, _parentAircraft);
    }

    /// <returns>The health that the target has lost.</returns>
    private float Damage(ITarget target)
    {
        float health = target.Health;
        DamageStats stats = new(MathF.Min(_remainingPotentialDamage, health), _parentAircraft.Size.X);
        new AreaOfEffectDamageApplier(stats, new FactionTargetFilter(target.Faction))
            .ApplyDamage(_parentAircraft.Position, _parentAircraft);

        // The blast spares the cruiser that built the aircraft, and a turncoat dives at just that. Armour takes more.
        if (target.IsAlive() && !_parentAircraft.IsDestroyed)
            target.TakeDamage(_remainingPotentialDamage - (health - target.Health), _parentAircraft);

        return health - target.Health;
    }

    private void ShowImpact(ITarget? target)
    {
        if (target != _explodedTarget)
            ShowExplosion(Transform.Position);

        _explodedTarget = target;
    }

    private void OnInitialTargetDestroyed(object? sender, DestroyedEventArgs e)
    {
        ShowImpact(_initialTarget);
        CleanUp();
    }

    private void Forget()
    {
        _initialTarget?.Destroyed -= OnInitialTargetDestroyed;
        _initialTarget = null;
        _targetFilter = null;
        _explodedTarget = null;
        _targetsToDamage.Clear();
    }
}

/// <summary>A flying bomb: it climbs to a bomber's height and dives at the enemy cruiser from there.</summary>
public sealed class KamikazeeController(AircraftSettings settings) : AircraftController(settings)
{
    protected override bool UsesCruiseWobble => true;

    protected override IList<PatrolPoint> GetPatrolPoints() =>
        ProcessPatrolPoints(AircraftProvider.BomberPatrolPoints(CruisingAltitudeInM), DiveAtEnemyCruiser);
}

/// <summary>Dives at the enemy cruiser as soon as it has climbed, with its miniguns firing to the last.</summary>
public sealed class KamikazooController(AircraftSettings settings) : AircraftController(settings)
{
    protected override bool FiresWhileDiving => true;

    protected override IList<PatrolPoint> GetPatrolPoints() =>
        ProcessPatrolPoints(AircraftProvider.BomberPatrolPoints(CruisingAltitudeInM), DiveAtEnemyCruiser);
}

using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Engine;
using Ironwake.Engine.Physics;
using Ironwake.Targets.TargetFinders;
using Ironwake.Utils.Factories;

namespace Ironwake.Projectiles;

// What the projectile has touched, and what it does to it.
public abstract partial class ProjectileControllerBase
{
    private const float LeastAbsorbedDamage = 0.001f;

    private readonly List<Hit> _hits = [];

    // Also those that a piercing projectile has passed.
    private readonly HashSet<ITarget> _touchedTargets = [];
    private float _remainingDamage;

    /// <param name="Point">Where the projectile met the target. By the next step it may be far behind it.</param>
    private readonly record struct Hit(ITarget Target, Vector2 Point);

    protected override void OnContactEnter(Shape other)
    {
        if (!IsActiveAndAlive || TargetFilter is null || !FactoryProvider.Role.IsSimulating)
            return;
        if (!_stats.IsPiercing && _hits.Count > 0)
            return;

        ITarget? target = other.SceneObject.GetComponentInParents<ITargetProxy>()?.Target;
        if (!target.IsAlive() || !TargetHitRules.CanDamage(TargetFilter, target)
            || BelongsToShooter(other, target) || !_touchedTargets.Add(target))
        {
            return;
        }

        Vector2 before = Transform.Position2D - Body.Velocity * GameHost.Current.Clock.DeltaTime;
        _hits.Add(new Hit(target, other.ClosestPoint(before)));
        RestIfIdle();
    }

    private bool BelongsToShooter(Shape other, ITarget target)
    {
        if (!Parent.Exists())
            return false;

        SceneObject shooter = Parent.StageObject;
        if (target.StageObject == shooter)
            return true;
        for (SceneObject? at = other.SceneObject; at is not null; at = at.Parent)
        {
            if (at == shooter)
                return true;
        }

        return false;
    }

    private void Strike(Hit hit)
    {
        Body.Position = hit.Point;
        if (_stats.DamageRadiusInM != 0)
            new AreaOfEffectDamageApplier(_stats, TargetFilter!) { SparesOwnCruiser = _sparesOwnCruiser }.ApplyDamage(hit.Point, Parent);
        else if (hit.Target.IsAlive())
            hit.Target.TryTakeDamage(_stats.Damage, Parent);
        DestroyProjectile();
    }

    /// <summary>
    /// Spends the damage on one target after the other. The projectile flies on through what it kills and ends in the
    /// first that survives, unless the rules let it pierce those too.
    /// </summary>
    private void Pierce()
    {
        for (int i = 0; i < _hits.Count; i++)
        {
            (ITarget target, Vector2 point) = _hits[i];
            if (!target.IsAlive())
                continue;

            Vector2 position = Body.Position;
            Body.Position = point;
            float healthBefore = target.Health;
            bool isDone = target.TryTakeDamage(_remainingDamage, Parent);
            float absorbed = MathF.Min(healthBefore - target.Health, _remainingDamage);
            _remainingDamage -= absorbed;
            bool wasFelt = absorbed > LeastAbsorbedDamage;
            bool goesThrough = FactoryProvider.Rules.PiercesSurvivors || wasFelt && target.IsDestroyed;
            if (!isDone || !goesThrough || _remainingDamage <= 0)
            {
                DestroyProjectile();
                return;
            }

            if (wasFelt)
                ShowPiercing();
            Body.Position = position;
        }

        _hits.Clear();
    }

    private void ForgetHits()
    {
        _hits.Clear();
        _touchedTargets.Clear();
    }
}

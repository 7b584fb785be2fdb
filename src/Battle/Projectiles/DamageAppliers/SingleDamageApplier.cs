/*
 * Passes a fixed amount of damage to the touched target if it is alive, and ignores the collision
 * point.
 */
using System.Numerics;
using Ironwake.Buildables;

namespace Ironwake.Projectiles.DamageAppliers;

/// <summary>Damages what was touched and nothing else.</summary>
public readonly struct SingleDamageApplier(float damage) : IDamageApplier
{
    /// <summary>
    /// A negative amount becomes 0.
    /// </summary>
    private readonly float _damage = MathF.Max(damage, 0);

    public void ApplyDamage(ITarget target, Vector2 collisionPoint, ITarget? damageSource)
    {
        if (target.IsAlive())
            target.TryTakeDamage(_damage, damageSource);
    }
}

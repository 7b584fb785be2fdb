using System.Numerics;
using Ironwake.Buildables;

namespace Ironwake.Projectiles.DamageAppliers;

/// <summary>Turns a hit into damage.</summary>
public interface IDamageApplier
{
    /// <param name="target">What was touched.</param>
    /// <param name="damageSource">The shooter, if it is known.</param>
    void ApplyDamage(ITarget target, Vector2 collisionPoint, ITarget? damageSource);
}

using Ironwake.Buildables;
using Ironwake.Engine;

namespace Ironwake.Projectiles.DamageAppliers;

/// <summary>Damage whose consequences may fail without taking the projectile or the rest of a blast with them.</summary>
internal static class SafeDamage
{
    /// <returns>Whether all that follows from the damage has worked.</returns>
    public static bool TryTakeDamage(this ITarget target, float damage, ITarget? damageSource, bool isAoeDamage = false)
    {
        try
        {
            target.TakeDamage(damage, damageSource, isAoeDamage: isAoeDamage);
            return true;
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"DAMAGE_FAILED target={target} dmg={damage:F1}");
            return false;
        }
    }
}

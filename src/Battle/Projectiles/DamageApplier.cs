using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Cruisers;
using Ironwake.Engine;
using Ironwake.Engine.Physics;
using Ironwake.Targets.TargetFinders;
using Ironwake.Utils;

namespace Ironwake.Projectiles;

/// <summary>
/// Damages everything around the point of a hit, each target once. The shooter and all that belongs to its cruiser are
/// spared. What was touched gets nothing extra.
/// </summary>
public readonly struct AreaOfEffectDamageApplier(IDamageStats damageStats, ITargetFilter targetFilter)
{
    private const int OverlapBufferSize = 256;

    // Only for finding targets: damage can set off another blast inside this one.
    private static readonly Shape[] OverlapBuffer = new Shape[OverlapBufferSize];

    private static readonly Stack<List<Hit>> SpareHitLists = new();

    /// <summary>False for a blast that was turned against those who fired it.</summary>
    public bool SparesOwnCruiser { get; init; } = true;

    private readonly record struct Hit(ITarget Target, float Damage);

    /// <param name="damageSource">The shooter, if it is known.</param>
    public void ApplyDamage(Vector2 collisionPoint, ITarget? damageSource)
    {
        List<Hit> hits = SpareHitLists.TryPop(out List<Hit>? spare) ? spare : [];
        SceneObject? sourceCruiser = SparesOwnCruiser ? FindCruiser(damageSource) : null;
        FindHits(hits, collisionPoint, damageStats.DamageRadiusInM, damageStats.Damage, damageSource, sourceCruiser);
        FindHits(hits, collisionPoint, damageStats.SecondaryRadiusInM, damageStats.SecondaryDamage, damageSource, sourceCruiser);

        for (int i = 0; i < hits.Count; i++)
        {
            Hit hit = hits[i];
            if (hit.Target.IsAlive())
                hit.Target.TryTakeDamage(hit.Damage, damageSource, isAoeDamage: true);
        }

        hits.Clear();
        SpareHitLists.Push(hits);
    }

    private void FindHits(List<Hit> hits, Vector2 centre, float radius, float damage, ITarget? source, SceneObject? sourceCruiser)
    {
        int count = GameHost.Current.Physics.OverlapCircle(
            centre, radius, OverlapBuffer, PhysicsLayers.Targets, targetFilter.RuledOut.ToIgnoringFilter());
        for (int i = 0; i < count; i++)
        {
            ITarget? target = OverlapBuffer[i].SceneObject.GetComponentInParents<ITargetProxy>()?.Target;
            if (target.IsAlive() && !IsHit(hits, target) && targetFilter.IsMatch(target) && !IsSpared(target, source, sourceCruiser))
                hits.Add(new Hit(target, damage));
        }

        Array.Clear(OverlapBuffer, 0, count);
    }

    private static bool IsHit(List<Hit> hits, ITarget target)
    {
        foreach (Hit hit in hits)
        {
            if (hit.Target == target)
                return true;
        }

        return false;
    }

    private static bool IsSpared(ITarget target, ITarget? source, SceneObject? sourceCruiser) =>
        source is not null && target.StageObject == source.StageObject
        || sourceCruiser is not null && FindCruiser(target) == sourceCruiser;

    /// <summary>The object of the cruiser that a target is, belongs to or stands on.</summary>
    private static SceneObject? FindCruiser(ITarget? target)
    {
        if (!target.Exists())
            return null;
        if (target is ICruiser cruiser)
            return cruiser.StageObject;
        if (target is IBuildable buildable)
            return buildable.ParentCruiser?.StageObject;

        // Shields and hull parts are targets of their own.
        SceneObject carrier = target.StageObject;
        return carrier.GetComponentInParents<ICruiser>(includeInactive: true)?.StageObject
            ?? carrier.GetComponentInParents<IBuildable>(includeInactive: true)?.ParentCruiser?.StageObject;
    }
}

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

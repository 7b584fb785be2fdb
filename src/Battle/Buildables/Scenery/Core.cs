using Ironwake.Cruisers;
using Ironwake.Engine;

namespace Ironwake.Buildables.Scenery;

/// <summary>A weak spot: the shape of its object passes hits on to the cruiser above it, and makes them worse.</summary>
/// <param name="additionalDamage">Comes on top of each hit. Below 0 it has no effect.</param>
/// <param name="damageMultiplier">Multiplies the sum.</param>
public sealed class Core(float additionalDamage = 0, float damageMultiplier = 1) : SceneComponent, ITargetProxy
{
    public ITarget Target => field ??= new CoreTarget(
        SceneObject.GetComponentInParents<ICruiser>(includeInactive: true)
            ?? throw new InvalidOperationException($"{SceneObject.Path} belongs to no cruiser."),
        additionalDamage,
        damageMultiplier);
}

using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Engine;
using Ironwake.Engine.Physics;
using Ironwake.Targets.TargetFinders;
using Ironwake.Utils;

namespace Ironwake.Projectiles.Spawners.Beams;

/// <summary>Finds the first thing on a line that may be damaged. Beams pass through all others.</summary>
public sealed class BeamCollisionDetector(ITargetFilter targetFilter)
{
    private const int NUM_OF_COLLIDERS_TO_RAYCAST = 25;

    private readonly RayHit[] _hits = new RayHit[NUM_OF_COLLIDERS_TO_RAYCAST];

    public BeamCollision? FindCollision(Vector2 source, Vector2 direction)
    {
        int count = GameHost.Current.Physics.Raycast(
            source, direction, _hits, PhysicsLayers.Targets, filter: targetFilter.RuledOut.ToIgnoringFilter());
        for (int i = 0; i < count; i++)
        {
            ITarget? target = _hits[i].Shape.SceneObject.GetComponentInParents<ITargetProxy>()?.Target;
            if (target.Exists() && TargetHitRules.CanDamage(targetFilter, target))
                return new BeamCollision(target, _hits[i].Point);
        }

        return null;
    }
}

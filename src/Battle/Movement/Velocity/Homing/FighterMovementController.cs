using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Engine.Physics;
using Ironwake.Targets.TargetProviders;
using Ironwake.Utils.DataStructures;

namespace Ironwake.Movement.Velocity.Homing;

/// <summary>Chases its target, but never leaves its zone to do so.</summary>
public sealed class FighterMovementController(
    Body rigidBody, IVelocityProvider maxVelocityProvider, ITargetProvider targetProvider, Rectangle safeZone)
    : HomingMovementController(rigidBody, maxVelocityProvider, targetProvider)
{
    private readonly Vector2 _min = new(safeZone.MinX, safeZone.MinY);
    private readonly Vector2 _max = new(safeZone.MaxX, safeZone.MaxY);

    protected override Vector2 FindTargetPosition() =>
        Target is { } target && target.IsAlive() ? Vector2.Clamp(target.Position, _min, _max) : Position;
}

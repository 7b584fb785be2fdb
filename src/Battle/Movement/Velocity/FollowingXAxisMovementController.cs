using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Engine.Physics;

namespace Ironwake.Movement.Velocity;

/// <summary>Stays above its target: moves to the left or right only, and rests without one.</summary>
public sealed class FollowingXAxisMovementController(Body rigidBody, IVelocityProvider maxVelocityProvider)
    : TargetVelocityMovementController(rigidBody, maxVelocityProvider)
{
    public ITarget? Target { get; set; }

    protected override Vector2 FindDesiredVelocity() =>
        Target.IsAlive()
            ? new Vector2(MathF.Sign(Target.Position.X - Position.X) * MaxVelocityInMPerS, 0)
            : Vector2.Zero;
}

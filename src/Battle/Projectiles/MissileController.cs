/*
 * Flies a missile at one target while watching for that target's death. Launch and hijack both go
 * through FlyAt, which subscribes to the target and installs a homing controller. Once the target
 * dies, a controller with a fixed target velocity takes over.
 */
using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Engine;
using Ironwake.Engine.Physics;
using Ironwake.Movement.Velocity;

namespace Ironwake.Projectiles;

/// <summary>Homes on its target. When that dies it flies straight on.</summary>
public sealed class MissileController : GuidedProjectile
{
    private EventHandler<DestroyedEventArgs>? _onTargetDestroyed;

    protected override float TrailLifetimeInS => 3;

    protected override void BeginSteering(ProjectileActivationArgs activationArgs) =>
        FlyAt(activationArgs.Target ?? throw new ArgumentException("A missile needs a target.", nameof(activationArgs)));

    protected override void FlyAt(ITarget target)
    {
        // A hijack comes here in mid-flight, and the old target's death must no longer change the
        // course.
        ForgetTarget();
        Target = target;
        target.Destroyed += _onTargetDestroyed ??= OnTargetDestroyed;
        MovementController = new MissileMovementController(Body, MaxVelocity, this);
    }

    protected override void OnFlightEnded()
    {
        // Goes before the base call, which clears Target and would leave the handler subscribed.
        ForgetTarget();
        base.OnFlightEnded();
    }

    private void ForgetTarget()
    {
        if (Target is not null)
            Target.Destroyed -= _onTargetDestroyed;
        Target = null;
    }

    private void OnTargetDestroyed(object? sender, DestroyedEventArgs e)
    {
        ForgetTarget();
        // Normalising a zero velocity gives NaN, so a motionless missile goes where it faces.
        Vector2 direction = Body.Velocity != Vector2.Zero ? Vector2.Normalize(Body.Velocity) : Transform.Right;
        MovementController = new BomberMovementController(Body, MaxVelocity)
        {
            TargetVelocity = direction * Stats.MaxVelocityInMPerS,
        };
    }
}

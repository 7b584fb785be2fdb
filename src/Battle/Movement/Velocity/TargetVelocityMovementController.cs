using System.Numerics;
using Ironwake.Engine.Animation;
using Ironwake.Engine.Physics;
using Ironwake.Utils.PlatformAbstractions.Time;

namespace Ironwake.Movement.Velocity;

/// <summary>Brings a body softly to the velocity that it should have.</summary>
public abstract class TargetVelocityMovementController(Body rigidBody, IVelocityProvider maxVelocityProvider)
    : MovementController(maxVelocityProvider)
{
    protected const float MaxVelocitySmoothTimeInS = 1;

    private const float VelocityEqualityMarginInMPerS = 0.1f;

    private Vector2 _acceleration;

    public override Vector2 Velocity
    {
        get => rigidBody.Velocity;
        set => rigidBody.Velocity = value;
    }

    protected Vector2 Position => rigidBody.Position;

    public override void AdjustVelocity()
    {
        Vector2 desired = FindDesiredVelocity();
        if (Vector2.Distance(Velocity, desired) <= VelocityEqualityMarginInMPerS)
        {
            Velocity = desired;
            return;
        }

        Velocity = Damping.Approach(
            Velocity, desired, ref _acceleration, FindVelocitySmoothTime(), MaxVelocityInMPerS, TimeIW.Instance.DeltaTime);
        HandleDirectionChange(Velocity);
    }

    protected abstract Vector2 FindDesiredVelocity();

    /// <summary>About how many seconds the change of velocity takes.</summary>
    protected virtual float FindVelocitySmoothTime() => MaxVelocitySmoothTimeInS;
}

using System.Numerics;
using Ironwake.Buildables;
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

/// <summary>Flies with the velocity that its owner gives it; a small change of course is quick, a turn takes its time.</summary>
public sealed class BomberMovementController(Body rigidBody, IVelocityProvider maxVelocityProvider)
    : TargetVelocityMovementController(rigidBody, maxVelocityProvider)
{
    private const float LeastMaxVelocityInMPerS = 0.001f;

    private float _velocitySmoothTimeInS;

    public Vector2 TargetVelocity
    {
        get;
        set
        {
            field = value;
            float maxVelocity = MaxVelocityInMPerS;
            _velocitySmoothTimeInS = maxVelocity > LeastMaxVelocityInMPerS
                ? MathF.Min(MaxVelocitySmoothTimeInS, Vector2.Distance(Velocity, value) / maxVelocity)
                : MaxVelocitySmoothTimeInS;
        }
    }

    protected override Vector2 FindDesiredVelocity() => TargetVelocity;

    protected override float FindVelocitySmoothTime() => _velocitySmoothTimeInS;
}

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

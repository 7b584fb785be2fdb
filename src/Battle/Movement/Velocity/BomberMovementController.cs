using System.Numerics;
using Ironwake.Engine.Physics;

namespace Ironwake.Movement.Velocity;

/// <summary>Flies with the velocity that it is given; a small change of course is quick, a turn takes its time.</summary>
public sealed class BomberMovementController(Body rigidBody, IVelocityProvider maxVelocityProvider)
    : TargetVelocityMovementController(rigidBody, maxVelocityProvider), IBomberMovementController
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

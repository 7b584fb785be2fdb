using System.Numerics;

namespace Ironwake.Movement.Velocity;

/// <summary>Steers towards a velocity that its owner sets.</summary>
public interface IBomberMovementController : IMovementController
{
    Vector2 TargetVelocity { get; set; }
}

using System.Numerics;

namespace Ironwake.Movement.Velocity;

/// <summary>Steers a moving thing, step by step.</summary>
public interface IMovementController
{
    /// <summary>Raised when the thing begins to move to the other side.</summary>
    event EventHandler<XDirectionChangeEventArgs>? DirectionChanged;

    /// <summary>Metres a second.</summary>
    Vector2 Velocity { get; set; }

    void Activate();

    void AdjustVelocity();
}

using System.Numerics;

namespace Ironwake.Movement.Velocity;

/// <summary>Leaves the thing to physics alone, like a falling bomb.</summary>
public sealed class DummyMovementController : IMovementController
{
    public event EventHandler<XDirectionChangeEventArgs>? DirectionChanged
    {
        add { }
        remove { }
    }

    public Vector2 Velocity { get; set; }

    public void Activate() { }

    public void AdjustVelocity() { }
}

using System.Numerics;
using Ironwake.Buildables.Units;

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

/// <summary>Says whether the thing now moves to the left or to the right.</summary>
public sealed class XDirectionChangeEventArgs(Direction newDirection) : EventArgs
{
    public Direction NewDirection { get; } = newDirection;
}

/// <summary>Steers by a highest speed and tells when the thing turns to the other side.</summary>
public abstract class MovementController(IVelocityProvider maxVelocityProvider) : IMovementController
{
    /// <summary>In m/s. Slower movement to a side doesn't count, so that nothing flips to and fro.</summary>
    private const float DirectionChangeThreshold = 0.3f;

    private Direction? _lastDirection;

    public event EventHandler<XDirectionChangeEventArgs>? DirectionChanged;

    public abstract Vector2 Velocity { get; set; }

    protected float MaxVelocityInMPerS => maxVelocityProvider.VelocityInMPerS;

    /// <summary>Forgets which way the thing moved, so that the next clear direction is reported.</summary>
    public virtual void Activate() => _lastDirection = null;

    public abstract void AdjustVelocity();

    /// <summary>Reports a new direction. While nobody listens, nothing is remembered either.</summary>
    protected void HandleDirectionChange(Vector2 velocity)
    {
        if (DirectionChanged is null || !(MathF.Abs(velocity.X) > DirectionChangeThreshold))
            return;

        Direction direction = velocity.X > 0 ? Direction.Right : Direction.Left;
        if (direction == _lastDirection)
            return;

        _lastDirection = direction;
        DirectionChanged(this, new XDirectionChangeEventArgs(direction));
    }
}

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

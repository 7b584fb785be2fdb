using Ironwake.Buildables.Units;

namespace Ironwake.Movement.Velocity;

/// <summary>Says whether the thing now moves to the left or to the right.</summary>
public sealed class XDirectionChangeEventArgs(Direction newDirection) : EventArgs
{
    public Direction NewDirection { get; } = newDirection;
}

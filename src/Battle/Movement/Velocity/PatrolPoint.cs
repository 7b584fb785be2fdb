using System.Numerics;

namespace Ironwake.Movement.Velocity;

/// <summary>A patrol point. Two of them are equal when they are at the same place.</summary>
public sealed class PatrolPoint(Vector2 position, bool removeOnceReached = false, Action? actionOnReached = null)
    : IPatrolPoint
{
    private static readonly Action Nothing = static () => { };

    public Vector2 Position { get; } = position;

    public bool RemoveOnceReached { get; } = removeOnceReached;

    public Action ActionOnReached { get; } = actionOnReached ?? Nothing;

    public override bool Equals(object? obj) => obj is PatrolPoint other && other.Position == Position;

    public override int GetHashCode() => Position.GetHashCode();
}

using System.Numerics;

namespace Ironwake.Movement.Velocity;

/// <summary>A place that a patrolling thing heads for.</summary>
public interface IPatrolPoint
{
    Vector2 Position { get; }

    /// <summary>True for a point that is left out of later rounds.</summary>
    bool RemoveOnceReached { get; }

    Action ActionOnReached { get; }
}

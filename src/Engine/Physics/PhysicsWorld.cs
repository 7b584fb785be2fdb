namespace Ironwake.Engine.Physics;

/// <summary>Moves bodies, finds the shapes that overlap and reports contacts. There is no solver: nothing pushes.</summary>
public sealed class PhysicsWorld
{
    internal PhysicsWorld() { }

    /// <summary>Moves every body by one step, then reports contacts that ended, then those that began.</summary>
    internal void Step(float deltaTime)
    {
    }
}

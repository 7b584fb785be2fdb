namespace Ironwake.Movement.Velocity.Providers;

/// <summary>Knows how fast it flies while it patrols.</summary>
public interface IPatrollingVelocityProvider
{
    float PatrollingVelocityInMPerS { get; }
}

namespace Ironwake.Movement.Velocity.Providers;

/// <summary>The speed of an aircraft on patrol.</summary>
public sealed class PatrollingVelocityProvider(IPatrollingVelocityProvider aircraft) : IVelocityProvider
{
    public float VelocityInMPerS => aircraft.PatrollingVelocityInMPerS;
}

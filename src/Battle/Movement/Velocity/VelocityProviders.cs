namespace Ironwake.Movement.Velocity;

/// <summary>Knows a speed, which may change.</summary>
public interface IVelocityProvider
{
    float VelocityInMPerS { get; }
}

/// <summary>A speed that never changes.</summary>
public sealed class StaticVelocityProvider(float velocityInMPerS) : IVelocityProvider
{
    public float VelocityInMPerS { get; } = velocityInMPerS;
}

/// <summary>A fixed part or multiple of another speed.</summary>
public sealed class MultiplyingVelocityProvider(IVelocityProvider providerToWrap, float multiplier) : IVelocityProvider
{
    public float VelocityInMPerS => providerToWrap.VelocityInMPerS * multiplier;
}

/// <summary>Knows how fast it flies while it patrols.</summary>
public interface IPatrollingVelocityProvider
{
    float PatrollingVelocityInMPerS { get; }
}

/// <summary>The speed of an aircraft on patrol.</summary>
public sealed class PatrollingVelocityProvider(IPatrollingVelocityProvider aircraft) : IVelocityProvider
{
    public float VelocityInMPerS => aircraft.PatrollingVelocityInMPerS;
}

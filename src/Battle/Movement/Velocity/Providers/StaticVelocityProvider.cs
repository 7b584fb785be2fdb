namespace Ironwake.Movement.Velocity.Providers;

/// <summary>A speed that never changes.</summary>
public sealed class StaticVelocityProvider(float velocityInMPerS) : IVelocityProvider
{
    public float VelocityInMPerS { get; } = velocityInMPerS;
}

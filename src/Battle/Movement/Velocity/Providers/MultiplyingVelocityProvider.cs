namespace Ironwake.Movement.Velocity.Providers;

/// <summary>A fixed part or multiple of another speed.</summary>
public sealed class MultiplyingVelocityProvider(IVelocityProvider providerToWrap, float multiplier) : IVelocityProvider
{
    public float VelocityInMPerS => providerToWrap.VelocityInMPerS * multiplier;
}

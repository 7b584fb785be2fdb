namespace Ironwake.Movement.Velocity;

/// <summary>Knows a speed, which may change.</summary>
public interface IVelocityProvider
{
    float VelocityInMPerS { get; }
}

namespace Ironwake.Effects.ParticleSystems;

/// <summary>A particle system that tells when the last particle has gone.</summary>
public interface IBroadcastingParticleSystem
{
    event EventHandler? Stopped;

    void Play();

    void Stop();
}

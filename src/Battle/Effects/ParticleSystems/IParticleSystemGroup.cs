namespace Ironwake.Effects.ParticleSystems;

/// <summary>Particle systems that play together, such as a muzzle flash.</summary>
public interface IParticleSystemGroup
{
    void Play();

    void Stop();
}

namespace Ironwake.Effects.ParticleSystems;

/// <summary>Makes an effect from the particle systems of a template.</summary>
public interface IParticleSystemGroupInitialiser
{
    IParticleSystemGroup CreateParticleSystemGroup();
}

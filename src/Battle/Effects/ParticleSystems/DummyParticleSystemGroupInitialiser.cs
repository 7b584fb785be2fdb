using Ironwake.Engine;

namespace Ironwake.Effects.ParticleSystems;

/// <summary>For templates that need an effect and have none.</summary>
public sealed class DummyParticleSystemGroupInitialiser : SceneComponent, IParticleSystemGroupInitialiser
{
    public IParticleSystemGroup CreateParticleSystemGroup() => new DummyParticleSystemGroup();
}

namespace Ironwake.Effects.ParticleSystems;

/// <summary>An effect that shows nothing.</summary>
public sealed class DummyParticleSystemGroup : IParticleSystemGroup
{
    public void Play() { }

    public void Stop() { }
}

namespace Ironwake.Effects.ParticleSystems;

/// <summary>The particle systems of one effect. Those that must look alike get a common seed for each play.</summary>
public class ParticleSystemGroup(
    IReadOnlyList<IBroadcastingParticleSystem> particleSystems,
    IReadOnlyList<SynchronizedParticleSystemsController> synchronizedSystems) : IParticleSystemGroup
{
    protected IReadOnlyList<IBroadcastingParticleSystem> ParticleSystems { get; } = particleSystems;

    public void Play()
    {
        for (int i = 0; i < synchronizedSystems.Count; i++)
            synchronizedSystems[i].ResetSeed();
        for (int i = 0; i < ParticleSystems.Count; i++)
            ParticleSystems[i].Play();
    }

    public void Stop()
    {
        for (int i = 0; i < ParticleSystems.Count; i++)
            ParticleSystems[i].Stop();
    }
}

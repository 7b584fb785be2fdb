using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Drawing.Particles;

namespace Ironwake.Effects.ParticleSystems;

/// <summary>Particle systems that play together, such as a muzzle flash.</summary>
public interface IParticleSystemGroup
{
    void Play();

    void Stop();
}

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

/// <summary>Gives all particle systems on its object and below the same seed, so that they play alike.</summary>
public sealed class SynchronizedParticleSystemsController : SceneComponent
{
    // Shared by all controllers. 0 is not drawn yet; to a particle system it means a look of its own.
    private static uint _randomSeed;

    private List<ParticleSystem> _particleSystems = [];

    public void Initialise()
    {
        _particleSystems = SceneObject.GetComponentsInChildren<ParticleSystem>(includeInactive: true);
        if (_randomSeed == 0)
            DrawSeed();
        ApplySeed();
    }

    /// <summary>Begins anew with another seed.</summary>
    public void ResetSeed()
    {
        DrawSeed();
        ApplySeed();
    }

    private static void DrawSeed() => _randomSeed = (uint)LookRandom.Range(1, int.MaxValue);

    private void ApplySeed()
    {
        foreach (ParticleSystem system in _particleSystems)
        {
            if (system.IsAlive)
            {
                system.Stop();
                system.Clear();
            }

            system.RandomSeed = _randomSeed;
            system.Play();
        }
    }
}

/// <summary>Makes an effect from the particle systems of a template.</summary>
public interface IParticleSystemGroupInitialiser
{
    IParticleSystemGroup CreateParticleSystemGroup();
}

/// <summary>Makes an effect from the particle systems on its object and below.</summary>
public class ParticleSystemGroupInitialiser : SceneBehaviourWrapper, IParticleSystemGroupInitialiser
{
    public IParticleSystemGroup CreateParticleSystemGroup() =>
        new ParticleSystemGroup(GetParticleSystems(), GetSynchronizedSystems());

    protected IReadOnlyList<IBroadcastingParticleSystem> GetParticleSystems()
    {
        List<BroadcastingParticleSystem> systems = SceneObject.GetComponentsInChildren<BroadcastingParticleSystem>();
        foreach (BroadcastingParticleSystem system in systems)
            system.Initialise();
        return systems;
    }

    protected IReadOnlyList<SynchronizedParticleSystemsController> GetSynchronizedSystems()
    {
        List<SynchronizedParticleSystemsController> systems =
            SceneObject.GetComponentsInChildren<SynchronizedParticleSystemsController>();
        foreach (SynchronizedParticleSystemsController system in systems)
            system.Initialise();
        return systems;
    }
}

/// <summary>An effect that shows nothing.</summary>
public sealed class DummyParticleSystemGroup : IParticleSystemGroup
{
    public void Play() { }

    public void Stop() { }
}

/// <summary>For templates that need an effect and have none.</summary>
public sealed class DummyParticleSystemGroupInitialiser : SceneComponent, IParticleSystemGroupInitialiser
{
    public IParticleSystemGroup CreateParticleSystemGroup() => new DummyParticleSystemGroup();
}

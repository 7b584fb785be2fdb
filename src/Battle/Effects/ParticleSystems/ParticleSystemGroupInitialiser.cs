/*
 * Collects the particle components of a template and hands them to a new group. Both getters
 * initialise what they find before they return it. Subclasses can use them to build other kinds of
 * effect.
 */
using Ironwake.Engine;

namespace Ironwake.Effects.ParticleSystems;

/// <summary>Makes an effect from the particle systems on its object and below.</summary>
public class ParticleSystemGroupInitialiser : SceneBehaviourWrapper, IParticleSystemGroupInitialiser
{
    public virtual IParticleSystemGroup CreateParticleSystemGroup() =>
        new ParticleSystemGroup(GetParticleSystems(), GetSynchronizedSystems());

    protected virtual IReadOnlyList<IBroadcastingParticleSystem> GetParticleSystems()
    {
        List<BroadcastingParticleSystem> systems = SceneObject.GetComponentsInChildren<BroadcastingParticleSystem>();
        // Until it is initialised, a system ignores Play and doesn't raise Stopped.
        foreach (BroadcastingParticleSystem system in systems)
            system.Initialise();
        return systems;
    }

    protected IReadOnlyList<SynchronizedParticleSystemsController> GetSynchronizedSystems()
    {
        List<SynchronizedParticleSystemsController> systems =
            SceneObject.GetComponentsInChildren<SynchronizedParticleSystemsController>();
        // This also applies the common seed and starts the particle systems under the controller.
        foreach (SynchronizedParticleSystemsController system in systems)
            system.Initialise();
        return systems;
    }
}

using Ironwake.Engine;
using Ironwake.Engine.Drawing.Particles;

namespace Ironwake.UI;

/// <summary>Lets a mark of an animation set off particles.</summary>
public sealed class PlayParticleOnAnimation : SceneComponent
{
    public required IReadOnlyList<ParticleSystem> ParticleSystems { get; init; }

    public void PlayParticle()
    {
        foreach (ParticleSystem particles in ParticleSystems)
            particles.Play();
    }
}

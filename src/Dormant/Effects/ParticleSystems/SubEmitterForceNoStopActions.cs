using Ironwake.Engine;
using Ironwake.Engine.Drawing.Particles;

namespace Ironwake.Effects.ParticleSystems;

/// <summary>Keeps the particle system on its object from reporting: the system above it speaks for both.</summary>
public sealed class SubEmitterForceNoStopActions : SceneComponent
{
    protected override void OnEnabled() => SceneObject.GetRequiredComponent<ParticleSystem>().IsFollower = true;
}

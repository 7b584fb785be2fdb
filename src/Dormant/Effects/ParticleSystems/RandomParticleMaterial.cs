using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Drawing.Particles;

namespace Ironwake.Effects.ParticleSystems;

/// <summary>Plays the particle system on its object again and again, each time with another look.</summary>
public sealed class RandomParticleMaterial : SceneComponent
{
    /// <summary>The looks to draw from.</summary>
    public required IReadOnlyList<ParticleSettings> Materials { get; init; }

    protected override void OnFirstFrame()
    {
        ParticleSystem system = SceneObject.GetRequiredComponent<ParticleSystem>();
        system.Stopped += (_, _) =>
        {
            system.Settings = Materials[LookRandom.Range(0, Materials.Count)];
            system.Play();
        };
    }
}

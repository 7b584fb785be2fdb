using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Drawing.Particles;

namespace Ironwake.Effects.ParticleSystems;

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

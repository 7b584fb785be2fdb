/*
 * Starts every cruiser death in the scene, then keeps the particle systems of two parents in
 * separate lists. The stop method acts on both lists and each restart method on one, so the load
 * of either set can be watched alone.
 */
using Ironwake.Effects;
using Ironwake.Engine.Drawing.Particles;

namespace Ironwake.Scenes.Test.Effects.Deaths;

/// <summary>Two sets of cruisers' ends, to be stopped and started again while the frame time is watched.</summary>
internal sealed class CruiserDeathPerformanceTestGod : SceneComponent
{
    private List<ParticleSystem> _particleSystemsA = [];
    private List<ParticleSystem> _particleSystemsB = [];

    public required SceneObject ParticleSystemParentA { get; init; }
    public required SceneObject ParticleSystemParentB { get; init; }

    public void StopAllParticles()
    {
        foreach (ParticleSystem system in _particleSystemsA.Concat(_particleSystemsB))
        {
            system.Stop();
            system.Clear();
        }
    }

    public void RestartParticlesForParentA() => Restart(ParticleSystemParentA, _particleSystemsA);

    public void RestartParticlesForParentB() => Restart(ParticleSystemParentB, _particleSystemsB);

    protected override void OnCreated()
    {
        foreach (CruiserDeathExplosion explosion in SceneObject.Scene!.FindAll<CruiserDeathExplosion>())
            explosion.Initialise().Activate(explosion.Transform.Position);
        // Collected once, here, so particle systems added under a parent later are neither stopped
        // nor restarted.
        _particleSystemsA = ParticleSystemParentA.GetComponentsInChildren<ParticleSystem>();
        _particleSystemsB = ParticleSystemParentB.GetComponentsInChildren<ParticleSystem>();
    }

    private static void Restart(SceneObject parent, List<ParticleSystem> systems)
    {
        // The parent is switched on before its systems play, so a set that was inactive can be
        // started too.
        parent.IsActive = true;
        foreach (ParticleSystem system in systems)
            system.Play();
    }
}

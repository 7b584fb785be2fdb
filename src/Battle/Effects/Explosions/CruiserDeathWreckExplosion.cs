using Ironwake.Effects.ParticleSystems;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.Effects.Explosions;

/// <summary>The end of a cruiser. Its wreck stays in sight after the blast.</summary>
public sealed class CruiserDeathWreckExplosion(
    IStageObject explosionController,
    IReadOnlyList<IBroadcastingParticleSystem> particleSystems,
    IReadOnlyList<SynchronizedParticleSystemsController> synchronizedSystems)
    : Explosion(explosionController, particleSystems, synchronizedSystems)
{
    protected override void OnAllParticleSystemsComplete() => Finish();
}

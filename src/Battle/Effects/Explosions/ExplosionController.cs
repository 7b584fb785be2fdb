using System.Numerics;
using Ironwake.Effects.ParticleSystems;
using Ironwake.Utils.BattleScene.Pools;

namespace Ironwake.Effects.Explosions;

/// <summary>The root of an explosion's template.</summary>
public class ExplosionController : ParticleSystemGroupInitialiser
{
    /// <summary>Makes the explosion, hidden until it is activated.</summary>
    public virtual IPoolable<Vector3> Initialise() => new Explosion(this, GetParticleSystems(), GetSynchronizedSystems());
}

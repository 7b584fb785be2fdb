using System.Numerics;
using Ironwake.Effects.ParticleSystems;
using Ironwake.Utils.BattleScene.Pools;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.Effects.Deaths;

/// <summary>The root of a ship death's template.</summary>
public sealed class ShipDeathInitialiser : SceneBehaviourWrapper
{
    /// <summary>Makes the ship death, hidden until it is activated.</summary>
    public IPoolable<Vector3> CreateShipDeath()
    {
        List<IParticleSystemGroup> effects = [];
        foreach (ParticleSystemGroupInitialiser initialiser in SceneObject.GetComponentsInChildren<ParticleSystemGroupInitialiser>())
            effects.Add(initialiser.CreateParticleSystemGroup());

        return new ShipDeath(
            new StageObjectIW(SceneObject), SceneObject.GetRequiredComponent<BroadcastingAnimationController>(), effects);
    }
}

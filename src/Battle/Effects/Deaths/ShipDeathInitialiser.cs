using Ironwake.Effects.ParticleSystems;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.Effects.Deaths;

/// <summary>The root of a ship death's template.</summary>
public sealed class ShipDeathInitialiser : SceneBehaviourWrapper
{
    /// <summary>What sinks. Its origin is that of the ship.</summary>
    public SpriteRenderer? Wreck { get; init; }

    /// <summary>Makes the ship death, hidden until it is activated.</summary>
    public ShipDeath CreateShipDeath()
    {
        List<IParticleSystemGroup> effects = [];
        foreach (ParticleSystemGroupInitialiser initialiser in SceneObject.GetComponentsInChildren<ParticleSystemGroupInitialiser>())
            effects.Add(initialiser.CreateParticleSystemGroup());

        return new ShipDeath(
            new StageObjectIW(SceneObject), SceneObject.GetRequiredComponent<BroadcastingAnimationController>(), effects)
        {
            Wreck = Wreck,
        };
    }
}

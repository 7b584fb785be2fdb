using Ironwake.Effects.ParticleSystems;
using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.Effects.Movement;

/// <summary>Makes a movement effect of what is on its object: an animation, particles, both or neither.</summary>
public sealed class MovementEffectInitialiser : SceneComponent
{
    /// <summary>The effect, at rest and hidden.</summary>
    public ShipMovementEffect CreateMovementEffects()
    {
        BroadcastingParticleSystem? particles = SceneObject.GetComponentInChildren<BroadcastingParticleSystem>();
        particles?.Initialise();

        ShipMovementEffect effect = new(
            new StageObjectIW(SceneObject),
            GetComponent<Animator>() is { } animator ? new AnimatorIW(animator) : new DummyAnimatorIW(),
            (IBroadcastingParticleSystem?)particles ?? new DummyBroadcastingParticleSystem());
        effect.ResetAndHide();
        return effect;
    }
}

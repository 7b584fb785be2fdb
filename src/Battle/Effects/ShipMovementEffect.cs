using Ironwake.Effects.ParticleSystems;
using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.Effects;

/// <summary>The wake or engine of a ship, at work while it sails.</summary>
public sealed class ShipMovementEffect(IStageObject stageObject, IAnimator animator, IBroadcastingParticleSystem particleSystem)
{
    public const string MOVEMENT_ANIMATION_STATE = "MovementAnimation";

    private const int AnyLayer = -1;

    public void Show() => stageObject.IsVisible = true;

    public void StartEffects()
    {
        animator.Speed = 1;
        particleSystem.Play();
    }

    /// <summary>The animation rests where it is.</summary>
    public void StopEffects()
    {
        animator.Speed = 0;
        particleSystem.Stop();
    }

    public void ResetAndHide()
    {
        animator.Play(MOVEMENT_ANIMATION_STATE, AnyLayer, 0);
        StopEffects();
        stageObject.IsVisible = false;
    }
}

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

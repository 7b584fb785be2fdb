using Ironwake.Effects.ParticleSystems;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.Effects.Movement;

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

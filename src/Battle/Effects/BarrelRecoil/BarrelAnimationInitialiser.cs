using Ironwake.Engine;
using Ironwake.Engine.Animation;

namespace Ironwake.Effects.BarrelRecoil;

/// <summary>Makes the recoil from an animator: a given one, or the nearest on the object or above.</summary>
public sealed class BarrelAnimationInitialiser : SceneComponent, IAnimationInitialiser
{
    public Animator? OverrideAnimator { get; init; }

    public IAnimation CreateAnimation()
    {
        if ((OverrideAnimator ?? SceneObject.GetComponentInParents<Animator>(includeInactive: true)) is { } animator)
            return new BarrelAnimation(animator);

        Log.Warning($"{SceneObject.Path} has no animator for its recoil.");
        return new DummyAnimation();
    }
}
